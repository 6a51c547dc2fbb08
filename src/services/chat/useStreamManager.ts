import { useSyncExternalStore } from 'react';
import { streamManager } from './streamManager';

const { subscribe, getConnection } = streamManager;

/** The chat connection; there is a client only while it stands. */
export function useStreamManager() {
  const state = useSyncExternalStore(subscribe, () => getConnection().state);
  const client = useSyncExternalStore(subscribe, () => getConnection().client);
  return { state, client };
}
