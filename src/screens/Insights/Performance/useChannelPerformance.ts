import { subMonths } from 'date-fns/subMonths';
import { useCallback, useState } from 'react';
import { LeadStatus } from '@/schemas';
import { isAvailabilityEnabled, useAvailability } from '@/screens/Profile';
import {
  countDocs,
  DamagedDocumentError,
  dashboardDocument,
  Filter,
  leadDocument,
  timestampFromDate,
  useFirestoreDocument,
} from '@/services/firestore';
import { useUserContext } from '@/session';
import { getInitialTimePeriod, getTimePeriods } from './performanceRules';

const countWaitingHomeowners = (companyId: string) =>
  countDocs({
    ...leadDocument(companyId),
    queryFilters: [
      Filter.where('closed', '==', false),
      Filter.where('status', '==', LeadStatus.Offered),
      Filter.where('dateOffered', '>', timestampFromDate(subMonths(new Date(), 1))),
    ],
  });

/** The member's figures, live, and what may be keeping them low. */
export function useChannelPerformance() {
  const { availabilityData, availabilityDataError, requestAvailabilityData } = useAvailability();
  const companyId = String(useUserContext().companyId);
  const [dashboard, isLoading, error] = useFirestoreDocument(
    dashboardDocument(companyId, companyId),
  );
  const [waitingHomeownerCount, setWaitingHomeownerCount] = useState(0);

  // After a failed count the last number stays.
  const getWaitingHomeownerCount = useCallback(() => {
    countWaitingHomeowners(companyId).then(setWaitingHomeownerCount, () => {});
  }, [companyId]);

  // The old availability stays while it is renewed: the prompt would go and come back.
  const [availability, setAvailability] = useState(availabilityData);
  if (availabilityData && availabilityData !== availability) setAvailability(availabilityData);
  const isTradeHiddenFromSearch = !!availability && !isAvailabilityEnabled(availability.reasons);

  return {
    channelPerformanceData: dashboard,
    channelPerformanceTimePeriods: dashboard && getTimePeriods(dashboard),
    channelPerformanceDataLoading: isLoading,
    // A damaged document counts as none: the server writes it anew.
    hasReadFailed: !dashboard && !!error && !(error instanceof DamagedDocumentError),
    channelPerformanceDataError: availabilityDataError,
    isAvailabilityOff: !isTradeHiddenFromSearch && availability?.tradeAvailable === false,
    isTradeHiddenFromSearch,
    waitingHomeownerCount,
    getWaitingHomeownerCount,
    requestAvailabilityData,
    initialTimePeriod: getInitialTimePeriod(dashboard),
  };
}
