import { useState } from 'react';
import { showFailureToast } from '@/components';
import { useAppStateEffect } from '@/services/connectivity';
import { useFirestoreDocument, userDocument } from '@/services/firestore';
import {
  checkPushNotificationsPermission,
  convertToSoundType,
  type SoundType,
  setSoundPreference,
} from '@/services/push';
import { useUserContext } from '@/session';

/** Whether the system lets the app notify, and with which sound. */
export function usePushNotificationPreferences() {
  const uid = useUserContext().user?.uid;
  const [stored, , error] = useFirestoreDocument({ ...userDocument(uid), enabled: !!uid });
  const [pressed, setPressed] = useState<SoundType>();
  const [isPermitted, setIsPermitted] = useState(false);

  useAppStateEffect(() => {
    checkPushNotificationsPermission().then(setIsPermitted, () => setIsPermitted(false));
  });

  /** Another choice needn't wait for the first: the writes take their turns. */
  async function updateSoundPreference(sound: SoundType) {
    setPressed(sound);
    // `setSoundPreference` has reported the error.
    await setSoundPreference(sound).catch(() => showFailureToast());
    setPressed(latest => (latest === sound ? undefined : latest));
  }

  // While the user document can't be read, no sound shows as chosen.
  const storedSound =
    error && !stored ? undefined : convertToSoundType(stored?.pushNotifications?.sound);

  return {
    isPermitted,
    soundPreference: pressed ?? storedSound,
    updateSoundPreference,
  };
}
