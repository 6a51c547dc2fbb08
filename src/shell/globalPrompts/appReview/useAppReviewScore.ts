import { isAfter } from 'date-fns/isAfter';
import { subDays } from 'date-fns/subDays';
import { useState } from 'react';
import { captureException, useLogEventSubscription } from '@/services/telemetry';
import { readTarsDataFromStorage, type TarsFlowDatum, writeTarsDatumToStorage } from '@/session';
import { useRemoteConfigNumber } from '@/state';
import { useAppContext } from '../../appSession/AppContext';
import { TRIGGER_EVENTS } from './triggerEvents';

/** Not more than one question a month, and not more than one a quarter after the same event. */
const mayAskAgain = (prompts: TarsFlowDatum[], event: string) =>
  !prompts.some(({ eventName, dateShown }) =>
    isAfter(dateShown, subDays(new Date(), eventName === event ? 90 : 30)),
  );

/** Says after which event the member should be asked about the app, until the answer is recorded. */
export function useAppReviewScore() {
  const { sessionCount } = useAppContext();
  const leastSessions = useRemoteConfigNumber('max_session_count');
  const [showAppReviewModalForEvent, setPendingEvent] = useState<string>();

  useLogEventSubscription(
    async ({ eventName }) => {
      if (showAppReviewModalForEvent || sessionCount < leastSessions) return;
      if (!TRIGGER_EVENTS.includes(eventName)) return;
      const prompts = await readTarsDataFromStorage().catch(() => []);
      if (mayAskAgain(prompts, eventName)) setPendingEvent(pending => pending ?? eventName);
    },
    [showAppReviewModalForEvent, sessionCount, leastSessions],
  );

  async function handleDismissModal() {
    if (!showAppReviewModalForEvent) return;
    try {
      await writeTarsDatumToStorage({
        eventName: showAppReviewModalForEvent,
        dateShown: new Date(),
      });
      setPendingEvent(undefined);
    } catch (error) {
      // It stays pending: the member would be asked after every job otherwise.
      captureException(error, { tags: { module: 'useAppReviewScore' } });
    }
  }

  return { showAppReviewModalForEvent, handleDismissModal };
}
