import { fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import * as components from '@/components';
import { STORAGE_KEY_TRACKING_PREF } from '@/config';
import { deviceStore } from '@/services/deviceStore';
import { PrivacyPreferences } from './PrivacyPreferences';

jest.mock('@/components', () => ({ showToast: jest.fn() }));

const storedChoice = async () =>
  JSON.parse((await deviceStore.read(STORAGE_KEY_TRACKING_PREF)) ?? 'null');

it('stores a flipped switch with all the others, and says when it could not', async () => {
  await render(<PrivacyPreferences />);
  const datadog = await screen.findByRole('switch', { name: 'Datadog' });
  expect(screen.getAllByRole('switch', { checked: true })).toHaveLength(4);
  expect(await storedChoice()).toBeNull();

  await fireEvent.press(datadog);
  expect(screen.getByRole('switch', { name: 'Datadog', checked: false })).toBeOnTheScreen();
  await waitFor(async () =>
    expect(await storedChoice()).toEqual({
      firebaseAnalytics: { name: 'Firebase Analytics', enabled: true },
      awsKinesis: { name: 'Amazon Kinesis', enabled: true },
      datadog: { name: 'Datadog', enabled: false },
      crashlytics: { name: 'Firebase Crashlytics', enabled: true },
    }),
  );
  expect(components.showToast).not.toHaveBeenCalled();

  jest.spyOn(deviceStore, 'write').mockRejectedValueOnce(new Error('disk full'));
  await fireEvent.press(datadog);
  await waitFor(() => expect(components.showToast).toHaveBeenCalled());
});
