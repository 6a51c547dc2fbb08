import {
  type NavigationProp,
  type RouteProp,
  useNavigation,
  useRoute,
} from '@react-navigation/native';
import { useEffect, useEffectEvent, useState } from 'react';
import { showFailureToast, showUndoToast } from '@/components';
import { type Lead, LeadStatus } from '@/schemas';
import { EVENT_TYPE, logEvent } from '@/services/telemetry';
import { useFeatureFlag } from '@/state';
import { useLeadUpdates } from '../../hooks/useLeadUpdates';
import { isJobAwaitingAnswer } from '../../rules/leadStatus';
import type { JobDetailsParams } from '../jobDetailsParams';

type Question = 'isInterested' | 'isDeclineMeant';

const UNDO_TIME = 2500;

/** Asks the member for an answer to a new job, until there is one. */
export function useJobAnswer(job: Lead) {
  const { jobId } = job;
  const navigation = useNavigation<NavigationProp<JobDetailsParams>>();
  const { action } = useRoute<RouteProp<JobDetailsParams>>().params;
  const { updateJobStatus } = useLeadUpdates();
  const canUndoDecline = useFeatureFlag('enable_decline_undo_toast');
  const [question, setQuestion] = useState<Question | undefined>('isInterested');

  const log = (event: string) => logEvent(event, { job_id: jobId });

  async function answer(status: LeadStatus, event: string) {
    setQuestion(undefined);
    try {
      await updateJobStatus(jobId, status);
      log(event);
    } catch (error) {
      showFailureToast(error);
    }
    // Asked again only if the job still waits for an answer.
    setQuestion('isInterested');
  }

  const accept = () => answer(LeadStatus.TentativelyAccepted, EVENT_TYPE.JOBS_JOB_ACCEPTED);
  const confirmDecline = () => answer(LeadStatus.TentativelyDeclined, EVENT_TYPE.JOBS_JOB_DECLINED);

  function declineUnlessUndone() {
    setQuestion(undefined);
    showUndoToast({
      navigation,
      text1: 'Job declined',
      text2: 'Undo',
      visibilityTime: UNDO_TIME,
      callback: () =>
        answer(LeadStatus.TentativelyDeclined, EVENT_TYPE.JOBS_JOB_UNDO_TOAST_DECLINED),
      onPress: () => {
        setQuestion('isInterested');
        log(EVENT_TYPE.JOBS_JOB_UNDO_TOAST_CANCELLED);
      },
    });
  }

  function decline() {
    if (canUndoDecline) return declineUnlessUndone();
    setQuestion('isDeclineMeant');
    log(EVENT_TYPE.JOBS_JOB_NOT_INTERESTED);
  }

  function keepJob() {
    setQuestion('isInterested');
    log(EVENT_TYPE.JOBS_JOB_NOT_INTERESTED_BACK);
  }

  const answerFromLink = useEffectEvent(() => {
    if (!isJobAwaitingAnswer(job)) return;
    if (action === 'accept') accept();
    else if (action === 'decline' && canUndoDecline) declineUnlessUndone();
    else if (action === 'decline') setQuestion('isDeclineMeant');
  });

  useEffect(() => {
    if (!action) return;
    answerFromLink();
    // A link answers once, not again whenever the job changes.
    navigation.setParams({ action: undefined });
  }, [action, navigation]);

  return {
    question: isJobAwaitingAnswer(job) ? question : undefined,
    accept,
    decline,
    confirmDecline,
    keepJob,
  };
}
