import { useMemo } from 'react';
import type { Lead } from '@/schemas';
import { useFeatureFlag } from '@/state';
import { findJobToPrompt } from './findJobToPrompt';

/** The job to ask about. It is chosen anew when the list changes, not as time goes by. */
export function useGetLatestAcceptedJob(jobsData: Lead[] | undefined, jobsDataLoading: boolean) {
  const isEnabled = useFeatureFlag('enable_progress_update_modal');

  return useMemo(
    () => (isEnabled && jobsData && !jobsDataLoading ? findJobToPrompt(jobsData) : undefined),
    [isEnabled, jobsData, jobsDataLoading],
  );
}
