import { createTessalStyles, createTestIds, useDesktopMediaQuery } from '@bwk/style';
import { useScrollToTop } from '@react-navigation/native';
import { useRef } from 'react';
import { FlatList } from 'react-native';
import { PageFooter } from '@/components';
import type { Review } from '@/schemas';
import type { PagedList } from '@/services/firestore';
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

const buildReviewListData = (reviews: Review[] = []): ReviewListItem[] => [
  { type: ReviewItemType.RequestReview },
  ...reviews.map(review => ({ type: ReviewItemType.Review, review })),
];

const keyOf = (item: ReviewListItem) =>
  item.type === ReviewItemType.Review ? item.review.id : item.type;

/** The request section sticks to the top. Position 0 is the list's header. */
const STICKY = [1];

interface ReviewsListProps extends Pick<PagedList<Review>, 'rows' | 'nextPage' | 'loadMore'> {
  onRequestReviewPress: () => void;
}

export function ReviewsList({ rows, nextPage, loadMore, onRequestReviewPress }: ReviewsListProps) {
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
        data={buildReviewListData(rows)}
        keyExtractor={keyOf}
        renderItem={renderItem}
        ListHeaderComponent={
          isWide ? null : <OverallRating onRequestReviewPress={onRequestReviewPress} />
        }
        ListFooterComponent={<PageFooter nextPage={nextPage} onRetry={loadMore} />}
        stickyHeaderIndices={isWide ? undefined : STICKY}
        // Android's clipping and a sticky row don't go together.
        removeClippedSubviews={false}
        onEndReached={nextPage === 'failed' ? undefined : loadMore}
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
}));
