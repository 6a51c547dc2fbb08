import {
  AndroidAudioContentType,
  AndroidAudioUsage,
  AndroidImportance,
  AndroidNotificationVisibility,
  setNotificationChannelAsync,
} from 'expo-notifications';
import { NOTIFICATION_CHANNEL_ID } from '@/config';

/** Android shows pushes by the rules of their channel, which the member may change. */
export function setAndroidNotificationChannels() {
  setNotificationChannelAsync(NOTIFICATION_CHANNEL_ID, {
    name: 'Brindlewick',
    description: '',
    showBadge: true,
    sound: 'jingle.wav',
    audioAttributes: {
      usage: AndroidAudioUsage.NOTIFICATION,
      contentType: AndroidAudioContentType.SPEECH,
    },
    enableVibrate: true,
    vibrationPattern: [400, 400],
    lockscreenVisibility: AndroidNotificationVisibility.PUBLIC,
    importance: AndroidImportance.HIGH,
  }).catch(() => {});
}
