/*
 * Connects the progress button with the dialogs that follow from it. The useJobProgress hook holds
 * the current step, and this component turns it into the list of statuses, the confirmation or the
 * survey about a lost job, of which at most one is open. Their callbacks go straight back to the
 * hook.
 */
import { createTestIds } from '@bwk/style';
import type { Lead } from '@/schemas';
import { useIsChatUser } from '@/state';
import { ConfirmStatusModal } from '../../parts/ConfirmStatusModal';
import { canChangeProgress } from '../../rules/leadStatus';
import {
  ACCEPTED_STATUS_OPTIONS_LIST,
  CONFIRM_STATUS_BUTTON_TEXT,
  CONFIRM_STATUS_SUBTITLE_TEXT,
  CONFIRM_STATUS_TITLE_TEXT,
  JOBS_STATUS_PROGRESS,
} from '../../texts';
import { JobStatusDropdownButton } from './JobStatusDropdownButton';
import { JobsStatusUpdate } from './JobsStatusUpdate';
import { LostSurvey } from './LostSurvey';
import { useJobProgress } from './useJobProgress';

/** Shows how far a job has come, and lets the member say so. */
export function JobDetailsStatusDropdownSection({ job }: { job: Lead }) {
  const isChatUser = useIsChatUser();
  const { current, step, chosen, isSaving, open, choose, confirm, close } = useJobProgress(job);
  // Each status that a job can have needs an entry in the list: a missing one would throw here,
  // even for a job whose button is hidden.
  const label = ACCEPTED_STATUS_OPTIONS_LIST.find(({ value }) => value === current)!.item;

  // The permission check covers the button alone. A dialog depends on the step, so the survey can
  // still appear after the job has been recorded as lost.
  return (
    <>
      {canChangeProgress(job, isChatUser) && (
        <JobStatusDropdownButton
          jobStatusProgressText={label}
          isSaving={isSaving}
          onPress={open}
          testID={JobDetailsStatusDropdownSection.testIds.ROOT}
        />
      )}
      <JobsStatusUpdate
        status={job.acceptedStatus}
        isVisible={step === 'choosing'}
        onClose={close}
        onStatusSelected={choose}
      />
      {step === 'confirming' && (
        <ConfirmStatusModal
          title={CONFIRM_STATUS_TITLE_TEXT[chosen]}
          subTitle={CONFIRM_STATUS_SUBTITLE_TEXT[chosen]}
          confirmLabel={CONFIRM_STATUS_BUTTON_TEXT[chosen]}
          closeLabel={JOBS_STATUS_PROGRESS.COMPLETE_CANCEL_BUTTON}
          isConfirming={isSaving}
          onConfirm={confirm}
          onClose={close}
        />
      )}
      {step === 'explainingLoss' && <LostSurvey jobId={job.jobId} onClose={close} />}
    </>
  );
}

JobDetailsStatusDropdownSection.testIds = createTestIds('job-details-status-dropdown', {});
