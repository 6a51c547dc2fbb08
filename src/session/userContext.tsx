import { createContext, type PropsWithChildren, useContext, useSyncExternalStore } from 'react';
import type { AppUser } from './appUser';
import { session } from './session';

interface UserContextValue {
  user?: AppUser;
  isAuthenticating: boolean;
  setIsAuthenticating: (isAuthenticating: boolean) => void;
}

export const UserContext = createContext<UserContextValue>({
  isAuthenticating: false,
  setIsAuthenticating() {},
});

/** What the session knows, for every screen. */
export function UserContextProvider({ children }: PropsWithChildren) {
  const { user, isAuthenticating } = useSyncExternalStore(session.subscribe, session.getState);
  const { setIsAuthenticating } = session;
  return (
    <UserContext value={{ user, isAuthenticating, setIsAuthenticating }}>{children}</UserContext>
  );
}

export function useUserContext(): { user?: AppUser; companyId?: number } {
  const { user } = useContext(UserContext);
  // A token without a company gives an id that is not a number.
  return { user, companyId: user?.companies[0] || undefined };
}

/** For what only a member with a company gets to see: a missing one is a fault. */
export function useCompanyId(faultMessage: string): number {
  const { companyId } = useUserContext();
  if (!companyId) throw new Error(faultMessage);
  return companyId;
}
