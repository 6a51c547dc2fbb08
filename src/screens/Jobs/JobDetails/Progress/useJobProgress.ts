/*
 * Moves the member through the steps of changing a job's progress. An ordinary status is saved as
 * soon as it is picked, while a final one waits for confirmation, and a lost job leads on to the
 * survey.
 */
import { useState } from 'react';
import { showFailureToast, useSingleAction } from '@/components';
import { AcceptedStatus, type Lead } from '@/schemas';
import { EVENT_TYPE, logEvent } from '@/services/telemetry';
import { useLeadUpdates } from '../../hooks/useLeadUpdates';
import { useJobMovedToast } from '../../parts/useJobMovedToast';
import { isFinalProgress } from '../../rules/leadStatus';

type Step = 'choosing' | 'confirming' | 'explainingLoss';

/** Records how far a job has come. What can't be taken back is confirmed first. */
export function useJobProgress({ jobId, acceptedStatus }: Lead) {
  // A job without a recorded status counts as Interested, in the button as in the events.
  const current = acceptedStatus ?? AcceptedStatus.Interested;
  const { updateJobAcceptedStatus } = useLeadUpdates();
  const showJobMoved = useJobMovedToast(jobId);
  const [step, setStep] = useState<Step>();
  const [chosen, setChosen] = useState(AcceptedStatus.Interested);

  function open() {
    setStep('choosing');
    logEvent(EVENT_TYPE.JOBS_JOB_STATUS_DROPDOWN, { job_id: jobId, option: current });
  }

  function choose(next: AcceptedStatus) {
    if (isFinalProgress(next)) {
      setChosen(next);
      setStep('confirming');
      logEvent(EVENT_TYPE.JOBS_JOB_STATUS_CONFIRMATION_MODAL_OPENS, {
        job_id: jobId,
        previous_state: current,
        next_state: next,
      });
    } else {
      // The list closes before the save has finished; a failure then shows up as a toast.
      setStep(undefined);
      record(next);
    }
    logEvent(EVENT_TYPE.JOBS_JOB_STATUS_DROPDOWN_SELECTED, { job_id: jobId, option: next });
  }

  const [record, isSaving] = useSingleAction((next: AcceptedStatus, onStored?: () => void) =>
    updateJobAcceptedStatus(jobId, next).then(onStored).catch(showFailureToast),
  );

  // The dialog stays open until the update is stored, so after a failure the member can confirm
  // again.
  const confirm = () =>
    record(chosen, () => {
      // Here current is still the value from when confirm was pressed, even if the job has been
      // updated since.
      const change = { job_id: jobId, previous_state: current, next_state: chosen };
      logEvent(EVENT_TYPE.JOBS_JOB_STATUS_CONFIRMATION_MODAL_SUBMITTED, change);
      logEvent(EVENT_TYPE.JOBS_JOB_STATUS_CHANGE, change);
      // For a lost job the toast is left to the survey, which shows it on leaving.
      setStep(chosen === AcceptedStatus.Lost ? 'explainingLoss' : undefined);
      if (chosen === AcceptedStatus.Completed) showJobMoved(chosen);
    });

  const close = () => setStep(undefined);

  return { current, step, chosen, isSaving, open, choose, confirm, close };
}
