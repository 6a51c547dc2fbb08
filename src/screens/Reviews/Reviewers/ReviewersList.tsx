import { Typography } from '@bwk/kit';
import { Pressable } from '@bwk/kit/Pressable';
import { createTessalStyles, createTestIds, useDesktopMediaQuery } from '@bwk/style';
import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { FlatList, View } from 'react-native';
import { ErrorScreen, PageFooter, Separator } from '@/components';
import { REVIEWER_DETAILS_SCREEN, SOMETHING_WENT_WRONG, TRY_AGAIN } from '@/config';
import { formatReviewDate, formatReviewerName, type Reviewer } from '../rules/reviewers';
import { useReviewers } from './useReviewers';

const REVIEWERS_LIST_HEADER = {
  TITLE: 'Your reviewers',
  DESCRIPTION: 'Here is a list of all the homeowners who have left you a review on Brindlewick',
};

const testIds = createTestIds('reviewers-list', {});

export function ReviewersList() {
  // Starting over reads the list again.
  const [attempt, setAttempt] = useState(0);
  return <List key={attempt} onRefresh={() => setAttempt(attempt + 1)} />;
}

function List({ onRefresh }: { onRefresh: () => void }) {
  const isWide = useDesktopMediaQuery();
  const { rows = [], isLoading, hasFailed, nextPage, loadMore } = useReviewers();

  return (
    <View style={styles.tab}>
      {isWide && (
        <View style={styles.header}>
          <Typography use="subHeader">{REVIEWERS_LIST_HEADER.TITLE}</Typography>
          <Typography use="bodySmall">{REVIEWERS_LIST_HEADER.DESCRIPTION}</Typography>
        </View>
      )}
      <FlatList
        data={rows}
        keyExtractor={({ reviewId }) => reviewId}
        renderItem={({ item }) => <ReviewerItem reviewer={item} />}
        ItemSeparatorComponent={Separator}
        ListFooterComponent={
          <PageFooter nextPage={isLoading ? 'loading' : nextPage} onRetry={loadMore} />
        }
        ListEmptyComponent={
          hasFailed ? (
            <ErrorScreen
              title={SOMETHING_WENT_WRONG}
              message={TRY_AGAIN}
              handleRefresh={onRefresh}
            />
          ) : null
        }
        onEndReached={nextPage === 'failed' ? undefined : loadMore}
        onEndReachedThreshold={0.2}
        style={styles.list}
        contentContainerStyle={
          rows.length > 0 ? [styles.rows, isWide && styles.wideRows] : styles.noRows
        }
        testID={testIds.ROOT}
      />
    </View>
  );
}

function ReviewerItem({ reviewer }: { reviewer: Reviewer }) {
  const navigation = useNavigation();
  const { reviewId, firstName, lastName, postcode, dateLastReviewCreated } = reviewer;

  return (
    <Pressable
      role="button"
      onPress={() => navigation.navigate(REVIEWER_DETAILS_SCREEN, { reviewId })}
      style={styles.row}
      testID={`reviewer-item-${reviewId}`}
    >
      <Typography use="textLinkSmallBold">{formatReviewerName(firstName, lastName)}</Typography>
      <View style={styles.details}>
        <Typography use="labelRegular" style={styles.detail}>
          {postcode}
        </Typography>
        <Typography use="labelRegular" style={styles.detail}>
          {formatReviewDate(dateLastReviewCreated)}
        </Typography>
      </View>
    </Pressable>
  );
}

const styles = createTessalStyles(({ palette: { tessal }, spacing }) => ({
  tab: { flex: 1, flexDirection: 'row' },
  header: { width: 255, gap: spacing(1), marginLeft: spacing(3), marginTop: spacing(3) },
  list: { flex: 1 },
  noRows: { flexGrow: 1 },
  rows: {
    borderWidth: 1,
    borderColor: tessal.tokenColorLighterGrey,
    backgroundColor: tessal.tokenColorPrimaryWhite,
  },
  wideRows: { maxWidth: 600, margin: spacing(3), borderRadius: spacing(1.5) },
  row: { paddingHorizontal: spacing(3), paddingVertical: spacing(1.5) },
  details: { flexDirection: 'row', justifyContent: 'space-between', gap: spacing(2) },
  detail: { flexShrink: 1, color: tessal.tokenColorBlueGrey },
}));
