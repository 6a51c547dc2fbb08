/*
 * Shares one connection watch with the tree below the provider: each report sets the state, and
 * `useNetwork` reads it from the context. Outside a provider a reader gets null.
 */
import { createContext, type PropsWithChildren, useContext, useEffect, useState } from 'react';
import { watchConnection } from './connection';

/** `isOnline` is null until the device has first reported its connection. */
export const NetworkInfoContext = createContext<{ isOnline: boolean | null }>({ isOnline: null });

export function NetworkInfoContextProvider({ children }: PropsWithChildren) {
  const [isOnline, setIsOnline] = useState<boolean | null>(null);

  // The watch returns its stop function, which thereby becomes the effect's cleanup.
  useEffect(
    () =>
      watchConnection(({ isConnected, isInternetReachable }) =>
        setIsOnline(isConnected && isInternetReachable),
      ),
    [],
  );

  return <NetworkInfoContext value={{ isOnline }}>{children}</NetworkInfoContext>;
}

export const useNetwork = () => useContext(NetworkInfoContext);
