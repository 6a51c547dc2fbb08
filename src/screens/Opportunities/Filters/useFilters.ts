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
  /** The list that the rest was worked out from. */
  jobs?: JBJobSummary[];
  filters: JobFilters;
  visibleJobs: JBJobSummary[];
  /** The next list is shown whole, as far as it passes the filters. */
  isRebuildDue: boolean;
}

function withNewList(shown: Shown, jobs: JBJobSummary[], viewedJobs: ViewedJobs): Shown {
  const filters = learnChoices(shown.filters, jobs);
  const shownIds = new Set(shown.visibleJobs.map(({ id }) => id));
  const visibleJobs = shown.isRebuildDue
    ? filterJobs(jobs, filters, viewedJobs)
    : jobs.filter(({ id }) => shownIds.has(id));
  return { jobs, filters, visibleJobs, isRebuildDue: false };
}

/**
 * The filters in force and the list that the member sees. Rows don't jump while the member works
 * through them: jobs leave at once, but enter only with the list after `refreshVisibleJobs`.
 */
export function useFilters(viewedJobs: ViewedJobs, jobs: JBJobSummary[] | undefined) {
  const [shown, setShown] = useState<Shown>({
    filters: NO_FILTERS,
    visibleJobs: [],
    isRebuildDue: true,
  });
  if (jobs && jobs !== shown.jobs) setShown(withNewList(shown, jobs, viewedJobs));
  const { filters, visibleJobs } = shown;

  return {
    appliedFilters: filters,
    appliedFiltersCount: countFilters(filters),
    filteredJobs: filterJobs(jobs ?? [], filters, viewedJobs),
    visibleJobs,
    summary: summaryOf(jobs?.length ?? 0, visibleJobs.length, filters),
    refreshVisibleJobs: () => setShown(before => ({ ...before, isRebuildDue: true })),
    applyFilters: (chosen: JobFilters) =>
      setShown({
        jobs,
        filters: chosen,
        visibleJobs: filterJobs(jobs ?? [], chosen, viewedJobs),
        isRebuildDue: true,
      }),
  };
}
