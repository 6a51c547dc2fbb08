import {
  DatadogProvider,
  DatadogProviderConfiguration,
  DdRum,
  DdSdkReactNative,
  ErrorSource,
  RumActionType,
  TrackingConsent,
} from '@datadog/mobile-react-native';
import * as Updates from 'expo-updates';
import { config, GIT_SHA } from '@/config';
import type { DatadogSink } from './types';

/** Pending until the member's choice is known: the SDK then keeps what it collects to itself. */
let consent = TrackingConsent.PENDING;

const PRIVATE_QUERY = /[?&][^=&]*(token|password|name|email|phone)[^=&]*=/i;

/** The SDK reports whole addresses, so a request whose query may hold a secret is left out. */
const isReportable = (url?: string) => !!url && !PRIVATE_QUERY.test(url);

const isOverTheAirUpdate = !Updates.isEmbeddedLaunch && !!Updates.updateId;

function createConfiguration() {
  return new DatadogProviderConfiguration(
    config.datadogConfig.clientToken,
    config.environmentName,
    consent,
    {
      site: 'EU1',
      versionSuffix: isOverTheAirUpdate ? GIT_SHA : undefined,
      rumConfiguration: {
        applicationId: config.datadogConfig.applicationId,
        trackInteractions: false,
        trackResources: true,
        trackErrors: true,
        nativeCrashReportEnabled: true,
        sessionSampleRate: 80,
        resourceEventMapper: event =>
          isReportable(event.resourceContext?.responseURL) ? event : null,
      },
    },
  );
}

let configuration: DatadogProviderConfiguration | undefined;

export const datadog: DatadogSink = {
  Provider({ children }) {
    configuration ??= createConfiguration();
    return (
      <DatadogProvider
        configuration={configuration}
        // The choice may have become known while the SDK was starting.
        onInitialization={() => void DdSdkReactNative.setTrackingConsent(consent)}
      >
        {children}
      </DatadogProvider>
    );
  },
  addError: (message, stack, context) =>
    DdRum.addError(message, ErrorSource.SOURCE, stack, context),
  addAction: (name, context) => DdRum.addAction(RumActionType.CUSTOM, name, context),
  startView: (key, name) => DdRum.startView(key, name),
  async setUser({ id, ...extraInfo }) {
    if (id) await DdSdkReactNative.setUserInfo({ id, extraInfo });
    else await DdSdkReactNative.clearUserInfo();
  },
  async setEnabled(enabled) {
    consent = enabled ? TrackingConsent.GRANTED : TrackingConsent.NOT_GRANTED;
    await DdSdkReactNative.setTrackingConsent(consent);
  },
};
