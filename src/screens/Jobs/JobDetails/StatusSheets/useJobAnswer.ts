import { useNavigation, useRoute } from '@react-navigation/native';
import { useEffect, useEffectEvent, useState } from 'react';
import { showFailureToast, showUndoToast, useHasLasted, useSingleAction } from '@/components';
import type { ScreenRoute } from '@/config';
import { type Lead, LeadStatus } from '@/schemas';
import { EVENT_TYPE, logEvent } from '@/services/telemetry';
import { useFeatureFlag } from '@/state';
import { useAnswerUnderWay, useLeadUpdates } from '../../hooks/useLeadUpdates';
import { isJobAwaitingAnswer } from '../../rules/leadStatus';

/** What the member is asked, or why there is nothing to ask: the job shows a stored answer later. */
type Stage = 'isInterested' | 'isDeclineMeant' | 'mayUndoDecline' | 'isAnswered';

const UNDO_TIME = 2500;
/** Most declines are stored by then. */
const PATIENCE = 1000;

/** Asks the member for an answer to a new job, until there is one. */
export function useJobAnswer(job: Lead) {
  const { jobId } = job;
  const navigation = useNavigation();
  const { action } = useRoute<ScreenRoute<'Job Details'>>().params;
  const { updateJobStatus } = useLeadUpdates();
  const answerUnderWay = useAnswerUnderWay(jobId);
  const canUndoDecline = useFeatureFlag('enable_decline_undo_toast');
  const [stage, setStage] = useState<Stage>('isInterested');

  const log = (event: string) => logEvent(event, { job_id: jobId });

  /** Holds from the press until the answer is stored, refused or undone. */
  const [answer, isAnswering] = useSingleAction(async (give: () => Promise<void>) => {
    await give().catch(error => {
      showFailureToast(error);
      setStage('isInterested');
    });
  });

  // An answered job may be offered again: then the first question comes first.
  const isAwaitingAnswer = isJobAwaitingAnswer(job);
  if (!isAwaitingAnswer && stage !== 'isInterested') setStage('isInterested');

  const send = (status: LeadStatus) =>
    updateJobStatus(jobId, status).then(() => setStage('isAnswered'));
  const answerWith = (status: LeadStatus, event: string) => () =>
    answer(() => send(status).then(() => log(event)));
  const accept = answerWith(LeadStatus.TentativelyAccepted, EVENT_TYPE.JOBS_JOB_ACCEPTED);
  const confirmDecline = answerWith(LeadStatus.TentativelyDeclined, EVENT_TYPE.JOBS_JOB_DECLINED);

  const declineUnlessUndone = () =>
    answer(() => {
      setStage('mayUndoDecline');
      return new Promise((resolve, reject) =>
        showUndoToast({
          navigation,
          text1: 'Job declined',
          text2: 'Undo',
          visibilityTime: UNDO_TIME,
          callback() {
            log(EVENT_TYPE.JOBS_JOB_UNDO_TOAST_DECLINED);
            return send(LeadStatus.TentativelyDeclined).then(resolve, reject);
          },
          onPress() {
            setStage('isInterested');
            log(EVENT_TYPE.JOBS_JOB_UNDO_TOAST_CANCELLED);
            resolve();
          },
        }),
      );
    });

  function decline() {
    if (canUndoDecline) return declineUnlessUndone();
    setStage('isDeclineMeant');
    log(EVENT_TYPE.JOBS_JOB_NOT_INTERESTED);
  }

  function keepJob() {
    setStage('isInterested');
    log(EVENT_TYPE.JOBS_JOB_NOT_INTERESTED_BACK);
  }

  const answerFromLink = useEffectEvent(() => {
    if (!isAwaitingAnswer) return;
    if (action === 'accept') accept();
    else if (action === 'decline' && canUndoDecline) declineUnlessUndone();
    else if (action === 'decline') setStage('isDeclineMeant');
  });

  useEffect(() => {
    if (!action) return;
    answerFromLink();
    // A link answers once, not again whenever the job changes.
    navigation.setParams({ action: undefined });
  }, [action, navigation]);

  // A decline on its way shows in its sheet, also one that the member sent before coming back here.
  const isDeclineSent = answerUnderWay === LeadStatus.TentativelyDeclined;
  const isDeclineSlow = useHasLasted(isDeclineSent, PATIENCE);
  const isDeclining = stage === 'mayUndoDecline' ? isDeclineSlow : isDeclineSent;
  const shownStage = isDeclining && stage !== 'isAnswered' ? 'isDeclineMeant' : stage;

  return {
    stage: isAwaitingAnswer ? shownStage : 'isAnswered',
    isAnswering: isAnswering || !!answerUnderWay,
    accept,
    decline,
    confirmDecline,
    keepJob,
  };
}
