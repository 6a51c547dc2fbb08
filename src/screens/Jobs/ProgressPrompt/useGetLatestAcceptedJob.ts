import { useMemo, useState } from 'react';
import type { Lead } from '@/schemas';
import { useFeatureFlag } from '@/state';
import { findJobToPrompt } from './findJobToPrompt';

/** The job to ask about. It is chosen anew when the list changes, not as time goes by. */
export function useGetLatestAcceptedJob(jobsData: Lead[] | undefined, jobsDataLoading: boolean) {
  const isEnabled = useFeatureFlag('enable_progress_update_modal');
  const found = useMemo(
    () => (isEnabled && jobsData ? findJobToPrompt(jobsData) : undefined),
    [isEnabled, jobsData],
  );

  // While a page loads no other job is chosen, but one that needs no question any more is dropped.
  const [job, setJob] = useState<Lead>();
  if (job !== found && !(jobsDataLoading && found)) setJob(found);
  return job;
}
