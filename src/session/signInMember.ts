import { getVettingStatusFromJWT, UserAccessType } from '@/services/identity';
import { captureException, EVENT_TYPE, isOfflineError, logEvent } from '@/services/telemetry';
import type { AppUser } from './appUser';
import { createCustomAuthToken, signInToFirebaseAuth } from './firebaseSignIn';

export const SUSPENDED_USER_ERROR = 'Vetting Status error - user is suspended';

/** Runs a step of the log-in; a failure is logged and reported, unless offline, and passed on. */
async function step<Result>(
  call: string,
  failureEvent: string,
  work: () => Promise<Result>,
): Promise<Result> {
  try {
    return await work();
  } catch (error) {
    if (!isOfflineError(error)) {
      logEvent(failureEvent);
      captureException(error, { tags: { module: 'useUserEvents', method: 'signInUser', call } });
    }
    throw error;
  }
}

export async function signInMember(identityAccessToken: string): Promise<AppUser> {
  if (getVettingStatusFromJWT(identityAccessToken) === UserAccessType.Suspend) {
    throw new Error(SUSPENDED_USER_ERROR);
  }
  const customToken = await step(
    'createCustomAuthToken',
    EVENT_TYPE.SIGN_IN_FAILURE_AUTHORISER,
    () => createCustomAuthToken(identityAccessToken),
  );
  return step('signInToFirebaseAuth', EVENT_TYPE.SIGN_IN_FAILURE_FIREBASE_AUTH, async () => {
    if (!customToken) throw new Error('customAuthToken undefined');
    return signInToFirebaseAuth(customToken);
  });
}
