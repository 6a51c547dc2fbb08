import { datadog } from './datadog';
import type { BrazeSink, CrashlyticsSink, FirebaseAnalyticsSink, Sinks } from './types';

// Loaded with the first record, so that the start of the app does not pay for them.
const analytics = () =>
  import('@react-native-firebase/analytics').then(({ getAnalytics }) => getAnalytics());
const loadCrashlytics = () => import('@react-native-firebase/crashlytics');
const loadBraze = () => import('@braze/react-native-sdk').then(module => module.default);

const firebaseAnalytics: FirebaseAnalyticsSink = {
  // The library's own logEvent function drops the outcome; its method gives it.
  logEvent: async (name, params) => (await analytics()).logEvent(name, params),
  logScreenView: async screenName =>
    (await analytics()).logEvent('screen_view', {
      screen_name: screenName,
      screen_class: screenName,
    }),
  setUserId: async id => (await analytics()).setUserId(id),
  setUserProperty: async (name, value) => (await analytics()).setUserProperty(name, value),
  setEnabled: async enabled => (await analytics()).setAnalyticsCollectionEnabled(enabled),
};

const crashlytics: CrashlyticsSink = {
  async setAttributes(attributes) {
    const { getCrashlytics, setAttributes } = await loadCrashlytics();
    await setAttributes(getCrashlytics(), attributes);
  },
  async setEnabled(enabled) {
    const { getCrashlytics, setCrashlyticsCollectionEnabled } = await loadCrashlytics();
    await setCrashlyticsCollectionEnabled(getCrashlytics(), enabled);
  },
};

const braze: BrazeSink = {
  logCustomEvent: async (name, params) => (await loadBraze()).logCustomEvent(name, params),
  changeUser: async externalId => (await loadBraze()).changeUser(externalId),
};

export const deviceSinks: Sinks = { firebaseAnalytics, crashlytics, datadog, braze };
