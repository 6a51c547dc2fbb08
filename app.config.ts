import type { ExpoConfig } from 'expo/config';
import {
  AndroidConfig,
  type ConfigPlugin,
  withAndroidManifest,
  withMainApplication,
} from 'expo/config-plugins';

const { getMainActivityOrThrow, getMainApplicationOrThrow } = AndroidConfig.Manifest;
const GOOGLE_SERVICES = './assets/google-services.json';

interface Release {
  /** Where the app looks for newer JavaScript. */
  updatesUrl: string;
  /** Braze reads these from the Android project, before any JavaScript runs. */
  braze: { androidApiKey: string; baseUrl: string };
}

const RELEASES = new Map<string, Release>([
  [
    'dev',
    {
      updatesUrl: 'https://updates.dev.brindlewick.example/manifest',
      braze: {
        androidApiKey: '00000000-0000-4000-8000-0000000000b1',
        baseUrl: 'sdk.dev.braze.example',
      },
    },
  ],
  [
    'staging',
    {
      updatesUrl: 'https://updates.staging.brindlewick.example/manifest',
      braze: {
        androidApiKey: '00000000-0000-4000-8000-0000000000b2',
        baseUrl: 'sdk.staging.braze.example',
      },
    },
  ],
  [
    'production',
    {
      updatesUrl: 'https://updates.brindlewick.example/manifest',
      braze: {
        androidApiKey: '00000000-0000-4000-8000-0000000000b3',
        baseUrl: 'sdk.braze.example',
      },
    },
  ],
]);

/** Without a name the build is a local one: it talks to this machine, in plain HTTP. */
const environment = process.env.EXPO_PUBLIC_BWK_ENVIRONMENT;
const release = environment ? RELEASES.get(environment) : undefined;
if (environment && !release) {
  const known = [...RELEASES.keys()].join(', ');
  throw new Error(`EXPO_PUBLIC_BWK_ENVIRONMENT is "${environment}", which is none of: ${known}.`);
}

/** Pushes come from the Firebase project of the environment, whose file this is. */
const senderId: string = require(GOOGLE_SERVICES).project_info.project_number;

/** Three libraries declare a receiver of Firebase messages, Android asks only one: make it Braze's. */
const withBrazeFirst: ConfigPlugin = config =>
  withAndroidManifest(config, mod => {
    const application = getMainApplicationOrThrow(mod.modResults);
    const name = 'com.braze.push.BrazeFirebaseMessagingService';
    application.service = (application.service ?? []).filter(
      service => service.$['android:name'] !== name,
    );
    application.service.push({
      $: { 'android:name': name, 'android:exported': 'false' },
      'intent-filter': [
        {
          $: { 'android:priority': '1' },
          action: [{ $: { 'android:name': 'com.google.firebase.MESSAGING_EVENT' } }],
        },
      ],
    } as never);
    return mod;
  });

/**
 * Another text size or language in Android's settings would end every open screen, and the layout isn't
 * made to be mirrored.
 */
const withOpenScreensKept: ConfigPlugin = config =>
  withAndroidManifest(config, mod => {
    const { $: activity } = getMainActivityOrThrow(mod.modResults);
    activity['android:configChanges'] += '|fontScale|fontWeightAdjustment|locale|layoutDirection';
    getMainApplicationOrThrow(mod.modResults).$['android:supportsRtl'] = 'false';
    return mod;
  });

/** The screens are drawn for light mode only: so are the system's bars and dialogs around them. */
const withLightMode: ConfigPlugin = config =>
  withMainApplication(config, mod => {
    const start = 'super.onCreate()';
    const delegate = 'androidx.appcompat.app.AppCompatDelegate';
    const { contents } = mod.modResults;
    if (!contents.includes(start)) throw new Error('The Android application has no onCreate.');
    mod.modResults.contents = contents.replace(
      start,
      `${start}\n    ${delegate}.setDefaultNightMode(${delegate}.MODE_NIGHT_NO)`,
    );
    return mod;
  });

const app: ExpoConfig = {
  name: 'Brindlewick Trader',
  slug: 'bwk-trader',
  version: '2.6.0', // The lowest that the upgrade gate lets in by default.
  scheme: 'bwktraderapp',
  icon: './assets/icon.png',
  platforms: ['android', 'web'],
  web: { bundler: 'metro', output: 'single', favicon: './assets/icon.png' },
  experiments: { reactCompiler: true },
  runtimeVersion: { policy: 'appVersion' },
  updates: release ? { url: release.updatesUrl } : { enabled: false },
  android: {
    package: 'example.bwk.trader',
    versionCode: 1,
    googleServicesFile: GOOGLE_SERVICES,
    blockedPermissions: ['android.permission.SYSTEM_ALERT_WINDOW'],
    intentFilters: [
      {
        action: 'VIEW',
        autoVerify: true,
        category: ['BROWSABLE', 'DEFAULT'],
        data: [{ scheme: 'https', host: 'trader.brindlewick.example' }],
      },
    ],
  },
  plugins: [
    [
      'expo-build-properties',
      {
        android: {
          usesCleartextTraffic: !release,
          manifestQueries: {
            intent: ['tel', 'sms', 'mailto', 'whatsapp'].map(scheme => ({
              action: 'VIEW',
              data: { scheme },
            })),
          },
        },
      },
    ],
    [
      'expo-notifications',
      { icon: './assets/notification.png', color: '#0058A2', sounds: ['./assets/jingle.wav'] },
    ],
    '@react-native-firebase/app',
    '@react-native-firebase/messaging',
    '@react-native-firebase/crashlytics',
    [
      '@braze/expo-plugin',
      {
        ...release?.braze,
        enableFirebaseCloudMessaging: true,
        // A tapped push opens the app only if Braze may start it.
        androidHandlePushDeepLinksAutomatically: true,
        firebaseCloudMessagingSenderId: senderId,
      },
    ],
    [
      'expo-image-picker',
      { cameraPermission: 'Take photos of your work', microphonePermission: false },
    ],
    ['expo-splash-screen', { image: './assets/icon.png', backgroundColor: '#ffffff' }],
    'expo-secure-store',
    'expo-web-browser',
    'expo-sharing',
  ],
};

export default withLightMode(withOpenScreensKept(withBrazeFirst(app)));
