import { messaging } from './messaging';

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
