import { useEffect, useState } from 'react';
import { STORAGE_KEY_SHOW_INSIGHTS_AS_INITIAL_TAB } from '@/config';
import { useInLifeOptimisation } from '@/screens/Insights';
import { deviceStore } from '@/services/deviceStore';
import { onSessionEnd } from '@/services/sessionEnd';
import { clearInLifeInsightsStorage, useCompanyContext } from '@/session';

const key = STORAGE_KEY_SHOW_INSIGHTS_AS_INITIAL_TAB;

// Screens that are still open during the sign-out may have written it again.
onSessionEnd(isTakenOver => !isTakenOver && clearInLifeInsightsStorage());

/**
 * Decides the first tab of the next main navigation: Insights, until the member's profile is in
 * good order and they have seen the message that says so.
 */
function useDeviceStoreIsOptimised(isReady: boolean) {
  const userIsOptimised = useInLifeOptimisation()?.userIsOptimised;
  const { companyV2 } = useCompanyContext();
  const hasSeenMessage = !!companyV2?.achievements?.onboarding.completionMessageSeen;

  useEffect(() => {
    if (!isReady || userIsOptimised === undefined) return;
    deviceStore.write(key, String(!(userIsOptimised && hasSeenMessage))).catch(() => {});
  }, [isReady, userIsOptimised, hasSeenMessage]);
}

/**
 * Whether the main navigation opens on Insights; undefined until the device store has answered. Keeps
 * the stored choice up to date for the next start.
 */
export function useFetchShouldShowInsights(): boolean | undefined {
  const [shouldShow, setShouldShow] = useState<boolean>();

  useEffect(() => {
    deviceStore.read(key).then(
      stored => setShouldShow(stored === 'true'),
      () => setShouldShow(false),
    );
  }, []);
  useDeviceStoreIsOptimised(shouldShow !== undefined);

  return shouldShow;
}
