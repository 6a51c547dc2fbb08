/*
 * Runs a log-in in two steps, the identity page for an access token and then signInUser with that
 * token, and turns failures into toasts. The authenticating flag is up for the whole run, while
 * isSigningIn covers the second step and stays true after success.
 */
import { useState } from 'react';
import { showToast, useSingleAction } from '@/components';
import { captureException, isOfflineError } from '@/services/telemetry';
import { SUSPENDED_USER_ERROR, useOpenIDConnect, useUserEvents } from '@/session';

const TOAST_MESSAGES = {
  notActive: 'Cannot login, your membership is not active.',
  offlineError: "You're offline. Check your connection and try again",
  windowBlocked:
    'Your browser blocked the log-in window. Allow pop-ups for this site and try again',
  unknownError: 'Cannot login right now, try again later',
};

/**
 * Causes with a text of their own return early, so only unknown errors are reported to telemetry.
 */
function getToastMessage(error: unknown) {
  if (error instanceof Error && error.message === SUSPENDED_USER_ERROR) {
    return TOAST_MESSAGES.notActive;
  }
  if (isOfflineError(error)) return TOAST_MESSAGES.offlineError;
  if ((error as { code?: unknown } | undefined)?.code === 'ERR_WEB_BROWSER_BLOCKED') {
    return TOAST_MESSAGES.windowBlocked;
  }
  captureException(error, { tags: { module: 'WelcomeScreen', method: 'handleErrorUnknown' } });
  return TOAST_MESSAGES.unknownError;
}

const showError = (error: unknown) => showToast({ type: 'error', text1: getToastMessage(error) });

/** Takes the member through the identity server's page and into the app. */
export function useLogIn() {
  const { openSignIn, isAuthInitialised } = useOpenIDConnect();
  const { signInUser, setIsAuthenticating } = useUserEvents();
  const [isSigningIn, setIsSigningIn] = useState(false);

  // An error result gets its toast here and doesn't reach the catch below. A closed page ends
  // quietly.
  async function signIn() {
    const result = await openSignIn();
    if (result.type === 'error') showError(result.error);
    if (result.type !== 'success') return;
    setIsSigningIn(true);
    await signInUser(result.accessToken);
  }

  const [logIn, isLoggingIn] = useSingleAction(async () => {
    setIsAuthenticating(true);
    try {
      await signIn();
    } catch (error) {
      // Without this the loader would stay up after a failed sign-in.
      setIsSigningIn(false);
      showError(error);
    }
    // Reached after failures too, since the catch doesn't throw again.
    setIsAuthenticating(false);
  });

  return { logIn, isReady: isAuthInitialised, isLoggingIn, isSigningIn };
}
