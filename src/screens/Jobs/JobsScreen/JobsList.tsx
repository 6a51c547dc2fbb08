import { Typography } from '@bwk/kit';
import { createTessalStyles, createTestIds } from '@bwk/style';
import { useNavigation } from '@react-navigation/native';
import { FlashList } from '@shopify/flash-list';
import { useCallback } from 'react';
import { View } from 'react-native';
import { ErrorScreen, Loader, PageFooter } from '@/components';
import { JOB_DETAILS_SCREEN, JOBS_ERROR_MESSAGE, NO_JOBS_TO_SHOW } from '@/config';
import type { Lead } from '@/schemas';
import { ProgressPrompt } from '../ProgressPrompt/ProgressPrompt';
import type { JobListFilter } from '../rules/jobListFilters';
import { InAppMessagingInfoBox } from './InAppMessagingInfoBox';
import { JobCard } from './JobCard';
import { useJobs } from './useJobs';
import { useListPosition } from './useListPosition';
import { useLogOpenedJobs } from './useLogOpenedJobs';
import { usePreloadStreamChannels } from './usePreloadStreamChannels';

export function JobsList({ jobListFilter }: { jobListFilter: JobListFilter }) {
  const navigation = useNavigation();
  const { rows: jobs, isLoading, hasFailed, nextPage, loadMore } = useJobs(jobListFilter);
  const listPosition = useListPosition();
  useLogOpenedJobs(jobListFilter, jobs);
  usePreloadStreamChannels(jobs);

  // One function for all cards: a new one would draw every card again.
  const openJob = useCallback(
    ({ jobId }: Lead) => navigation.navigate(JOB_DETAILS_SCREEN, { id: jobId }),
    [navigation],
  );

  if (isLoading) return <Loader />;
  if (hasFailed) {
    return <ErrorScreen title={JOBS_ERROR_MESSAGE} testID={JobsList.testIds.ERROR_SCREEN} />;
  }
  if (!jobs?.length) return <NoJobs />;

  const isAllJobs = jobListFilter === 'NEW_OR_INTERESTED';
  return (
    <>
      <FlashList
        {...listPosition}
        data={jobs}
        keyExtractor={({ jobId }) => jobId}
        renderItem={({ item }) => <JobCard job={item} onPress={openJob} />}
        onEndReached={nextPage === 'failed' ? undefined : loadMore}
        onEndReachedThreshold={0.2}
        ListHeaderComponent={isAllJobs ? <InAppMessagingInfoBox /> : null}
        ListFooterComponent={<PageFooter nextPage={nextPage} onRetry={loadMore} />}
        style={styles.list}
        contentContainerStyle={styles.content}
        testID={JobsList.testIds.ROOT}
      />
      {isAllJobs && <ProgressPrompt jobs={jobs} isLoading={nextPage === 'loading'} />}
    </>
  );
}

JobsList.testIds = createTestIds('jobs-list', { ERROR_SCREEN: 'error-screen' });

const NoJobs = () => (
  <View style={styles.list}>
    <View style={styles.noJobs}>
      <Typography use="bodyBold" isMuted isCentred>
        {NO_JOBS_TO_SHOW}
      </Typography>
    </View>
  </View>
);

const styles = createTessalStyles(({ palette: { tessal }, spacing }) => ({
  list: { flex: 1, backgroundColor: tessal.tokenColorLightBlue },
  content: { width: '100%', maxWidth: 800, alignSelf: 'center', paddingVertical: spacing(1) },
  noJobs: {
    margin: spacing(3),
    padding: spacing(3),
    borderWidth: 1,
    borderStyle: 'dashed',
    borderRadius: spacing(0.5),
    borderColor: tessal.tokenColorBlueGrey,
  },
}));
