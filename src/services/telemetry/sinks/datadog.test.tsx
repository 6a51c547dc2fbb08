/*
 * Renders the sink's provider with the Datadog SDK mocked and inspects the configuration and
 * callback that the SDK would receive. The sink creates its configuration once and keeps the
 * consent in module state, so the first test must run before anything else renders the provider or
 * sets the consent.
 */
import { DdSdkReactNative } from '@datadog/mobile-react-native';
import { render } from '@testing-library/react-native';
import { datadog } from './datadog';

interface ProviderProps {
  configuration: {
    consent: string;
    options: { rumConfiguration: { resourceEventMapper(event: object): object | null } };
  };
  onInitialization(): void;
}

/**
 * Jest lifts `jest.mock` above the other code and lets its factory use outside variables only if
 * their names begin with `mock`.
 */
const mockStart = jest.fn<void, [ProviderProps]>();

jest.mock('@datadog/mobile-react-native', () => ({
  DdSdkReactNative: { setTrackingConsent: jest.fn(async () => {}) },
  TrackingConsent: { PENDING: 'pending', GRANTED: 'granted', NOT_GRANTED: 'not_granted' },
  DatadogProviderConfiguration: jest.fn((_token, _environment, consent, options) => ({
    consent,
    options,
  })),
  DatadogProvider(props: ProviderProps) {
    mockStart(props);
    return null;
  },
}));

async function start() {
  await render(<datadog.Provider />);
  return mockStart.mock.lastCall![0];
}

it('keeps what it collects until the choice is known, and applies it again once started', async () => {
  const { configuration, onInitialization } = await start();
  expect(configuration.consent).toBe('pending');

  await datadog.setEnabled(false);
  // Forgets the call that `setEnabled` itself made, so the check below sees only the one from
  // `onInitialization`.
  jest.mocked(DdSdkReactNative.setTrackingConsent).mockClear();
  onInitialization();
  expect(DdSdkReactNative.setTrackingConsent).toHaveBeenCalledWith('not_granted');
});

// `customerEmail` is caught because the private word may stand anywhere in a parameter's name. An
// empty address cannot be judged and is left out, while an event without a request is kept.
it.each([
  ['https://api.example/leads?page=2', true],
  ['https://storage.example/o/logo.png?alt=media&token=abc', false],
  ['https://api.example/find?customerEmail=a%40b.example', false],
  ['https://members.example/offers?viewapp=true&tok=abc', false],
  ['https://videos.example/v3/videos?id=a&part=snippet&key=abc', false],
  ['', false],
  [undefined, true],
])('reports the request %j: %s', async (responseURL, isReported) => {
  const { configuration } = await start();
  const event = { resourceContext: responseURL === undefined ? undefined : { responseURL } };
  const reported = configuration.options.rumConfiguration.resourceEventMapper(event);
  expect(reported).toBe(isReported ? event : null);
});
