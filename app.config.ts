import type { ExpoConfig } from 'expo/config';
import { type ConfigPlugin, withAndroidManifest } from 'expo/config-plugins';

const isLocal = !['dev', 'staging', 'production'].includes(
  process.env.EXPO_PUBLIC_BWK_ENVIRONMENT ?? '',
);

/** Three libraries declare a receiver of Firebase messages, Android asks only one: make it Braze's. */
const withBrazeFirst: ConfigPlugin = config =>
  withAndroidManifest(config, mod => {
    const application = mod.modResults.manifest.application?.[0];
    if (!application) throw new Error('The Android manifest has no application.');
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
  updates: { url: 'https://updates.brindlewick.example/manifest' },
  android: {
    package: 'example.bwk.trader',
    versionCode: 1,
    googleServicesFile: './assets/google-services.json',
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
          usesCleartextTraffic: isLocal,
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
      { enableFirebaseCloudMessaging: true, firebaseCloudMessagingSenderId: '100000000001' },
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

export default withBrazeFirst(app);
