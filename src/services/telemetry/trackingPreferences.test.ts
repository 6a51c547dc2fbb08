import { STORAGE_KEY_TRACKING_PREF } from '@/config';
import { deviceStore } from '@/services/deviceStore';
import { sinks } from './sinks';
import {
  getTrackingPreferences,
  initialTrackingState,
  initTrackingPreferences,
  updateTrackingPreferences,
} from './trackingPreferences';

const { firebaseAnalytics, datadog, crashlytics } = jest.mocked(sinks);
const datadogOff = {
  ...initialTrackingState,
  datadog: { ...initialTrackingState.datadog, enabled: false },
};
const failure = 'Error persisting @BWK_TRADE_TRACKING_PREF to async storage';

beforeEach(async () => {
  jest.restoreAllMocks();
  jest.clearAllMocks();
  await deviceStore.remove(STORAGE_KEY_TRACKING_PREF);
});

it('starts with every tool on and stores nothing', async () => {
  await expect(initTrackingPreferences()).resolves.toEqual(initialTrackingState);
  expect(datadog.setEnabled).toHaveBeenCalledWith(true);
  await expect(deviceStore.read(STORAGE_KEY_TRACKING_PREF)).resolves.toBeNull();
});

it('applies a stored choice at the next start', async () => {
  await updateTrackingPreferences(datadogOff);
  datadog.setEnabled.mockClear();
  await expect(initTrackingPreferences()).resolves.toEqual(datadogOff);
  expect(datadog.setEnabled).toHaveBeenCalledWith(false);
  expect(crashlytics.setEnabled).toHaveBeenCalledWith(true);
});

it('fills a stored record up with defaults and drops foreign entries', async () => {
  const stored = { datadog: { name: 'Monitoring', enabled: false }, other: { enabled: false } };
  await deviceStore.write(STORAGE_KEY_TRACKING_PREF, JSON.stringify(stored));
  await expect(getTrackingPreferences()).resolves.toEqual({
    ...initialTrackingState,
    datadog: stored.datadog,
  });
});

it('switches nothing on while the stored choice cannot be read', async () => {
  await deviceStore.write(STORAGE_KEY_TRACKING_PREF, '{');
  await expect(initTrackingPreferences()).resolves.toBeNull();
  expect(firebaseAnalytics.setEnabled).not.toHaveBeenCalled();
  expect(datadog.addError).toHaveBeenCalledTimes(1);
});

it('switches a tool off even if the choice cannot be stored or another switch fails', async () => {
  jest.spyOn(deviceStore, 'write').mockRejectedValueOnce(new Error('disk full'));
  await expect(updateTrackingPreferences(datadogOff)).rejects.toThrow(failure);
  expect(datadog.setEnabled).toHaveBeenLastCalledWith(false);

  firebaseAnalytics.setEnabled.mockRejectedValueOnce(new Error('no SDK'));
  await expect(updateTrackingPreferences(datadogOff)).rejects.toThrow(failure);
  expect(datadog.setEnabled).toHaveBeenCalledTimes(2);
  expect(crashlytics.setEnabled).toHaveBeenCalledTimes(2);
});
