export { setBadgeCount } from './badge';
export type { PushMessage } from './messaging.types';
export { setAndroidNotificationChannels } from './notificationChannel';
export * from './pushes';
export { giveUpPushToken, registerFcmToken, unregisterFcmToken } from './registration';
export { convertToSoundType, SoundType, setSoundPreference } from './soundPreference';
