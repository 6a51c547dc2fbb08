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
import { useProgressPrompt } from './useProgressPrompt';

interface ProgressPromptProps {
  jobs?: Lead[];
  isLoading: boolean;
}

/** Asks how a recently accepted job is getting on. */
export function ProgressPrompt({ jobs, isLoading }: ProgressPromptProps) {
  const job = useGetLatestAcceptedJob(jobs, isLoading);
  const isFocused = useIsFocused();
  // Kept here, as a row beyond the first page doesn't show its new mark. Only this version of the
  // job is settled: a member without contact yet is asked again later.
  const [settledJob, setSettledJob] = useState<Lead>();

  if (!job || !isFocused || job === settledJob) return null;
  return <JobPrompt key={job.jobId} job={job} onSettled={() => setSettledJob(job)} />;
}

function JobPrompt({ job, onSettled }: { job: Lead; onSettled: () => void }) {
  const { finalStatus, answer, record, dismiss, viewJob } = useProgressPrompt(job, onSettled);

  if (finalStatus) {
    return (
      <ConfirmStatusModal
        title={CONFIRM_STATUS_TITLE_TEXT[finalStatus]}
        subTitle={CONFIRM_STATUS_SUBTITLE_TEXT[finalStatus]}
        confirmLabel={CONFIRM_STATUS_BUTTON_TEXT[finalStatus]}
        closeLabel={JOBS_STATUS_PROGRESS.COMPLETE_CANCEL_BUTTON}
        onConfirm={() => record(finalStatus)}
        onClose={dismiss}
      />
    );
  }
  return <ProgressUpdateModal job={job} onConfirm={answer} onClose={dismiss} onViewJob={viewJob} />;
}
