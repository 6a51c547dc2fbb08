import { messaging } from './messaging';

export type { PushMessage } from './messaging.types';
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
