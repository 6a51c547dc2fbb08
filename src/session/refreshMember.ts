import {
  getVettingStatusFromJWT,
  hasAccessToken,
  hasBegunSignOut,
  hasRefreshToken,
  isRefusal,
  lifeLeft,
  readLivingToken,
  refreshAccessToken,
  UserAccessType,
} from '@/services/identity';
import { registerFcmToken } from '@/services/push';
import { captureException, EVENT_TYPE, isOfflineError } from '@/services/telemetry';
import type { AppUser } from './appUser';
import type { RefreshOutcome } from './createSession';
import { createCustomAuthToken, describeMember, signInToFirebaseAuth } from './firebaseSignIn';
import { findKeptUser } from './keptUser';
import { isReplaced } from './tokenOwner';

const reporting = (error: unknown) => () =>
  captureException(error, { tags: { module: 'useUser', method: 'handleTokenRefresh' } });

const NOBODY: RefreshOutcome = { type: 'nobody' };

/**
 * Refreshes also a valid token, as only a new one shows a suspension. If the refresh token is refused,
 * the stored access token serves until it expires: a lost answer is enough to spend a refresh token.
 */
async function renewToken() {
  const hadRefreshToken = await hasRefreshToken();
  const hadAccessToken = await hasAccessToken();
  const { newAccessToken, isSuspended, refusal } = await refreshAccessToken();
  const token = newAccessToken ?? (await readLivingToken());
  const expired: RefreshOutcome = {
    type: 'expired',
    event: hadRefreshToken
      ? EVENT_TYPE.USER_SIGNOUT_AUTOMATIC
      : EVENT_TYPE.USER_SIGNOUT_EXPIRED_TOKEN,
    report: refusal ? reporting(refusal) : undefined,
  };
  return { token, isSuspended, withoutToken: hadAccessToken ? expired : NOBODY };
}

/** The outcome of a refresh that its caller has ended. It is ignored. */
const ENDED: RefreshOutcome = { type: 'offline' };

const whenEnded = (signal: AbortSignal) =>
  new Promise<undefined>(resolve => signal.addEventListener('abort', () => resolve(undefined)));

type ShowMember = (member: AppUser) => void;

/** In seconds. A token with less left may have expired before it reached the server. */
const SURE_LIFE = 60;

async function renewMember(signal: AbortSignal, show?: ShowMember): Promise<RefreshOutcome> {
  // The app ended in the middle of a log-out.
  if (await hasBegunSignOut().catch(() => false)) return { type: 'signOut', skipFcm: false };

  // A log-in or log-out need not wait for a slow server: its late answer changes nothing.
  const found = await Promise.race([renewToken(), whenEnded(signal)]);
  if (!found) return ENDED;

  const { token, isSuspended, withoutToken } = found;
  if (isSuspended || (token && getVettingStatusFromJWT(token) === UserAccessType.Suspend)) {
    return { type: 'signOut', event: EVENT_TYPE.USER_SIGNOUT_SUSPEND, skipFcm: false };
  }
  if (!token) return withoutToken;

  let customToken: string;
  try {
    customToken = await createCustomAuthToken(token, signal);
  } catch (error) {
    if (isRefusal(error) && (await lifeLeft(token)).atLeast < SURE_LIFE) return withoutToken;
    throw error;
  }
  const keptUser = show && (await findKeptUser(customToken));
  if (signal.aborted) return ENDED;
  // Another tab has logged the member out meanwhile, or another one in.
  if (await isReplaced(token)) return renewMember(signal, show);
  if (keptUser) show({ ...(await describeMember(keptUser)), idServerAuthToken: token });
  if (signal.aborted) return ENDED;
  const user = await Promise.race([signInToFirebaseAuth(customToken), whenEnded(signal)]);
  if (!user) return ENDED;
  await registerFcmToken();
  return { type: 'member', user: { ...user, idServerAuthToken: token } };
}

/**
 * Renews the stored session, or finds out that it has ended. A member whom Firebase has kept on the
 * device is shown before the sign-in to Firebase, once both servers have confirmed them.
 */
export async function refreshMember(
  signal: AbortSignal,
  show?: ShowMember,
): Promise<RefreshOutcome> {
  try {
    return await renewMember(signal, show);
  } catch (error) {
    if (isOfflineError(error)) return { type: 'offline' };
    const report = reporting(error);
    const isDisabled = (error as { code?: unknown }).code === 'auth/user-disabled';
    if (!isRefusal(error) && !isDisabled) return { type: 'offline', report };
    return { type: 'signOut', event: EVENT_TYPE.USER_SIGNOUT_AUTOMATIC, skipFcm: true, report };
  }
}
