import { applicationId } from 'expo-application';
import { startActivityAsync } from 'expo-intent-launcher';
import { Linking } from 'react-native';
import { NOTIFICATION_CHANNEL_ID } from '@/config';
import { isAndroidEightOrLater } from './appInfo';

/** Opens the app's own page in the system settings, where its permissions are changed. */
export const openAppSettings = (): Promise<void> => Linking.openSettings();

/** Older systems have no page for notifications alone. A page that won't open is the system's affair. */
function openNotificationPage(action: string, extra?: Record<string, string>) {
  const opening = isAndroidEightOrLater()
    ? startActivityAsync(action, {
        extra: { 'android.provider.extra.APP_PACKAGE': applicationId, ...extra },
      })
    : openAppSettings();
  opening.catch(() => {});
}

export const openAppNotificationSettings = () =>
  openNotificationPage('android.settings.APP_NOTIFICATION_SETTINGS');

export const openAndroidNotificationChannelSettings = () =>
  openNotificationPage('android.settings.CHANNEL_NOTIFICATION_SETTINGS', {
    'android.provider.extra.CHANNEL_ID': NOTIFICATION_CHANNEL_ID,
  });
