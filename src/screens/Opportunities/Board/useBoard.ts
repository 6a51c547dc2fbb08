import { useNavigation } from '@react-navigation/native';
import { useEffect, useEffectEvent } from 'react';
import { AppState } from 'react-native';
import type { JBJobSummary } from '@/api';
import { showFailureToast, useLogEffect } from '@/components';
import { JOBS_BOARD_DETAILS_SCREEN, JOBS_BOARD_HELP_SCREEN, JOBS_BOARD_SCREEN } from '@/config';
import { useOnReturn } from '@/services/focus';
import { EVENT_TYPE } from '@/services/telemetry';
import { useCreditsUnderWay } from '../Details/useExpressInterest';
import { useFilters } from '../Filters/useFilters';
import { useTrade } from '../hooks/records';
import { filterParams, type JobFilters } from '../rules/filters';
import { useJobs } from './useJobs';
import { useViewedJobs } from './useViewedJobs';

const OWN_SCREENS = [JOBS_BOARD_SCREEN, JOBS_BOARD_DETAILS_SCREEN, JOBS_BOARD_HELP_SCREEN];

export const jobsParam = (jobs: JBJobSummary[]) =>
  jobs.map(({ id, interestedTradesCount }) => ({
    id,
    number_of_interested: interestedTradesCount,
  }));

/** Runs when the member goes to another tab or app. A job and the help page belong to the board. */
function useOnLeavingTheBoard(onLeave: () => void) {
  const navigation = useNavigation();
  const leave = useEffectEvent(onLeave);

  useEffect(
    () =>
      navigation.addListener('state', ({ data: { state } }) => {
        if (!OWN_SCREENS.includes(state.routes[state.index]!.name)) leave();
      }),
    [navigation],
  );
  useEffect(() => {
    const subscription = AppState.addEventListener('change', () => leave());
    return () => subscription.remove();
  }, []);
}

export type Board = ReturnType<typeof useBoard>;

/** All that the Opportunities screen and its two tabs know. */
export function useBoard() {
  const { trade, isLoading: isTradeLoading, error: tradeError } = useTrade();
  const { lists, loading, error, refresh } = useJobs();
  const jobs = lists?.jobs;
  const { viewedJobs, markJobAsViewed } = useViewedJobs(jobs);
  const { refreshVisibleJobs, applyFilters, ...filters } = useFilters(viewedJobs, jobs);
  useOnLeavingTheBoard(refreshVisibleJobs);
  // A board that was left open may be a day old.
  useOnReturn(from => from === 'app' && refresh(true));
  // Ends requests whose lead has arrived after the job's screen was closed.
  useCreditsUnderWay();

  // A failed read leaves the earlier list on the screen, so a toast tells of the failure.
  const isListOld = error && lists !== undefined;
  useEffect(() => {
    if (isListOld) showFailureToast();
  }, [isListOld]);

  const hasTradeFailed = !isTradeLoading && (Boolean(tradeError) || !trade);
  const { JOBS_BOARD_GENERIC_ERROR, JOBS_BOARD_VIEW } = EVENT_TYPE;
  useLogEffect(JOBS_BOARD_GENERIC_ERROR, error && { detail: 'jobs-board-load-error' }, [error]);
  useLogEffect(
    JOBS_BOARD_GENERIC_ERROR,
    hasTradeFailed && { detail: 'jobs-board-load-trade-error' },
    [hasTradeFailed, tradeError],
  );
  useLogEffect(
    JOBS_BOARD_VIEW,
    !loading &&
      !isTradeLoading &&
      !!jobs &&
      !!trade && {
        jobs: jobsParam(filters.filteredJobs),
        ...filterParams(filters.appliedFilters),
        number_of_leads: trade.leadsRemaining,
        number_of_results: filters.filteredJobs.length,
      },
    [loading, jobs, isTradeLoading, trade],
  );

  return {
    ...filters,
    trade,
    lists,
    viewedJobs,
    markJobAsViewed,
    jobsLoading: loading,
    hasFailed: (error && !lists) || hasTradeFailed,
    pull() {
      refreshVisibleJobs();
      refresh();
    },
    applyFilters(chosen: JobFilters) {
      applyFilters(chosen);
      refresh(true);
    },
  };
}
