/*
 * Supplies the contents of the board's two tabs. Both go through JobList, which sets the row keys,
 * the column width and pull to refresh, while each tab adds its own cards, its box for an empty
 * list and a header or footer. The live tab also opens the filter dialog and records which jobs
 * have been opened. In both, pressing a card leads to the details screen with the job's id.
 */
import { TextLink, Typography } from '@bwk/kit';
import { createTessalStyles } from '@bwk/style';
import { useIsFocused, useNavigation } from '@react-navigation/native';
import { FlashList, type FlashListProps } from '@shopify/flash-list';
import { useState } from 'react';
import { View } from 'react-native';
import type { JBJobSummary } from '@/api';
import { PullToRefresh, useLogEffect } from '@/components';
import { JOBS_BOARD_DETAILS_SCREEN, NO_LEADS_TO_SHOW } from '@/config';
import { EVENT_TYPE, logEvent } from '@/services/telemetry';
import { FiltersModal } from '../Filters/FiltersModal';
import { DashedBox } from '../parts/DashedBox';
import { Paragraph } from '../parts/Paragraph';
import { filterParams } from '../rules/filters';
import { JOBS_BOARD } from '../texts';
import { JobCard } from './JobCard';
import { TEST_IDS } from './testIds';
import { type Board, jobsParam } from './useBoard';

/**
 * The two tabs use jobs differently. The awaiting tab shows them as its rows, whereas the live tab
 * hands them unfiltered to the filter dialog and takes its rows from board.visibleJobs.
 */
interface TabProps {
  board: Board;
  jobs: JBJobSummary[];
}

/** The jobs that are still to be had. */
export function LiveJobsList({ board, jobs }: TabProps) {
  const navigation = useNavigation();
  const [isFiltering, setIsFiltering] = useState(false);
  const { appliedFilters, appliedFiltersCount, markJobAsViewed, summary, viewedJobs } = board;

  // Marking comes before navigation, so the card is already read when the member comes back. An id
  // that is known as viewed is not stored again.
  function openJob(id: string) {
    markJobAsViewed(id);
    navigation.navigate(JOBS_BOARD_DETAILS_SCREEN, { id });
  }

  // Logged before the dialog opens, so the event holds the filters and the number of results that
  // the member started from. It counts filteredJobs, as the board's view event does, and not the
  // visible rows.
  function openFilters() {
    logEvent(EVENT_TYPE.JOBS_BOARD_FILTER_CLICKED, {
      ...filterParams(appliedFilters),
      number_of_results: board.filteredJobs.length,
    });
    setIsFiltering(true);
  }

  // Without a summary the whole header goes, and the filter link with it. Two applied filters give
  // 'Filter (2)', none gives plain 'Filter'.
  const header = summary ? (
    <View style={styles.header}>
      <Typography use="bodySMSemiBold" testID={TEST_IDS.LIST_HEADER}>
        {summary}
      </Typography>
      <TextLink
        variant="small"
        label={appliedFiltersCount > 0 ? `Filter (${appliedFiltersCount})` : 'Filter'}
        onPress={openFilters}
        style={styles.filter}
        labelStyle={styles.filterLabel}
        testID={TEST_IDS.FILTERS_TEXT_LINK}
      />
    </View>
  ) : null;

  // The dialog is mounted only while it is open, so each opening starts with fresh local state and
  // the filters applied at that moment.
  return (
    <>
      <JobList
        board={board}
        data={board.visibleJobs}
        renderItem={({ item }) => (
          <JobCard job={item} isJobUnread={!viewedJobs.has(item.id)} onPress={openJob} />
        )}
        ListHeaderComponent={header}
        ListEmptyComponent={<DashedBox text={NO_LEADS_TO_SHOW} use="bodyBold" />}
        testID={TEST_IDS.LIST}
      />
      {isFiltering && (
        <FiltersModal
          jobs={jobs}
          viewedJobs={viewedJobs}
          appliedFilters={appliedFilters}
          applyFilters={board.applyFilters}
          onClose={() => setIsFiltering(false)}
        />
      )}
    </>
  );
}

/** The jobs in which the member has expressed interest. */
export function AwaitingResponse({
  board,
  jobs,
  statuses,
}: TabProps & { statuses: ReadonlyMap<string, string> }) {
  const navigation = useNavigation();
  // A tab can be mounted without being in front, so the view event depends on focus: out of focus,
  // false is passed instead of parameters. Coming back to the tab or receiving a new list runs the
  // effect again.
  const isFocused = useIsFocused();
  useLogEffect(
    EVENT_TYPE.JOBS_BOARD_AWAITING_RESPONSE_TAB_VIEW,
    isFocused && { jobs: jobsParam(jobs) },
    [isFocused, jobs],
  );

  // Nothing is marked as viewed here, since the cards of this tab carry no unread mark.
  const openJob = (id: string) => navigation.navigate(JOBS_BOARD_DETAILS_SCREEN, { id });

  return (
    <JobList
      board={board}
      data={jobs}
      renderItem={({ item }) => (
        <JobCard job={item} leadStatus={statuses.get(item.id)} onPress={openJob} />
      )}
      contentContainerStyle={styles.awaiting}
      ListEmptyComponent={
        <DashedBox text={JOBS_BOARD.EMPTY_AWAITING_RESPONSE} use="bodySMSemiBold" />
      }
      ListFooterComponent={jobs.length > 0 ? AwaitingResponseFooter : null}
      testID={TEST_IDS.AWAITING_RESPONSE}
    />
  );
}

/**
 * Passed to the list only when there are jobs, so it does not appear under the box for an empty
 * list.
 */
const AwaitingResponseFooter = () => (
  <Paragraph
    runs={JOBS_BOARD.AWAITING_RESPONSE_FOOTER}
    use="bodySmall"
    bold="bodySMBold"
    isMuted
    isCentred
    style={styles.footer}
  />
);

/**
 * The tab's props are spread first, so whatever is set here wins over them. Only
 * contentContainerStyle is merged, with the tab's style last, which lets the awaiting tab add its
 * top padding to the shared column. Ids must be unique within a list, because they become the row
 * keys: 'J1' gives 'job-J1'.
 */
const JobList = ({ board, ...list }: { board: Board } & FlashListProps<JBJobSummary>) => (
  <View style={styles.list}>
    <FlashList
      {...list}
      contentContainerStyle={[styles.column, list.contentContainerStyle]}
      keyExtractor={({ id }) => `job-${id}`}
      // After a pull, new jobs must come into view instead of hiding above the first row.
      maintainVisibleContentPosition={{ disabled: true }}
      refreshControl={<PullToRefresh refreshing={board.jobsLoading} onRefresh={board.pull} />}
    />
  </View>
);

/**
 * The column fills a narrow screen and stops at 800 on a wide one, where alignSelf keeps it
 * centred.
 */
const styles = createTessalStyles(({ palette: { tessal }, spacing }) => ({
  list: { flex: 1, backgroundColor: tessal.tokenColorLightBlue },
  column: { width: '100%', maxWidth: 800, alignSelf: 'center' },
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingLeft: spacing(3),
  },
  filter: { paddingVertical: spacing(1.5), paddingHorizontal: spacing(3) },
  filterLabel: { fontSize: 14, lineHeight: spacing(3) },
  awaiting: { paddingTop: spacing(1) },
  footer: { marginHorizontal: spacing(3), marginVertical: spacing(2) },
}));
