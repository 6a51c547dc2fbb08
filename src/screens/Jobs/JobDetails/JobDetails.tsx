import { useNavigation, useRoute } from '@react-navigation/native';
import { useLayoutEffect } from 'react';
import { Loader, PageNotFound } from '@/components';
import { JOBS_SCREEN, type ScreenRoute } from '@/config';
import { sendHeldWrites } from '@/services/sessionEnd';
import { useJobDetails } from '../hooks/useJobDetails';
import { JobDetailsContent } from './JobDetailsContent';

/** One job request: the member answers it here and works on it until it is done. */
export function JobDetails() {
  const navigation = useNavigation();
  const { id } = useRoute<ScreenRoute<'Job Details'>>().params;
  const { jobData, jobDataLoading } = useJobDetails(id);

  // biome-ignore lint/correctness/useExhaustiveDependencies: a link can put another job into the open screen, without any "blur"; the former one's decline then stands
  useLayoutEffect(() => void sendHeldWrites(), [id]);

  const homeowner = jobData?.consumerName;
  useLayoutEffect(() => navigation.setOptions({ title: homeowner }), [navigation, homeowner]);

  if (jobDataLoading) return <Loader />;
  if (!jobData) return <PageNotFound fallbackScreenToNavigate={JOBS_SCREEN} />;
  return <JobDetailsContent key={id} job={jobData} />;
}
