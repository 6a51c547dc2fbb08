import { useEffect, useRef } from 'react';
import { enableFreeze } from 'react-native-screens';
import { useLogEffect } from '@/components';
import type { Lead } from '@/schemas';
import { captureException, EVENT_TYPE } from '@/services/telemetry';
import { useLeadUpdates } from '../hooks/useLeadUpdates';

/** What happens by itself while a member looks at a job. */
export function useJobVisit(job: Lead) {
  const { jobId, status, viewed } = job;
  const { markJobViewed } = useLeadUpdates();

  useLogEffect(EVENT_TYPE.JOBS_OPEN_JOB, { job_id: jobId, status }, [job]);

  // After a refused write the job is unviewed again: marking it anew each time would never end.
  const hasMarkFailed = useRef(false);
  useEffect(() => {
    if (viewed || hasMarkFailed.current) return;
    markJobViewed(jobId).catch(error => {
      hasMarkFailed.current = true;
      captureException(error);
    });
  }, [jobId, viewed, markJobViewed]);

  // The jobs list behind this screen shows at once what the member changes here.
  useEffect(() => {
    enableFreeze(false);
    return () => enableFreeze(true);
  }, []);
}
