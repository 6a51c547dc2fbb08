import { applicationId } from 'expo-application';
import { startActivityAsync } from 'expo-intent-launcher';
import { Linking } from 'react-native';
import { NOTIFICATION_CHANNEL_ID } from '@/config';
import { isAndroidEightOrLater } from './appInfo';

/** Opens the app's own page in the system settings, where its permissions are changed. */
export const openAppSettings = (): Promise<void> => Linking.openSettings();

/** Older systems have no page for notifications alone, and some newer ones won't open it. */
async function openNotificationPage(action: string, extra?: Record<string, string>) {
  if (!isAndroidEightOrLater()) return openAppSettings();
  try {
    await startActivityAsync(action, {
      extra: { 'android.provider.extra.APP_PACKAGE': applicationId, ...extra },
    });
  } catch (error) {
    // The page is opening already, after a double tap.
    if ((error as { code?: unknown }).code !== 'E_ACTIVITY_ALREADY_STARTED')
      await openAppSettings();
  }
}

export const openAppNotificationSettings = () =>
  openNotificationPage('android.settings.APP_NOTIFICATION_SETTINGS');

export const openAndroidNotificationChannelSettings = () =>
  openNotificationPage('android.settings.CHANNEL_NOTIFICATION_SETTINGS', {
    'android.provider.extra.CHANNEL_ID': NOTIFICATION_CHANNEL_ID,
  });
