import { useEffect } from 'react';
import { enableFreeze } from 'react-native-screens';
import type { Lead } from '@/schemas';
import { captureException, EVENT_TYPE } from '@/services/telemetry';
import { useLeadUpdates } from '../hooks/useLeadUpdates';
import { useLogEffect } from '../hooks/useLogEffect';

/** What happens by itself while a member looks at a job. */
export function useJobVisit(job: Lead) {
  const { jobId, status, viewed } = job;
  const { markJobViewed } = useLeadUpdates();

  useLogEffect(EVENT_TYPE.JOBS_OPEN_JOB, { job_id: jobId, status }, [job]);

  useEffect(() => {
    if (!viewed) markJobViewed(jobId).catch(captureException);
  }, [jobId, viewed, markJobViewed]);

  // The jobs list behind this screen keeps up with what the member changes here.
  useEffect(() => {
    enableFreeze(false);
    return () => enableFreeze(true);
  }, []);
}
