import { useEffect, useState } from 'react';
import { hasAccessToken } from '@/services/identity';
import { captureException } from '@/services/telemetry';
import { renewOutdatedPage, useUserContext, useUserEvents } from '@/session';

/** Nothing outside `signedIn` may import it in another way: the Welcome screen would wait for it. */
export const loadSignedInHalf = () => import('./signedIn').catch(renewOutdatedPage);

type SignedInHalf = Awaited<ReturnType<typeof loadSignedInHalf>>;

const RETRY_INTERVAL = 5_000;

/** The code behind the log-in. It loads as soon as somebody is on the way in, and then stays. */
export function useSignedInHalf(): SignedInHalf | undefined {
  const { user } = useUserContext();
  const { isAuthenticating } = useUserEvents();
  const [hadSession, setHadSession] = useState(false);
  const [half, setHalf] = useState<SignedInHalf>();
  const isDue = !half && (hadSession || isAuthenticating || !!user);

  useEffect(() => void hasAccessToken().then(setHadSession, () => {}), []);

  useEffect(() => {
    if (!isDue) return;
    const load = () => loadSignedInHalf().then(setHalf, captureException);
    void load();
    const timer = setInterval(load, RETRY_INTERVAL);
    return () => clearInterval(timer);
  }, [isDue]);

  return half;
}
