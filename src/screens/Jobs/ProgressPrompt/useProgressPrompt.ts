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

/** What follows from each answer. Once a job is marked as asked about, it isn't chosen again. */
export function useProgressPrompt(job: Lead, onMarked: () => void) {
  const { jobId } = job;
  const navigation = useNavigation();
  const updateProgress = useProgressStatusUpdate();
  const markAsked = useProgressModalViewedUpdate();
  const [finalStatus, setFinalStatus] = useState<AcceptedStatus>();
  // Only this version of the job is settled: a member without contact yet is asked again later.
  const [settledJob, setSettledJob] = useState<Lead>();

  const log = (event: string, option?: string) =>
    logEvent(`jobs_job_status_test_modal_${event}`, { job_id: jobId, ...(option && { option }) });

  function settle() {
    setFinalStatus(undefined);
    setSettledJob(job);
  }

  function close(event: string, option?: string) {
    log(event, option);
    settle();
  }

  const [record, isRecording] = useSingleAction(async (status: AcceptedStatus) => {
    log('submits', status);
    await updateProgress(jobId, status).then(onMarked, showFailureToast);
    settle();
  });

  function answer(value: ProgressAnswer) {
    if (!value) close('submits', 'NO_CONTACT');
    else if (isFinalProgress(value)) setFinalStatus(value);
    else record(value);
  }

  function dismiss() {
    markAsked(jobId).then(onMarked, captureException);
    close('closes');
  }

  function viewJob() {
    markAsked(jobId).then(onMarked, captureException);
    close('view_job');
    navigation.navigate(JOB_DETAILS_SCREEN, { id: jobId });
  }

  return {
    isOpen: settledJob !== job,
    isRecording,
    finalStatus,
    answer,
    record,
    dismiss,
    viewJob,
  };
}
