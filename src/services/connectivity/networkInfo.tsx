import NetInfo from '@react-native-community/netinfo';
import { createContext, type PropsWithChildren, useContext, useEffect, useState } from 'react';

/** `isOnline` is null until the device has first reported its connection. */
export const NetworkInfoContext = createContext<{ isOnline: boolean | null }>({ isOnline: null });

export function NetworkInfoContextProvider({ children }: PropsWithChildren) {
  const [isOnline, setIsOnline] = useState<boolean | null>(null);

  useEffect(
    () =>
      NetInfo.addEventListener(({ isConnected, isInternetReachable }) =>
        setIsOnline(!!isConnected && !!isInternetReachable),
      ),
    [],
  );

  return <NetworkInfoContext value={{ isOnline }}>{children}</NetworkInfoContext>;
}

export const useNetwork = () => useContext(NetworkInfoContext);
