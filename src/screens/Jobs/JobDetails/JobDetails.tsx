import { useNavigation, useRoute } from '@react-navigation/native';
import { useLayoutEffect } from 'react';
import { Loader, PageNotFound } from '@/components';
import { JOBS_SCREEN, type ScreenRoute } from '@/config';
import { useJobDetails } from '../hooks/useJobDetails';
import { JobDetailsContent } from './JobDetailsContent';

/** One job request: the member answers it here and works on it until it is done. */
export function JobDetails() {
  const navigation = useNavigation();
  const { id } = useRoute<ScreenRoute<'Job Details'>>().params;
  const { jobData, jobDataLoading } = useJobDetails(id);

  const homeowner = jobData?.consumerName;
  useLayoutEffect(() => navigation.setOptions({ title: homeowner }), [navigation, homeowner]);

  if (jobDataLoading) return <Loader />;
  if (!jobData) return <PageNotFound fallbackScreenToNavigate={JOBS_SCREEN} />;
  return <JobDetailsContent key={id} job={jobData} />;
}
