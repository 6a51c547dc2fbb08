import { useState } from 'react';
import type { JBJobSummary } from '@/api';
import {
  countFilters,
  filterJobs,
  type JobFilters,
  learnChoices,
  NO_FILTERS,
  summaryOf,
  type ViewedJobs,
} from '../rules/filters';

interface Shown {
  /** The server's list from which `visibleJobs` was made. */
  jobs?: JBJobSummary[];
  filters: JobFilters;
  visibleJobs: JBJobSummary[];
  /**
   * Set by `refreshVisibleJobs`: the next list may bring new rows. The filter "Unread" goes by
   * these viewed jobs, so that a job which was opened since then stays.
   */
  viewedAtRebuild?: ViewedJobs;
}

function withNewList(shown: Shown, jobs: JBJobSummary[]): Shown {
  const filters = learnChoices(shown.filters, jobs);
  const shownIds = new Set(shown.visibleJobs.map(({ id }) => id));
  const visibleJobs = shown.viewedAtRebuild
    ? filterJobs(jobs, filters, shown.viewedAtRebuild)
    : jobs.filter(({ id }) => shownIds.has(id));
  return { jobs, filters, visibleJobs };
}

/**
 * The filters and the jobs that pass them. No row moves down while the member works through the
 * list: a job that is gone leaves at once, but a new one waits for `refreshVisibleJobs`.
 */
export function useFilters(viewedJobs: ViewedJobs, jobs: JBJobSummary[] | undefined) {
  const [shown, setShown] = useState<Shown>({
    filters: NO_FILTERS,
    visibleJobs: [],
    viewedAtRebuild: viewedJobs,
  });
  if (jobs && jobs !== shown.jobs) setShown(withNewList(shown, jobs));
  const { filters, visibleJobs } = shown;

  return {
    appliedFilters: filters,
    appliedFiltersCount: countFilters(filters),
    filteredJobs: filterJobs(jobs ?? [], filters, viewedJobs),
    visibleJobs,
    summary: summaryOf(jobs?.length ?? 0, visibleJobs.length, filters),
    refreshVisibleJobs: () => setShown(before => ({ ...before, viewedAtRebuild: viewedJobs })),
    applyFilters: (chosen: JobFilters) =>
      setShown({
        jobs,
        filters: chosen,
        visibleJobs: filterJobs(jobs ?? [], chosen, viewedJobs),
        viewedAtRebuild: viewedJobs,
      }),
  };
}
