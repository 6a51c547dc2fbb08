import {
  deleteToken,
  getInitialNotification,
  getMessaging,
  getToken,
  onNotificationOpenedApp,
  registerDeviceForRemoteMessages,
  setBackgroundMessageHandler,
} from '@react-native-firebase/messaging';
import { getPermissionsAsync, requestPermissionsAsync } from 'expo-notifications';
import { Linking } from 'react-native';
import type { Messaging } from './messaging.types';

async function getDeviceToken() {
  await registerDeviceForRemoteMessages(getMessaging()).catch(() => {});
  return getToken(getMessaging());
}

export const messaging: Messaging = {
  checkPushNotificationsPermission: async () => (await getPermissionsAsync()).granted,
  requestPushNotificationsPermission: async () => (await requestPermissionsAsync()).granted,
  getToken: getDeviceToken,
  async renewToken() {
    await deleteToken(getMessaging());
    return getDeviceToken();
  },
  setBackgroundMessageHandler: () => setBackgroundMessageHandler(getMessaging(), async () => {}),
  getInitialNotification: () => getInitialNotification(getMessaging()),
  onNotificationOpenedApp: listener => onNotificationOpenedApp(getMessaging(), listener),
  getInitialLink: () => Linking.getInitialURL(),
  onLink(listener) {
    const subscription = Linking.addEventListener('url', ({ url }) => listener(url));
    return () => subscription.remove();
  },
};
