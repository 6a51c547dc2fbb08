/*
 * Lays out the page of one job: the progress strip stays above the scrolling form, which holds the
 * banners, the request and the sections that depend on its state. Every section receives the same
 * job, so a change of status rearranges the page without any copy of it being updated here. The
 * bottom sheets report their height back, and that becomes room at the end of the form. JobDetails
 * keys this component by job id, so the state below starts afresh for another job.
 */
import { Typography } from '@bwk/kit';
import { TapShield } from '@bwk/kit/overlay';
import { createTessalStyles, createTestIds } from '@bwk/style';
import { useRef, useState } from 'react';
import { type ScrollView, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { FormPage } from '@/components';
import type { Lead } from '@/schemas';
import { useToday } from '@/services/clock';
import { isJobDeclined } from '../rules/leadStatus';
import { formatSingleJobRelativeDate } from '../rules/relativeDates';
import { JobDetailsMessageConsumerSection } from './Contact/JobDetailsMessageConsumerSection';
import { JobDetailsDeclineConfirmation } from './DeclineSurvey/JobDetailsDeclineConfirmation';
import { JobDetailsDeclineSurvey } from './DeclineSurvey/JobDetailsDeclineSurvey';
import { JobDetailsAcceptedStatus } from './JobDetailsAcceptedStatus';
import { JobDetailsCard } from './JobDetailsCard';
import { JobDetailsNotes } from './JobDetailsNotes';
import { JobDetailsStatusDropdownSection } from './Progress/JobDetailsStatusDropdownSection';
import { HomeOwnerStatusDetails } from './Status/HomeOwnerStatusDetails';
import { JobDetailsClosedStatus } from './Status/JobDetailsClosedStatus';
import { JobDetailsJobCompletedBanner } from './Status/JobDetailsJobCompletedBanner';
import { JobDetailsNoMoreQuotesBanner } from './Status/JobDetailsNoMoreQuotesBanner';
import { JobDetailsStatusUpdates } from './Status/JobDetailsStatusUpdates';
import { JobDetailsBottomSheets } from './StatusSheets/JobDetailsBottomSheets';
import { useJobVisit } from './useJobVisit';

/** Each section decides by the job whether it shows. */
export function JobDetailsContent({ job }: { job: Lead }) {
  useJobVisit(job);
  const now = useToday();
  const safeArea = useSafeAreaInsets();
  const [sheetHeight, setSheetHeight] = useState(0);
  // The larger of the two is used, not their sum. With a safe area of 34, a sheet of 120 gives
  // 120, and no sheet gives 34, so the last section can be scrolled clear of either.
  const bottom = Math.max(sheetHeight, safeArea.bottom);

  // What follows a decline stands below the request, often out of sight.
  const scrollView = useRef<ScrollView>(null);
  // There is no setter, so this keeps the status of the first render while the job itself moves
  // on.
  const [statusAtOpening] = useState(job.status);
  // True when the decline happened during this visit. The form then scrolls to its end whenever
  // its content changes size, which brings the survey into view as it appears. A job that was
  // already declined at opening gives false and is shown from the top.
  const wasJustDeclined = isJobDeclined(job.status) && !isJobDeclined(statusAtOpening);

  return (
    <View style={styles.screen}>
      <JobDetailsStatusDropdownSection job={job} />
      <FormPage
        ref={scrollView}
        onContentSizeChange={() => wasJustDeclined && scrollView.current?.scrollToEnd()}
        contentContainerStyle={{ paddingBottom: bottom }}
        scrollIndicatorInsets={{ bottom }}
        keyboardDismissMode="interactive"
      >
        <JobDetailsNoMoreQuotesBanner job={job} />
        <JobDetailsJobCompletedBanner job={job} />
        <View style={styles.column} testID={JobDetailsContent.testIds.ROOT}>
          <Typography use="bodySmall" isMuted isCentred selectable style={styles.date}>
            {formatSingleJobRelativeDate(job.dateOffered, now)}
          </Typography>
          <JobDetailsCard job={job} />
          <JobDetailsMessageConsumerSection job={job} />
          <JobDetailsClosedStatus job={job} />
          <HomeOwnerStatusDetails job={job} />
          <JobDetailsAcceptedStatus job={job} />
          <JobDetailsNotes job={job} testID={JobDetailsContent.testIds.NOTES} />
          <JobDetailsDeclineSurvey job={job} />
          <JobDetailsDeclineConfirmation job={job} />
          <JobDetailsStatusUpdates job={job} />
          <JobDetailsBottomSheets job={job} onHeightChange={setSheetHeight} />
        </View>
      </FormPage>
      {/* Once a question is answered it goes, and other buttons move under the finger. */}
      <TapShield key={`${job.status} ${job.declineReason}`} />
    </View>
  );
}

JobDetailsContent.testIds = createTestIds('job-details-content', { NOTES: 'notes' });

/**
 * The column is centred and stops growing at 600, while the background of the screen fills the
 * whole width.
 */
const styles = createTessalStyles(({ palette, spacing }) => ({
  screen: { flex: 1, backgroundColor: palette.tessal.tokenColorLightBlue },
  column: { width: '100%', maxWidth: 600, alignSelf: 'center' },
  date: { marginVertical: spacing(2) },
}));
