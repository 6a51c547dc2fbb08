import { useIsFocused, useNavigation } from '@react-navigation/native';
import { useEffect, useEffectEvent, useLayoutEffect } from 'react';
import { showFailureToast, showToast, useLogEffect } from '@/components';
import { JOBS_BOARD_SCREEN } from '@/config';
import { type JBJob, JBLeadStatus } from '@/schemas';
import { EVENT_TYPE, logEvent } from '@/services/telemetry';
import { jobErrorOf, useJob, useLead, useTrade } from '../hooks/records';
import { isUnavailable } from '../rules/leadStatus';
import { JOB_DETAILS } from '../texts';
import { useCreditsUnderWay, useExpressInterest } from './useExpressInterest';

function endOfJob({ closedByHomeowner, expiryDate }: JBJob) {
  if (closedByHomeowner) return 'closed';
  return expiryDate && expiryDate < new Date() ? 'expired' : undefined;
}

/** Goes back from a job that is closed, expired or no longer offered to the member. */
function useLeaveWhenGone(id: string, job: JBJob | undefined, isRefused: boolean) {
  const navigation = useNavigation();
  const isFocused = useIsFocused();

  const leave = useEffectEvent((detail?: string) => {
    logEvent(EVENT_TYPE.JOBS_BOARD_ERROR_JOB_NOT_AVAILABLE, {
      job_id: id,
      ...(detail && { detail }),
    });
    showToast({ type: 'info', text1: JOB_DETAILS.EXPRESS_INTEREST_UNAVAILABLE });
    if (navigation.canGoBack()) navigation.goBack();
    else navigation.navigate(JOBS_BOARD_SCREEN);
  });

  // Waits while another screen covers this one: going back would close that screen.
  useEffect(() => {
    const end = job && endOfJob(job);
    if (isFocused && (end || isRefused)) leave(end);
  }, [isFocused, job, isRefused]);
}

/** Says, as the member leaves, where an accepted lead is to be found from now on. */
function useMovedToJobsToast(id: string, isAccepted: boolean) {
  const navigation = useNavigation();

  // Not "beforeRemove", which the drawer of wide windows never sends. A screen that closes while
  // it is still in front was not left: the app went offline, or the session ended.
  const onClose = useEffectEvent(() => {
    if (!isAccepted || navigation.isFocused()) return;
    logEvent(EVENT_TYPE.JOBS_BOARD_JOB_MOVED_TO_JOBS, { job_id: id });
    showToast({ type: 'success', text1: 'Lead moved to Jobs' });
  });
  useEffect(() => () => onClose(), []);
}

/** One job of the board, with the member's standing and interest in it. */
export function useOpportunity(id: string) {
  const navigation = useNavigation();
  const { job, loading: isJobLoading, error: jobError, refetch } = useJob(id);
  const { lead, loading: isLeadLoading, error: leadError } = useLead(id);
  const { trade, isLoading: isTradeLoading, error: tradeError } = useTrade();
  const interest = useExpressInterest(id, lead !== undefined);
  const creditsUnderWay = useCreditsUnderWay(id);

  const isAccepted = lead?.status === JBLeadStatus.Accepted;
  const status =
    (lead?.status === JBLeadStatus.Pending && 'awaiting response') ||
    (isUnavailable(lead?.status) && 'unavailable');
  const loadFailure = jobError ?? (leadError && 'lead-unknown-error');

  const title = job?.consumerName || undefined;
  useLayoutEffect(() => navigation.setOptions({ title }), [navigation, title]);
  useMovedToJobsToast(id, isAccepted);

  useLogEffect(
    EVENT_TYPE.JOBS_BOARD_OPEN_JOB,
    !!job &&
      !!trade && {
        job_id: job.id,
        number_of_leads: trade.leadsRemaining,
        number_of_interested: job.interestedTradesCount,
        ...(status && { status }),
      },
    [job, trade, status],
  );
  useLogEffect(
    EVENT_TYPE.JOBS_BOARD_CUSTOMER_DETAILS_VIEW,
    isAccepted && !!lead.homeowner && { job_id: id },
    [isAccepted, lead?.homeowner],
  );
  useLogEffect(
    EVENT_TYPE.JOBS_BOARD_GENERIC_ERROR,
    !!loadFailure && { job_id: id, detail: loadFailure },
    [loadFailure],
  );
  useLeaveWhenGone(id, job, jobError === 'job-not-available');

  /** The job with its present price. Nothing if the read fails, or if the job is gone. */
  async function readJobAgain() {
    const { data, error } = await refetch();
    if (data) return endOfJob(data) ? undefined : data;
    // Whoever has left the screen no longer wants to be asked.
    if (jobErrorOf(error) !== 'job-not-available' && navigation.isFocused()) showFailureToast();
  }

  return {
    job,
    lead,
    trade: trade && {
      ...trade,
      leadsRemaining: Math.max(trade.leadsRemaining - creditsUnderWay, 0),
    },
    interest,
    readJobAgain,
    isLoading: isJobLoading || isLeadLoading || isTradeLoading || interest.expressInterestLoading,
    hasFailed: Boolean(loadFailure ?? tradeError) || interest.expressInterestError === 'unknown',
  };
}
