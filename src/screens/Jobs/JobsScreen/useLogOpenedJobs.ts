import { useEffect } from 'react';
import type { Lead } from '@/schemas';
import { logEvent } from '@/services/telemetry';
import { type JobListFilter, mapJobListFilterToEvent } from '../rules/jobListFilters';

/** Logs which jobs a list shows, whenever they change. */
export function useLogOpenedJobs(jobListFilter: JobListFilter, jobs?: Lead[]) {
  useEffect(() => {
    const event = mapJobListFilterToEvent(jobListFilter);
    if (!event || !jobs) return;
    logEvent(event, {
      job_ids: jobs.map(({ jobId }) => jobId),
      jobs: jobs.map(({ jobId, status }) => ({ id: jobId, status })),
    });
  }, [jobListFilter, jobs]);
}
