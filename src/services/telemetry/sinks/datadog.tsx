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
import { withoutPrivateData } from '../withoutPrivateData';
import type { DatadogSink } from './types';

/** Pending until the member's choice is known: the SDK then keeps what it collects to itself. */
let consent = TrackingConsent.PENDING;

const PRIVATE_QUERY = /[?&][^=&]*(tok|key|password|name|email|phone)[^=&]*=/i;

/**
 * The SDK reports whole addresses, so a request whose query may hold a secret is left out. It shows
 * only those of XMLHttpRequest here: what goes through `fetch` must keep its secrets in headers.
 */
const isReportable = (request?: XMLHttpRequest) =>
  !request || (!!request.responseURL && !PRIVATE_QUERY.test(request.responseURL));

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
        // Expo's fetch, which the clients use, does not go through XMLHttpRequest.
        trackFetchResources: true,
        trackErrors: true,
        nativeCrashReportEnabled: true,
        sessionSampleRate: 80,
        resourceEventMapper: event => (isReportable(event.resourceContext) ? event : null),
        // For the errors that nothing catches.
        errorEventMapper(event) {
          const { message, stack } = withoutPrivateData(event.message, event.stacktrace);
          return { ...event, message, stacktrace: stack };
        },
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
