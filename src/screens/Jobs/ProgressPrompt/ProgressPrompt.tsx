import { useIsFocused } from '@react-navigation/native';
import { useState } from 'react';
import type { Lead } from '@/schemas';
import { ConfirmStatusModal } from '../parts/ConfirmStatusModal';
import {
  CONFIRM_STATUS_BUTTON_TEXT,
  CONFIRM_STATUS_SUBTITLE_TEXT,
  CONFIRM_STATUS_TITLE_TEXT,
  JOBS_STATUS_PROGRESS,
} from '../texts';
import { ProgressUpdateModal } from './ProgressUpdateModal';
import { useGetLatestAcceptedJob } from './useGetLatestAcceptedJob';
import { type PromptEvents, useProgressPrompt } from './useProgressPrompt';

interface ProgressPromptProps {
  jobs?: Lead[];
  isLoading: boolean;
}

/** Asks how a recently accepted job is getting on. */
export function ProgressPrompt({ jobs, isLoading }: ProgressPromptProps) {
  const [answered, setAnswered] = useState<string>();
  // The list hears of a stored answer a moment later, and until then would bring up the next question.
  const isBehind = jobs?.some(
    ({ jobId, progressModalViewedDate }) => jobId === answered && !progressModalViewedDate,
  );
  const found = useGetLatestAcceptedJob(isBehind ? undefined : jobs, isLoading);
  return useIsFocused() ? <OnePrompt found={found} onStored={setAnswered} /> : null;
}

interface OnePromptProps extends Pick<PromptEvents, 'onStored'> {
  found?: Lead;
}

/** An open prompt stays with its job, whatever the list brings until the member has answered. */
function OnePrompt({ found, onStored }: OnePromptProps) {
  const [job, setJob] = useState(found);
  // The question is settled until the list brings another version of the job, or another job.
  const [isSettled, setIsSettled] = useState(false);
  if (job !== found && (isSettled || !job)) {
    setJob(found);
    setIsSettled(false);
  }
  if (!job || isSettled) return null;

  function settle() {
    setJob(found);
    setIsSettled(true);
  }
  return <JobPrompt key={job.jobId} {...{ job, onStored }} onSettled={settle} />;
}

function JobPrompt({ job, ...events }: { job: Lead } & PromptEvents) {
  const { isRecording, finalStatus, answer, record, dismiss, viewJob } = useProgressPrompt(
    job,
    events,
  );

  if (finalStatus) {
    return (
      <ConfirmStatusModal
        title={CONFIRM_STATUS_TITLE_TEXT[finalStatus]}
        subTitle={CONFIRM_STATUS_SUBTITLE_TEXT[finalStatus]}
        confirmLabel={CONFIRM_STATUS_BUTTON_TEXT[finalStatus]}
        closeLabel={JOBS_STATUS_PROGRESS.COMPLETE_CANCEL_BUTTON}
        isConfirming={isRecording}
        onConfirm={() => record(finalStatus)}
        onClose={dismiss}
      />
    );
  }
  return (
    <ProgressUpdateModal
      job={job}
      isSaving={isRecording}
      onConfirm={answer}
      onClose={dismiss}
      onViewJob={viewJob}
    />
  );
}
