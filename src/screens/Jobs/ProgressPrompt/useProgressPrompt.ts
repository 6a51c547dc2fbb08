import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { showFailureToast, useSingleAction } from '@/components';
import { JOB_DETAILS_SCREEN } from '@/config';
import type { AcceptedStatus, Lead } from '@/schemas';
import { captureException, logEvent } from '@/services/telemetry';
import {
  useProgressModalViewedUpdate,
  useProgressStatusUpdate,
} from '../hooks/useProgressPromptUpdates';
import { isFinalProgress } from '../rules/leadStatus';
import type { ProgressAnswer } from '../texts';

export interface PromptEvents {
  /** The server has the job's new progress. */
  onStored: (jobId: string) => void;
  onSettled: () => void;
}

/** What follows from each answer. */
export function useProgressPrompt({ jobId }: Lead, { onStored, onSettled }: PromptEvents) {
  const navigation = useNavigation();
  const updateProgress = useProgressStatusUpdate();
  const markAsked = useProgressModalViewedUpdate();
  const [finalStatus, setFinalStatus] = useState<AcceptedStatus>();

  const log = (event: string, option?: string) =>
    logEvent(`jobs_job_status_test_modal_${event}`, { job_id: jobId, ...(option && { option }) });

  function close(event: string, option?: string) {
    log(event, option);
    onSettled();
  }

  const [record, isRecording] = useSingleAction(async (status: AcceptedStatus) => {
    log('submits', status);
    await updateProgress(jobId, status).then(() => onStored(jobId), showFailureToast);
    onSettled();
  });

  function answer(value: ProgressAnswer) {
    if (!value) close('submits', 'NO_CONTACT');
    else if (isFinalProgress(value)) setFinalStatus(value);
    else record(value);
  }

  function dismiss() {
    markAsked(jobId).catch(captureException);
    close('closes');
  }

  function viewJob() {
    markAsked(jobId).catch(captureException);
    close('view_job');
    navigation.navigate(JOB_DETAILS_SCREEN, { id: jobId });
  }

  return { isRecording, finalStatus, answer, record, dismiss, viewJob };
}
