import { createTessalStyles, createTestIds, useDesktopMediaQuery } from '@bwk/style';
import { useScrollToTop } from '@react-navigation/native';
import { useRef } from 'react';
import { FlatList } from 'react-native';
import { Spinner } from '@/components';
import type { Review } from '@/schemas';
import { ReviewMenu } from '../Report/ReviewMenu';
import { useReviewsListItemMenu } from '../Report/useReviewsListItemMenu';
import { ReviewItem } from '../ReviewItem/ReviewItem';
import { OverallRating } from './OverallRating';
import { RequestReviewSection } from './RequestReviewSection';

enum ReviewItemType {
  RequestReview = 'REQUEST_REVIEW',
  Review = 'REVIEW',
}

type ReviewListItem =
  { type: ReviewItemType.RequestReview } | { type: ReviewItemType.Review; review: Review };

const buildReviewListData = (reviews: Review[]): ReviewListItem[] => [
  { type: ReviewItemType.RequestReview },
  ...reviews.map(review => ({ type: ReviewItemType.Review, review })),
];

const keyOf = (item: ReviewListItem) =>
  item.type === ReviewItemType.Review ? item.review.id : item.type;

/** The request section: the list's header counts as position 0. */
const STICKY = [1];

interface ReviewsListProps {
  reviews: Review[];
  isLoading: boolean;
  onRequestReviewPress: () => void;
  onReviewsListEndReached: () => void;
}

export function ReviewsList({
  reviews,
  isLoading,
  onRequestReviewPress,
  onReviewsListEndReached,
}: ReviewsListProps) {
  const isWide = useDesktopMediaQuery();
  const list = useRef<FlatList<ReviewListItem>>(null);
  useScrollToTop(list);
  const { handleMenuPress, ...menu } = useReviewsListItemMenu();

  function renderItem({ item }: { item: ReviewListItem }) {
    if (item.type === ReviewItemType.Review) {
      return <ReviewItem review={item.review} onMenuPress={handleMenuPress} />;
    }
    return isWide ? null : <RequestReviewSection onPress={onRequestReviewPress} />;
  }

  // Not a recycling list: each card keeps what the member has unfolded.
  return (
    <>
      <FlatList
        ref={list}
        data={buildReviewListData(reviews)}
        keyExtractor={keyOf}
        renderItem={renderItem}
        ListHeaderComponent={
          isWide ? null : <OverallRating onRequestReviewPress={onRequestReviewPress} />
        }
        ListFooterComponent={isLoading ? <Spinner style={styles.spinner} /> : null}
        stickyHeaderIndices={isWide ? undefined : STICKY}
        // Android's clipping and a sticky row don't go together.
        removeClippedSubviews={false}
        onEndReached={onReviewsListEndReached}
        onEndReachedThreshold={0.2}
        style={styles.list}
        contentContainerStyle={isWide ? styles.wideContent : styles.content}
        testID={testIds.ROOT}
      />
      <ReviewMenu {...menu} />
    </>
  );
}

const testIds = createTestIds('reviews-list', {});

const styles = createTessalStyles(({ spacing }) => ({
  list: { flex: 1 },
  content: { paddingBottom: spacing(1) },
  wideContent: { maxWidth: 800, padding: spacing(3) },
  spinner: { alignSelf: 'center', marginVertical: spacing(2) },
}));
