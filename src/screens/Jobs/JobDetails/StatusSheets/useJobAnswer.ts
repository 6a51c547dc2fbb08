import { useNavigation, useRoute } from '@react-navigation/native';
import { useEffect, useEffectEvent, useState } from 'react';
import { showFailureToast, showUndoToast, useSingleAction } from '@/components';
import type { ScreenRoute } from '@/config';
import { useHasLasted } from '@/navigation';
import { type Lead, LeadStatus } from '@/schemas';
import { EVENT_TYPE, logEvent } from '@/services/telemetry';
import { useFeatureFlag } from '@/state';
import { useAnswerUnderWay, useLeadUpdates } from '../../hooks/useLeadUpdates';
import { isJobAwaitingAnswer } from '../../rules/leadStatus';

type Question = 'isInterested' | 'isDeclineMeant';

const UNDO_TIME = 2500;

/** Asks the member for an answer to a new job, until there is one. */
export function useJobAnswer(job: Lead) {
  const { jobId } = job;
  const navigation = useNavigation();
  const { action } = useRoute<ScreenRoute<'Job Details'>>().params;
  const { updateJobStatus } = useLeadUpdates();
  const answerUnderWay = useAnswerUnderWay(jobId);
  const canUndoDecline = useFeatureFlag('enable_decline_undo_toast');
  const [question, setQuestion] = useState<Question | undefined>('isInterested');

  const log = (event: string) => logEvent(event, { job_id: jobId });

  /** Holds from the press until the answer is stored, refused or undone. */
  const [answer, isAnswering] = useSingleAction(async (give: () => Promise<void>) => {
    await give().catch(error => {
      showFailureToast(error);
      setQuestion('isInterested');
    });
  });

  // The job may show a stored answer a moment later: only then is the question ready for a new offer.
  const isAwaitingAnswer = isJobAwaitingAnswer(job);
  if (!isAwaitingAnswer && question !== 'isInterested') setQuestion('isInterested');

  const answerWith = (status: LeadStatus, event: string) => () =>
    answer(async () => {
      await updateJobStatus(jobId, status);
      setQuestion(undefined);
      log(event);
    });
  const accept = answerWith(LeadStatus.TentativelyAccepted, EVENT_TYPE.JOBS_JOB_ACCEPTED);
  const confirmDecline = answerWith(LeadStatus.TentativelyDeclined, EVENT_TYPE.JOBS_JOB_DECLINED);

  const declineUnlessUndone = () =>
    answer(() => {
      setQuestion(undefined);
      return new Promise((resolve, reject) =>
        showUndoToast({
          navigation,
          text1: 'Job declined',
          text2: 'Undo',
          visibilityTime: UNDO_TIME,
          callback() {
            log(EVENT_TYPE.JOBS_JOB_UNDO_TOAST_DECLINED);
            return updateJobStatus(jobId, LeadStatus.TentativelyDeclined).then(resolve, reject);
          },
          onPress() {
            setQuestion('isInterested');
            log(EVENT_TYPE.JOBS_JOB_UNDO_TOAST_CANCELLED);
            resolve();
          },
        }),
      );
    });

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
    if (!isAwaitingAnswer) return;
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

  // Once its toast has gone, a decline that is still on its way would show nothing.
  const isSlow = useHasLasted(isAnswering && !question, UNDO_TIME + 1000);
  // One that another screen has sent shows as well.
  const isDeclining = isSlow || (question && answerUnderWay === LeadStatus.TentativelyDeclined);
  const shownQuestion = isDeclining ? 'isDeclineMeant' : question;

  return {
    question: isAwaitingAnswer ? shownQuestion : undefined,
    isAnswering: isAnswering || !!answerUnderWay,
    accept,
    decline,
    confirmDecline,
    keepJob,
  };
}
