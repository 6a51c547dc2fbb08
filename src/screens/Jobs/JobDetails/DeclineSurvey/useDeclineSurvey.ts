/*
 * Keeps the answer to the decline survey in component state and writes each change to the device,
 * so a half-finished answer can be picked up again. On mount the stored reason and text are read
 * back and fill in what is still unset. Submitting sends the answer first and clears the stored
 * copy afterwards.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import { showFailureToast, useSingleAction } from '@/components';
import { DeclineReason, type Lead } from '@/schemas';
import { deviceStore } from '@/services/deviceStore';
import { EVENT_TYPE, logEvent } from '@/services/telemetry';
import { useLeadUpdates } from '../../hooks/useLeadUpdates';
import { DECLINE_REASON_MAP } from '../../texts';
import { declineAnswerKeys, fetchCachedJobData } from './declineAnswers';

/** Why a job was declined. The device keeps the answer until it has been sent. */
export function useDeclineSurvey({ jobId }: Lead) {
  const { updateSurveyStatus } = useLeadUpdates();
  const [reason, setReason] = useState<DeclineReason>();
  const [otherReason, setOtherReason] = useState('');
  const keys = declineAnswerKeys(jobId);

  const restore = useEffectEvent(async () => {
    const [storedReason, storedText] = await fetchCachedJobData({ jobId });
    // A stored value that matches no option in the list gives undefined here, so it can't become
    // the chosen reason.
    const option = DECLINE_REASON_MAP.find(({ value }) => value === storedReason);
    // The member may have answered while the device was read: their answer stays.
    setReason(chosen => chosen ?? option?.value);
    setOtherReason(typed => typed || (storedText ?? ''));
  });
  useEffect(() => {
    restore().catch(() => {});
  }, []);

  function chooseReason(value: DeclineReason) {
    setReason(value);
    deviceStore.write(keys.reason, value).catch(() => {});
  }

  function typeOtherReason(text: string) {
    setOtherReason(text);
    const stored = text
      ? deviceStore.write(keys.otherReason, text)
      : deviceStore.remove(keys.otherReason);
    stored.catch(() => {});
  }

  const [submit, isSubmitting] = useSingleAction(async () => {
    if (!reason) return;
    try {
      // Text typed for Other stays in state when another reason is picked, but it is not sent with
      // that reason.
      const description = reason === DeclineReason.Other ? otherReason : undefined;
      await updateSurveyStatus(jobId, reason, description);
      logEvent(EVENT_TYPE.JOBS_DECLINE_SURVEY_SUBMIT, { job_id: jobId, response: reason });
      // Reached only after the update has succeeded; a failed one jumps to the catch, and the
      // stored answer remains for another try.
      deviceStore.remove(keys.reason, keys.otherReason).catch(() => {});
    } catch (error) {
      showFailureToast(error);
    }
  });

  return { reason, chooseReason, otherReason, typeOtherReason, submit, isSubmitting };
}
