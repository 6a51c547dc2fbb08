import { messaging } from './messaging';

export { setBadgeCount } from './badge';
export type { PushMessage } from './messaging.types';
export { setAndroidNotificationChannels } from './notificationChannel';
export { registerFcmToken, unregisterFcmToken } from './registration';
export { convertToSoundType, SoundType, setSoundPreference } from './soundPreference';

export const {
  checkPushNotificationsPermission,
  requestPushNotificationsPermission,
  getToken,
  setBackgroundMessageHandler,
  getInitialNotification,
  onNotificationOpenedApp,
  getInitialLink,
  onLink,
} = messaging;
