import { Typography } from '@bwk/kit';
import { createTessalStyles, createTestIds } from '@bwk/style';
import { useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import {
  ErrorScreen,
  JobsNavigationLabel,
  Separator,
  Spinner,
  TopTabNavigation,
  TopTabsScreen,
} from '@/components';
import {
  REVIEWS_OVERVIEW,
  REVIEWS_REQUEST,
  REVIEWS_REVIEWERS,
  REVIEWS_SCREEN,
  SOMETHING_WENT_WRONG,
  TRY_AGAIN,
} from '@/config';
import { useNavigationLinks, useSettled } from '@/navigation';
import { OverviewLayout } from './Overview/OverviewLayout';
import { RequestReview } from './Request/RequestReview';
import { ReviewersList } from './Reviewers/ReviewersList';
import { useReviews } from './useReviews';

const REVIEWS_HEADER_COPY = 'Reviews';
const NO_REVIEWS_COPY =
  "You haven't received any reviews yet. Invite your customers to review you.";

export function Reviews() {
  // Chat users come here from the More menu, under the stack's header and without the tab bar.
  const isTab = useNavigationLinks().mainRoutes.some(({ name }) => name === REVIEWS_SCREEN);
  const { width } = useWindowDimensions();
  const { top, bottom, left, right } = useSafeAreaInsets();
  const { reviewsData, reviewsDataLoading, reviewsDataError, loadMoreReviews } = useReviews();

  const isEmpty = reviewsData && reviewsData.length === 0;
  // The first review doesn't replace the page while a request is being written there, nor does the
  // end of the last one while it is being answered.
  const settled = useSettled(isEmpty ?? 'loading');
  const showsNoReviews = settled === 'loading' ? isEmpty : settled;
  const insets = {
    ...(isTab ? { paddingTop: top } : { paddingBottom: bottom }),
    paddingLeft: left,
    paddingRight: right,
  };

  return (
    <View style={[styles.screen, insets]} testID={Reviews.testIds.ROOT}>
      {isTab && (
        <Typography use="header" style={styles.header}>
          {REVIEWS_HEADER_COPY}
        </Typography>
      )}
      {reviewsDataLoading && (
        <View style={[styles.loading, !reviewsData && styles.screen]}>
          <Spinner />
        </View>
      )}
      {!reviewsData && !reviewsDataLoading && reviewsDataError && (
        <ErrorScreen title={SOMETHING_WENT_WRONG} message={TRY_AGAIN} />
      )}
      {showsNoReviews && (
        <>
          <Separator />
          <Typography use="bodyRegular" style={styles.noReviews}>
            {NO_REVIEWS_COPY}
          </Typography>
          <Separator />
          <RequestReview />
        </>
      )}
      {reviewsData && !showsNoReviews && (
        <TopTabNavigation
          initialRouteName={REVIEWS_OVERVIEW}
          initialLayout={{ width }}
          screenOptions={({ route: { name } }) => ({
            lazy: true,
            sceneStyle: styles.scene,
            tabBarStyle: styles.tabBar,
            tabBarItemStyle: styles.tab,
            tabBarIndicatorStyle: styles.indicator,
            // For the browser's tab.
            title: REVIEWS_SCREEN,
            tabBarAccessibilityLabel: name,
            tabBarButtonTestID: `${Reviews.testIds.TOP_TABS}-${name}`,
            tabBarLabel: ({ focused }) => (
              <JobsNavigationLabel focused={focused} primaryLabel={name} />
            ),
          })}
        >
          <TopTabsScreen name={REVIEWS_OVERVIEW}>
            {({ navigation }) => (
              <OverviewLayout
                reviews={reviewsData}
                isLoading={reviewsDataLoading}
                onRequestReviewPress={() => navigation.navigate(REVIEWS_REQUEST)}
                onReviewsListEndReached={loadMoreReviews}
              />
            )}
          </TopTabsScreen>
          <TopTabsScreen name={REVIEWS_REQUEST} component={RequestReview} />
          <TopTabsScreen name={REVIEWS_REVIEWERS} component={ReviewersList} />
        </TopTabNavigation>
      )}
    </View>
  );
}

Reviews.testIds = createTestIds('reviews-screen', { TOP_TABS: 'top-tabs' });

const styles = createTessalStyles(({ palette: { tessal }, spacing }) => ({
  screen: { flex: 1, backgroundColor: tessal.tokenColorPrimaryWhite },
  header: { marginHorizontal: spacing(3), marginTop: spacing(2), marginBottom: spacing(1) },
  loading: { alignItems: 'center', justifyContent: 'center' },
  noReviews: { marginHorizontal: spacing(3), marginVertical: spacing(2) },
  scene: { backgroundColor: tessal.tokenColorLightBlue },
  tabBar: { backgroundColor: tessal.tokenColorPrimaryWhite },
  tab: { paddingHorizontal: 0 },
  indicator: { backgroundColor: tessal.tokenColorPrimaryBlue },
}));
