import { useSetAtom } from 'jotai';
import { createContext, type PropsWithChildren, useCallback, useContext, useState } from 'react';
import { useAppStateEffect } from '@/services/connectivity';
import { fetchRemoteConfig } from '@/services/remoteConfig';
import { updateLabsConfigAtom } from '../lab';

interface RemoteConfigContextValue {
  /** When the last fetch succeeded; each new time makes the readers look again. */
  configLastFetchedAt?: Date;
}

const RemoteConfigContext = createContext<RemoteConfigContextValue>({});

/** Fetches the remote configuration at first and on each return to the foreground. */
export function RemoteConfigContextProvider({ children }: PropsWithChildren) {
  const [configLastFetchedAt, setConfigLastFetchedAt] = useState<Date>();
  const updateLabsConfig = useSetAtom(updateLabsConfigAtom);

  const refresh = useCallback(async () => {
    try {
      await fetchRemoteConfig();
    } catch {
      // The values in force stay; the next return to the foreground tries again.
      return;
    }
    setConfigLastFetchedAt(new Date());
    await updateLabsConfig();
  }, [updateLabsConfig]);
  useAppStateEffect(refresh);

  return <RemoteConfigContext value={{ configLastFetchedAt }}>{children}</RemoteConfigContext>;
}

export const useRemoteConfigContext = () => useContext(RemoteConfigContext);
