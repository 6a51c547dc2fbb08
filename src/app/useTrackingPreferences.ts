import { useEffect, useState } from 'react';
import { initTrackingPreferences } from '@/services/telemetry';

/** True once the member's privacy choice is in force, or has turned out to be unreadable. */
export function useTrackingPreferences(): boolean {
  const [isSettled, setIsSettled] = useState(false);

  useEffect(() => {
    initTrackingPreferences().finally(() => setIsSettled(true));
  }, []);

  return isSettled;
}
