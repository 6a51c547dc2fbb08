import { LOCAL_EMULATOR_HOSTNAME } from './localHost';

export interface FirebaseAppSettings {
  apiKey: string;
  projectId: string;
  storageBucket: string;
  messagingSenderId: string;
  databaseURL: string;
  appId: string;
  authDomain?: string;
}

/** Every address is a base URL without a trailing "/", except `vettingUrl`, which is a whole page address. */
export interface EnvironmentSettings {
  environmentName: 'dev' | 'staging' | 'production' | 'emulator';
  apiBaseUrl: string;
  communicationsApiBaseUrl: string;
  memberAppApiBaseUrl: string;
  bwkNowApiBaseUrl: string;
  memberDataApiBaseUrl: string;
  bapiUrl: string;
  campaignsBaseUrl: string;
  pricingBaseUrl: string;
  jobsBoardBaseUrl: string;
  /** Firestore's REST interface, through which the jobs board's lists are read. */
  firestoreRestUrl: string;
  webAppUrl: string;
  memberAppBaseUrl: string;
  vettingUrl: string;
  /** The directory as homeowners see it. */
  publicWebsiteUrl: string;
  identityServerBaseUrl: string;
  identityServerClientId: string;
  identityServerRedirectPath: string;
  firebaseConfig: FirebaseAppSettings;
  jobsBoardFirebaseConfig: FirebaseAppSettings;
  campaignsFirebaseConfig: FirebaseAppSettings;
  useLocalFirebaseEmulator: boolean;
  datadogConfig: { applicationId: string; clientToken: string };
  kinesisConfig: {
    region: string;
    identityPoolId: string;
    streamName: string;
    environment: 'development' | 'staging' | 'prod';
  };
  streamApiKey: string;
  youTubeDataApiBaseUrl: string;
  youTubeDataApiKey: string;
  youTubeImagesBaseUrl: string;
  /**
   * Base of the local services that stand in for the outside world; only in the emulator
   * environment. Services without an address of their own (chat, remote configuration, pushes and
   * the analytics sinks) are reached below it.
   */
  localServicesUrl?: string;
}

const kinesis = {
  region: 'eu-west-2',
  identityPoolId: 'eu-west-2:00000000-0000-4000-8000-000000000000',
  streamName: 'velmor-data-datalake-trader-app',
};

/** The keys of a Firebase app are public identifiers, not secrets; the real ones are put in for a release. */
function firebaseApp(
  projectId: string,
  projectNumber: string,
  extra: Partial<FirebaseAppSettings> = {},
): FirebaseAppSettings {
  return {
    apiKey: `${projectId}-web-api-key`.padEnd(39, '0'),
    projectId,
    storageBucket: `${projectId}.appspot.example`,
    messagingSenderId: projectNumber,
    databaseURL: '',
    appId: `1:${projectNumber}:android:0000000000000000`,
    ...extra,
  };
}

const additionalApp = { messagingSenderId: '' };

const dev: EnvironmentSettings = {
  environmentName: 'dev',
  apiBaseUrl: 'https://trades-api.dev.brindlewick.example',
  communicationsApiBaseUrl: 'https://communications.dev.brindlewick.example',
  memberAppApiBaseUrl: 'https://members-private.test.brindlewick.example',
  bwkNowApiBaseUrl: 'https://now.test.brindlewick.example',
  memberDataApiBaseUrl: 'https://member-data.dev.brindlewick.example',
  bapiUrl: 'https://api.dev.brindlewick.example',
  campaignsBaseUrl: 'https://campaigns.dev.brindlewick.example',
  pricingBaseUrl: 'https://pricing.dev.brindlewick.example',
  jobsBoardBaseUrl: 'https://jobs-board.dev.brindlewick.example',
  firestoreRestUrl: 'https://firestore.googleapis.com',
  webAppUrl: 'https://trader.dev.brindlewick.example',
  memberAppBaseUrl: 'https://members.test.brindlewick.example',
  vettingUrl: 'https://vetting.test.brindlewick.example/apply/',
  publicWebsiteUrl: 'https://www.test.brindlewick.example',
  identityServerBaseUrl: 'https://identity.test.brindlewick.example',
  identityServerClientId: '3f1c0a7be2d94c58a6b0d7e91f42c8aa',
  identityServerRedirectPath: 'Welcome/',
  firebaseConfig: firebaseApp('brindlewick-dev', '100000000001'),
  jobsBoardFirebaseConfig: firebaseApp('brindlewick-jobs-dev', '100000000011', additionalApp),
  campaignsFirebaseConfig: firebaseApp('brindlewick-ads-dev', '100000000021', additionalApp),
  useLocalFirebaseEmulator: false,
  datadogConfig: {
    applicationId: '00000000-0000-4000-8000-000000000001',
    clientToken: `pub${'0'.repeat(32)}`,
  },
  kinesisConfig: { ...kinesis, environment: 'development' },
  streamApiKey: 'bwkdevchat01',
  youTubeDataApiBaseUrl: 'https://www.googleapis.com/youtube/v3',
  youTubeDataApiKey: 'brindlewick-video-api-key-'.padEnd(39, '0'),
  youTubeImagesBaseUrl: 'https://img.youtube.com',
};

