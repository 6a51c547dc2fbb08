import { useContext } from 'react';
import { session } from './session';
import { UserContext } from './userContext';

export const signInUser = session.signIn;

/** Buttons pass their press event as the first argument: only `true` keeps the push registration. */
export const signOutUser = (skipFcm?: unknown): Promise<void> => session.signOut(skipFcm === true);

export function useUserEvents() {
  const { isAuthenticating, setIsAuthenticating } = useContext(UserContext);
  return { signInUser, signOutUser, isAuthenticating, setIsAuthenticating };
}
