import { useIsFocused } from '@react-navigation/native';
import { useMemo, useState } from 'react';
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
  // A row beyond the first page isn't live, and doesn't show the mark that it was given here.
  const [marks, setMarks] = useState<Record<string, Date>>({});
  const marked = useMemo(
    () =>
      jobs?.map(job =>
        marks[job.jobId] ? { ...job, progressModalViewedDate: marks[job.jobId] } : job,
      ),
    [jobs, marks],
  );
  const job = useGetLatestAcceptedJob(marked, isLoading);
  const isFocused = useIsFocused();
  if (!job || !isFocused) return null;

  const noteMark = () => setMarks(before => ({ ...before, [job.jobId]: new Date() }));
  return <JobPrompt key={job.jobId} job={job} onMarked={noteMark} />;
}

function JobPrompt({ job, onMarked }: { job: Lead; onMarked: () => void }) {
  const { isOpen, isRecording, finalStatus, answer, record, dismiss, viewJob } = useProgressPrompt(
    job,
    onMarked,
  );

  if (!isOpen) return null;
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
