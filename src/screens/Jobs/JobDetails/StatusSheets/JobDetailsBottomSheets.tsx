/*
 * Puts two questions about a new job to the member: whether it suits them and, if needed, whether
 * they mean to decline. Both sheets stay rendered, and the stage from the answer hook makes at
 * most one of them visible. They report their height through the same callback.
 */
import { createTestIds } from '@bwk/style';
import type { Lead } from '@/schemas';
import { JobsBottomSheet } from './JobsBottomSheet';
import { useJobAnswer } from './useJobAnswer';

interface JobDetailsBottomSheetsProps {
  job: Lead;
  /** How much of the screen the sheet covers. */
  onHeightChange: (height: number) => void;
}

/** Asks whether a new job is right for the member. */
export function JobDetailsBottomSheets({ job, onHeightChange }: JobDetailsBottomSheetsProps) {
  // At 'mayUndoDecline' and 'isAnswered' neither sheet is visible. isAnswering also covers an
  // answer that was sent on an earlier visit, so a sheet can open with its buttons already busy.
  const { stage, isAnswering, accept, decline, confirmDecline, keepJob } = useJobAnswer(job);

  return (
    <>
      <JobsBottomSheet
        isVisible={stage === 'isInterested'}
        descriptionBoldText={'Let us know if this job is right for you. \n'}
        description="If not, decline and we can find another tradesperson available."
        acceptButtonText="I'm interested"
        declineButtonText="Not for me"
        isConfirming={isAnswering}
        onConfirm={accept}
        onReject={decline}
        onHeightChange={onHeightChange}
        testID={JobDetailsBottomSheets.testIds.INITIAL}
      />
      <JobsBottomSheet
        isVisible={stage === 'isDeclineMeant'}
        title="Are you sure?"
        descriptionBoldText="You're about to decline this job."
        acceptButtonText="Yes, decline this job"
        declineButtonText="No, go back"
        isConfirming={isAnswering}
        onConfirm={confirmDecline}
        onReject={keepJob}
        onHeightChange={onHeightChange}
        testID={JobDetailsBottomSheets.testIds.DECLINE}
      />
    </>
  );
}

// These also serve as prefixes for the ids of the buttons in each sheet.
JobDetailsBottomSheets.testIds = createTestIds('job-details-bottom-sheets', {
  INITIAL: 'initial',
  DECLINE: 'decline',
});