const staging: EnvironmentSettings = {
  ...dev,
  environmentName: 'staging',
  apiBaseUrl: 'https://trades-api.staging.brindlewick.example',
  communicationsApiBaseUrl: 'https://communications.staging.brindlewick.example',
  memberDataApiBaseUrl: 'https://member-data.staging.brindlewick.example',
  bapiUrl: 'https://api.staging.brindlewick.example',
  campaignsBaseUrl: 'https://campaigns.staging.brindlewick.example',
  pricingBaseUrl: 'https://pricing.staging.brindlewick.example',
  jobsBoardBaseUrl: 'https://jobs-board.staging.brindlewick.example',
  webAppUrl: 'https://trader.staging.brindlewick.example',
  firebaseConfig: firebaseApp('brindlewick-staging', '100000000002', {
    databaseURL: 'https://brindlewick-staging.firebase.example',
  }),
  jobsBoardFirebaseConfig: firebaseApp('brindlewick-jobs-staging', '100000000012', additionalApp),
  campaignsFirebaseConfig: firebaseApp('brindlewick-ads-staging', '100000000022', additionalApp),
  kinesisConfig: { ...kinesis, environment: 'staging' },
};

const production: EnvironmentSettings = {
  ...dev,
  environmentName: 'production',
  apiBaseUrl: 'https://trades-api.brindlewick.example',
  communicationsApiBaseUrl: 'https://communications.brindlewick.example',
  memberAppApiBaseUrl: 'https://members-private.brindlewick.example',
  bwkNowApiBaseUrl: 'https://now.brindlewick.example',
  memberDataApiBaseUrl: 'https://member-data.brindlewick.example',
  bapiUrl: 'https://api.brindlewick.example',
  campaignsBaseUrl: 'https://campaigns.brindlewick.example',
  pricingBaseUrl: 'https://pricing.brindlewick.example',
  jobsBoardBaseUrl: 'https://jobs-board.brindlewick.example',
  webAppUrl: 'https://trader.brindlewick.example',
  memberAppBaseUrl: 'https://members.brindlewick.example',
  vettingUrl: 'https://vetting.brindlewick.example/apply/',
  publicWebsiteUrl: 'https://www.brindlewick.example',
  identityServerBaseUrl: 'https://identity.brindlewick.example',
  identityServerClientId: '8d20b6f4c7e14a3f95e1c0ab72d63e5b',
  identityServerRedirectPath: 'login/',
  firebaseConfig: firebaseApp('brindlewick-production', '100000000003', {
    databaseURL: 'https://brindlewick-production.firebase.example',
  }),
  jobsBoardFirebaseConfig: firebaseApp('brindlewick-jobs', '100000000013', additionalApp),
  campaignsFirebaseConfig: firebaseApp('brindlewick-ads', '100000000023', additionalApp),
  kinesisConfig: { ...kinesis, environment: 'prod' },
  streamApiKey: '4821',
};

const localServicesUrl = `${LOCAL_EMULATOR_HOSTNAME}:28480`;

/** The development settings, with every address pointed at the local services. */
const emulator: EnvironmentSettings = {
  ...dev,
  environmentName: 'emulator',
  apiBaseUrl: `${LOCAL_EMULATOR_HOSTNAME}:28475`,
  communicationsApiBaseUrl: `${localServicesUrl}/communications`,
  memberAppApiBaseUrl: `${localServicesUrl}/members-private`,
  bwkNowApiBaseUrl: `${localServicesUrl}/notification-settings`,
  memberDataApiBaseUrl: `${localServicesUrl}/member-data`,
  bapiUrl: `${localServicesUrl}/public-api`,
  campaignsBaseUrl: `${localServicesUrl}/campaigns`,
  pricingBaseUrl: `${localServicesUrl}/pricing`,
  jobsBoardBaseUrl: `${localServicesUrl}/jobs-board`,
  firestoreRestUrl: `${LOCAL_EMULATOR_HOSTNAME}:8080`,
  webAppUrl: `${localServicesUrl}/web-app`,
  memberAppBaseUrl: `${localServicesUrl}/members-area`,
  vettingUrl: `${localServicesUrl}/vetting/`,
  publicWebsiteUrl: `${localServicesUrl}/website`,
  identityServerBaseUrl: `${localServicesUrl}/identity`,
  youTubeDataApiBaseUrl: `${localServicesUrl}/videos/v3`,
  youTubeImagesBaseUrl: `${localServicesUrl}/videos`,
  firebaseConfig: {
    ...firebaseApp('brindlewick-local', '100000000001'),
    apiKey: dev.firebaseConfig.apiKey,
    authDomain: 'brindlewick-local.firebase.example',
    appId: '1:100000000001:web:0000000000000000',
  },
  jobsBoardFirebaseConfig: firebaseApp('brindlewick-jobs-local', '', additionalApp),
  campaignsFirebaseConfig: firebaseApp('brindlewick-ads-local', '', additionalApp),
  useLocalFirebaseEmulator: true,
  localServicesUrl,
};

const BWK_ENVIRONMENT: string = process.env.EXPO_PUBLIC_BWK_ENVIRONMENT ?? '';

/** The short id of the revision that the app was built from; a development run has none. */
export const GIT_SHA: string | undefined = process.env.EXPO_PUBLIC_GIT_SHA || undefined;

/** No name means a developer's own machine. `app.config.ts` refuses to build with an unknown one. */
export function selectEnvironment(name: string): EnvironmentSettings {
  switch (name) {
    case 'dev':
      return dev;
    case 'staging':
      return staging;
    case 'production':
      return production;
    default:
      return emulator;
  }
}

export const config: Readonly<EnvironmentSettings> = selectEnvironment(BWK_ENVIRONMENT);
