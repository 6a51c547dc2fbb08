/*
 * Checks which settings page opens for a notification channel on either side of Android 8, and
 * after a failed launch. The device's API level and the launcher are mocked, so the test chooses
 * the levels and the error codes.
 */
import { startActivityAsync } from 'expo-intent-launcher';
import { Linking } from 'react-native';
import { openAndroidNotificationChannelSettings } from './systemSettings';

let mockApiLevel = 0;
jest.mock('expo-device', () => ({
  __esModule: true,
  // A getter, so that each read sees the level that the loop has just set.
  get platformApiLevel() {
    return mockApiLevel;
  },
}));
jest.mock('expo-application', () => ({ applicationId: 'example.app' }));
jest.mock('expo-intent-launcher', () => ({
  startActivityAsync: jest.fn(async () => {}),
}));

test("the sound is set on the channel's page from Android 8 on, and on the app's page before", async () => {
  const openSettings = jest.spyOn(Linking, 'openSettings').mockResolvedValue();
  // The loop assigns the mocked level itself: 25 leads to the app's page, 26 to the channel's.
  for (mockApiLevel of [25, 26]) await openAndroidNotificationChannelSettings();

  expect(openSettings).toHaveBeenCalledTimes(1);
  expect(jest.mocked(startActivityAsync).mock.calls).toEqual([
    [
      'android.settings.CHANNEL_NOTIFICATION_SETTINGS',
      {
        extra: {
          'android.provider.extra.APP_PACKAGE': 'example.app',
          'android.provider.extra.CHANNEL_ID': 'brindlewick',
        },
      },
    ],
  ]);

  // The level is still 26, and `pages` is a running total: the first code adds nothing to the 1
  // from above, the second falls back to the app's page and makes it 2.
  for (const [code, pages] of [
    ['E_ACTIVITY_ALREADY_STARTED', 1],
    ['ERR_NO_SUCH_PAGE', 2],
  ]) {
    jest.mocked(startActivityAsync).mockRejectedValueOnce({ code });
    await openAndroidNotificationChannelSettings();
    expect([code, openSettings.mock.calls.length]).toEqual([code, pages]);
  }
});
