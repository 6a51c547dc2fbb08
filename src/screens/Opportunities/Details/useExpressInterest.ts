import { getDefaultStore, useAtomValue } from 'jotai';
import { useEffect } from 'react';
import {
  ExpressInterestError,
  type ExpressInterestErrorReason,
  expressInterest,
  expressInterestPpl,
} from '@/api';
import { showFailureToast } from '@/components';
import { memberAtom, memberStore } from '@/services/sessionEnd';
import { captureException } from '@/services/telemetry';
import { reportContext, useJobsWithLead } from '../hooks/records';

type InterestError = ExpressInterestErrorReason | 'unknown';

/** "sent": the back end has said yes, but its lead has not arrived yet. */
type Request = { state: 'sending' | 'sent' } | { state: 'failed'; error: InterestError };

// A request spends a credit or money. It is kept here, by job, so that it outlives its screen.
const requestsAtom = memberAtom<Record<string, Request | undefined>>({});
const openJobs = memberStore(new Set<string>());
const store = getDefaultStore();

const requestOf = (jobId: string) => store.get(requestsAtom)[jobId];
const setRequest = (jobId: string, request?: Request) =>
  store.set(requestsAtom, all => ({ ...all, [jobId]: request }));

async function requestExpressInterest(jobId: string, ppl = false) {
  if (requestOf(jobId)) return;
  const own: Request = { state: 'sending' };
  setRequest(jobId, own);

  const error = await (ppl ? expressInterestPpl : expressInterest)(jobId).catch(
    (failure): InterestError => {
      captureException(failure, reportContext('Express interest', jobId));
      return failure instanceof ExpressInterestError ? failure.reason : 'unknown';
    },
  );
  // The member has logged out meanwhile.
  if (requestOf(jobId) !== own) return;

  if (!error) return setRequest(jobId, { state: 'sent' });
  if (openJobs.has(jobId)) return setRequest(jobId, { state: 'failed', error });
  setRequest(jobId);
  showFailureToast();
}

/** How many credits other jobs have taken that the trade's record doesn't show as spent yet. */
export function useCreditsUnderWay(jobId?: string) {
  const requests = useAtomValue(requestsAtom);
  const others = Object.entries(requests).flatMap(([id, request]) =>
    id === jobId || !request || request.state === 'failed' ? [] : id,
  );
  const arrived = useJobsWithLead(others);
  // The request ends when its lead is first seen: a declined lead leaves the job again.
  useEffect(() => {
    for (const id of others) {
      if (arrived.includes(id) && requestOf(id)?.state === 'sent') setRequest(id);
    }
  });
  return others.filter(id => !arrived.includes(id)).length;
}

/** One request a job, from "Confirm" until it fails or its lead arrives. */
export function useExpressInterest(jobId: string, hasLead: boolean) {
  const request = useAtomValue(requestsAtom)[jobId];
  const isSent = request?.state === 'sent';

  useEffect(() => {
    openJobs.add(jobId);
    return () => {
      openJobs.delete(jobId);
      if (requestOf(jobId)?.state === 'failed') setRequest(jobId);
    };
  }, [jobId]);

  useEffect(() => {
    if (isSent && hasLead) setRequest(jobId);
  }, [isSent, hasLead, jobId]);

  const error = request?.state === 'failed' ? request.error : undefined;
  return {
    expressInterestLoading: request?.state === 'sending',
    isAwaitingLead: isSent,
    // A lead that has arrived shows that the request succeeded and only its answer was lost.
    expressInterestError: error === 'unknown' && hasLead ? undefined : error,
    requestExpressInterest,
  };
}
