import { arrayRemove, arrayUnion, setConfirmed, userDocument } from '@/services/firestore';
import { SoundType } from './soundPreference';

export const addPushToken = (uid: string, companyIds: string[], token: string) =>
  setConfirmed({
    ...userDocument(uid),
    document(stored) {
      const sound = stored?.pushNotifications?.sound;
      return {
        ...(stored?.userId ? {} : { userId: uid }),
        companyIds,
        pushNotifications: {
          pushTokens: arrayUnion(token),
          sound: typeof sound === 'string' && sound ? sound : SoundType.jingle,
        },
      };
    },
  });

/** Confirmed, as a plain write would wait in the client's queue and undo the next log-in's token. */
export const removePushToken = (uid: string, token: string) =>
  setConfirmed({
    ...userDocument(uid),
    document: { pushNotifications: { pushTokens: arrayRemove(token) } },
  });
