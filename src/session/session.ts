import { initBraze } from '@/services/engagement';
import { setRunOutListener } from '@/services/identity';
import { giveUpPushToken, registerFcmToken } from '@/services/push';
import { endSession } from '@/services/sessionEnd';
import { clearUserProperties, EVENT_TYPE, logEvent, setUserProperties } from '@/services/telemetry';
import { createSession } from './createSession';
import { resetAppNavigation } from './navigationReset';
import { refreshMember } from './refreshMember';
import { signInMember } from './signInMember';
import { noteMemberSignOut, signOutMember } from './signOutMember';
import { isReplaced } from './tokenOwner';

async function forget(isTakenOver: boolean) {
  clearUserProperties();
  resetAppNavigation();
  await endSession(isTakenOver);
}

export const session = createSession({
  refresh: refreshMember,
  signIn: signInMember,
  noteSignOut: noteMemberSignOut,
  signOut: signOutMember,
  logEvent,
  onMember(member) {
    setUserProperties(member);
    initBraze().catch(() => {});
  },
  async afterSignIn() {
    logEvent(EVENT_TYPE.SIGN_IN_SUCCESS);
    await registerFcmToken(true);
  },
  async afterSignOut() {
    await forget(false);
    await giveUpPushToken();
  },
  onNobody: giveUpPushToken,
  isReplaced: ({ idServerAuthToken }) => isReplaced(idServerAuthToken),
  forget,
});

setRunOutListener(session.waitForRenewal);

/** Renews the session now, for a member who asks to try again. */
export const refreshSession = session.refreshAfresh;
