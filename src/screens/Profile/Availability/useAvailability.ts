import { useCallback, useEffect, useLayoutEffect, useRef, useState } from 'react';
import { tradesApi } from '@/api';
import { IS_LOCAL_DEV } from '@/config';
import { isFresh, type Refresh } from '@/services/clock';
import { availabilityDocument, updateConfirmed, useFirestoreDocument } from '@/services/firestore';
import { captureException } from '@/services/telemetry';
import { useCompanyContext, useCompanyId } from '@/session';
import { useIsOverdue } from '../useIsOverdue';
import { isAvailabilityEnabled, SET_BY_MEMBER } from './availabilityRules';

/** Whether the business shows in searches. The record is only given while it is fresh. */
export function useAvailability() {
  const companyId = useCompanyId(
    'Unable to retrieve availability information, there was a problem retrieving the companyId',
  );
  const tradeId = useCompanyContext().company?.tradeId;
  const path = availabilityDocument(companyId);
  const [record, loading, error] = useFirestoreDocument({
    ...path,
    enabled: Boolean(tradeId),
  });
  // Time passing doesn't make a record stale: it would vanish from an open screen.
  const [referenceTime, setReferenceTime] = useState(() => new Date());
  const [refresh, setRefresh] = useState<Refresh>();
  const [failedRefresh, setFailedRefresh] = useState<Refresh>();

  const isFreshAt = (time: Date) => IS_LOCAL_DEV || isFresh(record?.lastFetchedAt, time, refresh);

  async function refreshIfStale() {
    const now = new Date();
    setReferenceTime(now);
    if (!tradeId || loading || isFreshAt(now)) return;
    const sent = { sentAt: now, replaces: record?.lastFetchedAt };
    setRefresh(sent);
    await tradesApi.requestAvailability(companyId, tradeId).catch(cause => {
      setFailedRefresh(sent);
      captureException(cause, {
        tags: { module: 'useAvailability', method: 'requestAvailabilityData' },
      });
    });
  }

  // Always the same function: callers name it in the dependencies of effects.
  const latest = useRef(refreshIfStale);
  useLayoutEffect(() => {
    latest.current = refreshIfStale;
  });
  const requestAvailabilityData = useCallback(() => latest.current(), []);

  useEffect(() => {
    if (tradeId && !loading) requestAvailabilityData();
  }, [tradeId, loading, requestAvailabilityData]);

  const isRecordFresh = isFreshAt(referenceTime);
  const hasRefreshFailed = Boolean(refresh) && failedRefresh === refresh && !isRecordFresh;
  const availabilityData = isRecordFresh ? record : undefined;
  const isOverdue = useIsOverdue(!availabilityData);

  return {
    availabilityData,
    // Also while a stale record is there: the screen waits for a fresh one, which won't come.
    availabilityDataError: hasRefreshFailed || isOverdue || (!availabilityData && Boolean(error)),
    availabilityDataLoading: loading || !isRecordFresh,
    requestAvailabilityData,
    handleSaveAvailability: (tradeAvailable: boolean) =>
      updateConfirmed({
        ...path,
        document(stored) {
          // The account may have been locked since the last delivery: writing would lift the lock.
          if (!isAvailabilityEnabled(stored?.reasons ?? [])) {
            throw new Error('The availability is locked');
          }
          return { reasons: [SET_BY_MEMBER], tradeAvailable };
        },
      }),
  };
}
