import {
  STORAGE_KEY_BRAZE_EXTERNAL_ID,
  STORAGE_KEY_DASHBOARD_LAST_FETCHED_AT,
  STORAGE_KEY_JOB_SURVEY_DATA,
  STORAGE_KEY_JOB_SURVEY_OTHER_REASON_TEXT,
} from '@/config';
import { deviceStore } from '@/services/deviceStore';
import { noteSignOut, readAccessToken, removeTokens, revokeAccessToken } from '@/services/identity';
import { unregisterFcmToken } from '@/services/push';
import { sendLastWrites } from '@/services/sessionEnd';
import { captureException } from '@/services/telemetry';
import {
  clearBannerStorage,
  clearInLifeInsightsStorage,
  clearTarsDataFromStorage,
} from './memberStores';

/** Runs one step; its failure is reported and the sign-out goes on. */
async function attempt(tags: Record<string, string>, step: () => Promise<void>) {
  try {
    await step();
  } catch (error) {
    captureException(error, { tags });
  }
}

async function clearLocalStorage() {
  await clearInLifeInsightsStorage();
  await clearBannerStorage();
  await clearTarsDataFromStorage();
  // Unsent reasons for declining are kept by job, and the next member may have the same job.
  await deviceStore.removeStartingWith(
    STORAGE_KEY_JOB_SURVEY_DATA,
    STORAGE_KEY_JOB_SURVEY_OTHER_REASON_TEXT,
  );
}

const removeMemberKeys = () =>
  deviceStore.remove(STORAGE_KEY_DASHBOARD_LAST_FETCHED_AT, STORAGE_KEY_BRAZE_EXTERNAL_ID);

async function signOut() {
  const tags = { module: 'auth-utils', method: 'signOut', call: 'revokeAccessToken' };
  // Without the token too, as that call also signs the Firebase apps out.
  const token = await readAccessToken().catch(error => void captureException(error, { tags }));
  await attempt(tags, () => revokeAccessToken(token));
  await removeTokens().finally(removeMemberKeys);
  // Removes also the user of a sign-in that has just ended. If the device refuses, the next refresh
  // tries again.
  const { signOutOfApp } = await import('@/services/firebase/auth');
  await signOutOfApp().catch(noteSignOut);
}

const tags = { module: 'useUserEvents', method: 'signOutUser' };

/** Removes what the device keeps for a member, apart from their tokens. Never fails. */
export const forgetOnDevice = () =>
  attempt({ ...tags, call: 'clearLocalStorage' }, async () => {
    await clearLocalStorage();
    await removeMemberKeys();
  });

/** Never fails. */
export const noteMemberSignOut = () => attempt({ ...tags, call: 'noteSignOut' }, noteSignOut);

/** Ends the member's session on the servers and removes it from the device. Never fails. */
export async function signOutMember(skipFcm: boolean): Promise<void> {
  await sendLastWrites();
  if (!skipFcm) await unregisterFcmToken();
  await attempt({ ...tags, call: 'clearLocalStorage' }, clearLocalStorage);
  await attempt({ ...tags, call: 'signOutAndReset' }, signOut);
}
