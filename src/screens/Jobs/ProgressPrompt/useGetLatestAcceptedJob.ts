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

  // While a page loads no prompt opens, but an open one stays: a short list asks for a page at once.
  const [job, setJob] = useState<Lead>();
  if (!jobsDataLoading && job !== found) setJob(found);
  return job;
}
