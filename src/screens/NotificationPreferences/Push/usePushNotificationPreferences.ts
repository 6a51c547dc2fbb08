import { useState } from 'react';
import { showFailureToast, useSingleAction } from '@/components';
import type { User } from '@/schemas';
import { useAppStateEffect } from '@/services/connectivity';
import { FirestoreCollection, useFirestoreDocument } from '@/services/firestore';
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
  const [stored, , error] = useFirestoreDocument<User>({
    collection: FirestoreCollection.Users,
    doc: uid,
    enabled: !!uid,
  });
  const [pressed, setPressed] = useState<SoundType>();
  const [isPermitted, setIsPermitted] = useState(false);

  useAppStateEffect(() => {
    checkPushNotificationsPermission().then(setIsPermitted, () => setIsPermitted(false));
  });

  const [updateSoundPreference] = useSingleAction(
    async (sound: SoundType) => {
      setPressed(sound);
      // The service has reported the cause.
      await setSoundPreference(sound).catch(() => showFailureToast());
      setPressed(undefined);
    },
    // The next press may be for another sound.
    { rests: false },
  );

  // A choice that can't be read isn't the default one.
  const storedSound =
    error && !stored ? undefined : convertToSoundType(stored?.pushNotifications?.sound);

  return {
    isPermitted,
    soundPreference: pressed ?? storedSound,
    updateSoundPreference,
  };
}
