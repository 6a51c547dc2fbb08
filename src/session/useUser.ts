import { useCallback, useEffect, useSyncExternalStore } from 'react';
import { useAppStateEffect, useNetwork } from '@/services/connectivity';
import { onSignOutElsewhere } from '@/services/identity';
import { session } from './session';
import { signInUser, signOutUser } from './useUserEvents';

const FIRST_REFRESH_RETRY = 5_000;

/** Keeps the session fresh: at start, on each return to the foreground and back online. */
export function useUser() {
  const { isOnline } = useNetwork();
  const { isLoaded, isSigningOut, user } = useSyncExternalStore(
    session.subscribe,
    session.getState,
  );

  const refreshWhileOnline = useCallback(() => {
    if (isOnline) void session.refresh();
  }, [isOnline]);
  useAppStateEffect(refreshWhileOnline);

  useEffect(() => {
    // The servers may be out of reach although the device is online: nothing else would try again.
    if (isLoaded || !isOnline) return;
    const timer = setInterval(session.refresh, FIRST_REFRESH_RETRY);
    return () => clearInterval(timer);
  }, [isLoaded, isOnline]);

  useEffect(
    () =>
      onSignOutElsewhere(() => {
        // A tab that is starting may be signing the member in this very moment.
        const isSignedOut = session.getState().isLoaded && !session.getState().user;
        // The other tab has taken the push token back.
        if (!isSignedOut) void session.signOut(true);
      }),
    [],
  );

  return {
    isLoaded,
    /** A log-out that the member waits for; one without a member goes on behind the log-in screen. */
    isLoggingOut: isSigningOut && (!isLoaded || !!user),
    signInUser,
    signOutUser,
  };
}
