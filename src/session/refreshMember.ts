import { isApiError } from '@/services/http';
import {
  getAccessToken,
  getVettingStatusFromJWT,
  hasAccessToken,
  hasBegunSignOut,
  hasRefreshToken,
  refreshAccessToken,
  UserAccessType,
} from '@/services/identity';
import { registerFcmToken } from '@/services/push';
import { captureException, EVENT_TYPE, isOfflineError } from '@/services/telemetry';
import type { RefreshOutcome } from './createSession';
import { createCustomAuthToken, signInToFirebaseAuth } from './firebaseSignIn';

async function getValidAccessToken() {
  const hadRefreshToken = await hasRefreshToken();
  const hadAccessToken = await hasAccessToken();
  const refreshed = hadRefreshToken ? (await refreshAccessToken()).newAccessToken : null;
  return { token: refreshed ?? (await getAccessToken()), hadRefreshToken, hadAccessToken };
}

/** The caller drops this outcome, as it ended the refresh itself. */
const ENDED: RefreshOutcome = { type: 'offline' };

const whenEnded = (signal: AbortSignal) =>
  new Promise<undefined>(resolve => signal.addEventListener('abort', () => resolve(undefined)));

/** Whether a server has refused this member. Anything else that goes wrong may pass. */
function isRefusal(error: unknown) {
  if (!isApiError(error)) return (error as { code?: unknown }).code === 'auth/user-disabled';
  const { status, data } = error.response ?? {};
  const reason = (data as { error?: unknown } | undefined)?.error;
  return status === 401 || status === 403 || (status === 400 && reason === 'invalid_grant');
}

async function renewMember(signal: AbortSignal): Promise<RefreshOutcome> {
  // The app ended in the middle of a log-out.
  if (await hasBegunSignOut().catch(() => false)) return { type: 'signOut', skipFcm: false };

  // A log-in or log-out need not wait for a slow identity server: its late answer changes nothing.
  const found = await Promise.race([getValidAccessToken(), whenEnded(signal)]);
  if (!found) return ENDED;

  const { token, hadRefreshToken, hadAccessToken } = found;
  if (!token) {
    if (!hadAccessToken) return { type: 'nobody' };
    const event = hadRefreshToken
      ? EVENT_TYPE.USER_SIGNOUT_AUTOMATIC
      : EVENT_TYPE.USER_SIGNOUT_EXPIRED_TOKEN;
    return { type: 'signOut', event, skipFcm: true };
  }
  if (getVettingStatusFromJWT(token) === UserAccessType.Suspend) {
    return { type: 'signOut', event: EVENT_TYPE.USER_SIGNOUT_SUSPEND, skipFcm: false };
  }
  const customToken = await createCustomAuthToken(token, signal);
  if (signal.aborted) return ENDED;
  const user = await signInToFirebaseAuth(customToken);
  if (signal.aborted) return ENDED;
  await registerFcmToken();
  return { type: 'member', user: { ...user, idServerAuthToken: token } };
}

/** Renews the stored session, or finds out that it has ended. */
export async function refreshMember(signal: AbortSignal): Promise<RefreshOutcome> {
  try {
    return await renewMember(signal);
  } catch (error) {
    if (isOfflineError(error)) return { type: 'offline' };
    const report = () =>
      captureException(error, { tags: { module: 'useUser', method: 'handleTokenRefresh' } });
    if (!isRefusal(error)) return { type: 'offline', report };
    return { type: 'signOut', event: EVENT_TYPE.USER_SIGNOUT_AUTOMATIC, skipFcm: true, report };
  }
}
