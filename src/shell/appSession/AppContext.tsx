import {
  createContext,
  type PropsWithChildren,
  useCallback,
  useContext,
  useEffect,
  useState,
} from 'react';
import { useAppStateEffect } from '@/services/connectivity';
import { updateAnalyticsSessionId } from '@/services/telemetry';
import { type AppSession, loadAppSession, noteBackgroundTime, renewAppSession } from './appSession';

export const AppContext = createContext<AppSession>({ sessionCount: 1 });

export const useAppContext = () => useContext(AppContext);

/** Everything below it waits for the session id, so that every record carries one. */
export function AppContextProvider({ children }: PropsWithChildren) {
  const [session, setSession] = useState<AppSession>({ sessionCount: 1 });

  const enter = useCallback((next?: Required<AppSession>) => {
    if (!next) return;
    updateAnalyticsSessionId(next.sessionId);
    setSession(next);
  }, []);
  const renew = useCallback(() => void renewAppSession().then(enter, () => {}), [enter]);

  useEffect(() => void loadAppSession().then(enter), [enter]);
  useAppStateEffect(renew, noteBackgroundTime, { disableOnInitialRender: true });

  return <AppContext value={session}>{session.sessionId ? children : null}</AppContext>;
}
