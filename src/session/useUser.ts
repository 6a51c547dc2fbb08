import { useCallback, useEffect, useSyncExternalStore } from 'react';
import { useAppStateEffect, useNetwork } from '@/services/connectivity';
import { onTokenChangeElsewhere } from '@/services/identity';
import { session } from './session';
import { signInUser, signOutUser } from './useUserEvents';

const FIRST_REFRESH_RETRY = 5_000;

/** Keeps the session fresh: at start, on each return to the foreground and back online. */
export function useUser() {
  const { isOnline } = useNetwork();
  const { isLoaded, isSigningOut, isExpired, user } = useSyncExternalStore(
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

  useEffect(() => onTokenChangeElsewhere(session.followOtherTab), []);

  return {
    isLoaded,
    /** A log-out that the member waits for; one without a member goes on behind the log-in screen. */
    isLoggingOut: isSigningOut && (!isLoaded || !!user),
    /** The log-in lies over the member's open screens. */
    isLogInDue: isExpired && !!user,
    signInUser,
    signOutUser,
  };
}
