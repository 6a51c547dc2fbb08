/*
 * Supplies the handler behind the Log out row, which asks for confirmation before the user is
 * signed out.
 */
import { hasUnsavedWork } from '@/components';
import { EVENT_TYPE, logEvent } from '@/services/telemetry';
import { showSignOutConfirmation, useUserEvents } from '@/session';

export function useLogOut() {
  const { signOutUser } = useUserEvents();

  return () => {
    // Logged before the question is put, so it counts presses and not completed sign-outs.
    logEvent(EVENT_TYPE.USER_SIGNOUT_MANUAL);
    // Unsaved work is looked up at the press, not at render, so the answer is current.
    showSignOutConfirmation(signOutUser, hasUnsavedWork());
  };
}
