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
  const list = useReviews();

  const { rows, isLoading, hasFailed } = list;
  const latest = isLoading ? 'loading' : hasFailed ? 'failed' : rows?.length ? 'some' : 'none';
  // The first review doesn't replace a form that is being filled in, nor does the removal of the last
  // review close a reply to it.
  const settled = useSettled(latest);
  const shown = settled === 'some' || settled === 'none' ? settled : latest;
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
      {shown === 'loading' && (
        <View style={[styles.screen, styles.loading]}>
          <Spinner />
        </View>
      )}
      {shown === 'failed' && <ErrorScreen title={SOMETHING_WENT_WRONG} message={TRY_AGAIN} />}
      {shown === 'none' && (
        <>
          <Separator />
          <Typography use="bodyRegular" style={styles.noReviews}>
            {NO_REVIEWS_COPY}
          </Typography>
          <Separator />
          <RequestReview />
        </>
      )}
      {shown === 'some' && (
        <TopTabNavigation
          initialRouteName={REVIEWS_OVERVIEW}
          initialLayout={{ width }}
          screenOptions={({ route: { name } }) => ({
            lazy: true,
            sceneStyle: styles.scene,
            tabBarStyle: styles.tabBar,
            tabBarItemStyle: styles.tab,
            tabBarIndicatorStyle: styles.indicator,
            // The title of the browser's tab.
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
                {...list}
                onRequestReviewPress={() => navigation.navigate(REVIEWS_REQUEST)}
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
