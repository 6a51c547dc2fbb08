/*
 * Draws the jobs board: a title row, a banner in some cases, and two top tabs, one for live jobs
 * and one for those awaiting a response. The state is made once by useBoard, and the same board
 * object goes down to both tabs, so they share the filters, the viewed ids and the loading state.
 * A failed board gives an error screen, and one whose lists or trade are not there yet gives a
 * loader.
 */
import { Typography } from '@bwk/kit';
import { Pressable } from '@bwk/kit/Pressable';
import { createTessalStyles, palette } from '@bwk/style';
import { useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { ErrorScreen, Loader, pluralise, TopTabNavigation, TopTabsScreen } from '@/components';
import { ERROR_MESSAGE_SESSION, IS_ANDROID, JOBS_BOARD_SCREEN } from '@/config';
import { useFeatureFlagWithBetaTesters } from '@/state';
import { CarpenterTrialEndsBanner } from '../Credits/CarpenterTrialEndsBanner';
import { useExtraLeadsInfo } from '../Credits/ExtraLeadsInfoModal';
import { useLearnMore } from '../hooks/useLearnMore';
import { IconButton } from '../parts/IconButton';
import { withJobsBoard } from '../parts/withJobsBoard';
import { JOBS_BOARD } from '../texts';
import { AwaitingResponse, LiveJobsList } from './jobLists';
import { AWAITING_RESPONSE_TAB, NEW_TAB } from './tabNames';
import { TEST_IDS } from './testIds';
import { useBoard } from './useBoard';

/** Extra work: the jobs that homeowners have posted for several quotes. */
function JobsBoardBase() {
  // Call this once for the whole screen. The hook adds listeners and logs the view, so a second
  // call inside a tab would do both twice.
  const board = useBoard();
  const { trade, lists } = board;
  const learnMore = useLearnMore();
  // The trade may still be undefined here. The hook accepts that and yields no dialog until there
  // is one.
  const [showLeadsInfo, leadsInfoModal] = useExtraLeadsInfo(trade, 'opportunities_screen');
  const isTrialEnding = useFeatureFlagWithBetaTesters({
    featureFlagName: 'enable_opportunities_carpenter_trial_end_for_all_opp_user',
    betaTesterPoolName: 'opportunities_carpenter_trial_end_companies',
  });
  // Serves as the tab navigator's initialLayout, so that its first frame has a width before
  // anything is measured.
  const { width } = useWindowDimensions();
  const { top, left, right } = useSafeAreaInsets();

  // Must come before the loader: a failed first read also leaves the lists undefined, and the
  // member would see a loader instead of the error. A failed refresh over earlier lists does not
  // count as failed here, so the board stays up.
  if (board.hasFailed) {
    return (
      <ErrorScreen
        title={ERROR_MESSAGE_SESSION}
        style={styles.screen}
        testID={TEST_IDS.ERROR_SCREEN}
      />
    );
  }
  // Every hook stands above these early returns, which keeps their order the same in each render.
  // Below this line both values are known, and the header and tabs rely on that.
  if (!lists || !trade) return <Loader />;

  return (
    <View
      style={[styles.screen, { paddingTop: top, paddingLeft: left, paddingRight: right }]}
      testID={TEST_IDS.ROOT}
    >
      <View style={styles.header} testID={TEST_IDS.HEADER}>
        <View style={styles.title}>
          <Typography use="header" numberOfLines={1} style={styles.titleText}>
            {JOBS_BOARD.TITLE}
          </Typography>
          <IconButton
            name="question"
            color={palette.tessal.tokenColorSystemLinkBlue}
            label="Opportunities help"
            onPress={() => learnMore('jb_page')}
            testID={TEST_IDS.HELP_ICON}
          />
        </View>
        {!trade.canViewPrices && (
          <LeadsRemainingHeader leadsRemaining={trade.leadsRemaining} onPress={showLeadsInfo} />
        )}
      </View>
      {isTrialEnding && <CarpenterTrialEndsBanner />}
      <TopTabNavigation
        initialRouteName={NEW_TAB}
        initialLayout={{ width }}
        screenOptions={{ tabBarStyle: styles.tabBar, tabBarIndicatorStyle: styles.indicator }}
      >
        <TopTabsScreen name={NEW_TAB} options={tabOptions('New', TEST_IDS.NEW_TAB)}>
          {() => <LiveJobsList board={board} jobs={lists.jobs} />}
        </TopTabsScreen>
        <TopTabsScreen
          name={AWAITING_RESPONSE_TAB}
          options={tabOptions('Awaiting Response', TEST_IDS.AWAITING_RESPONSE_TAB)}
        >
          {() => (
            <AwaitingResponse
              board={board}
              jobs={lists.jobsAwaitingResponse}
              statuses={lists.awaitingJobsStatuses}
            />
          )}
        </TopTabsScreen>
      </TopTabNavigation>
      {leadsInfoModal}
    </View>
  );
}

/**
 * Wrapped once, at module level, so the component type stays the same between renders and the
 * screen keeps its state.
 */
export const JobsBoard = withJobsBoard(JobsBoardBase);

/**
 * The title is the same for both tabs, so what tells them apart must be set separately: the drawn
 * label and the accessibility label both come from the label argument.
 */
const tabOptions = (label: string, tabBarButtonTestID: string) => ({
  // The name of the browser's tab.
  title: JOBS_BOARD_SCREEN,
  tabBarAccessibilityLabel: label,
  tabBarButtonTestID,
  // Font scaling is off because the style gives the label a fixed line height, in which enlarged
  // text would be cut.
  tabBarLabel: ({ focused }: { focused: boolean }) => (
    <Typography
      use={IS_ANDROID ? 'bodySMSemiBold' : 'bodySemiBold'}
      allowFontScaling={false}
      isBranded={focused}
      style={styles.tabLabel}
    >
      {label}
    </Typography>
  ),
});

/**
 * The press handler is the show function of useExtraLeadsInfo, which logs the click and opens the
 * dialog.
 */
interface LeadsRemainingHeaderProps {
  leadsRemaining: number;
  onPress: () => void;
}

/**
 * The number has its own Typography so that it can be bolder than the noun, and it carries the
 * space between them: 3 leads give '3 ' followed by the plural. The pressed style comes after the
 * hovered one, so its background wins when both apply.
 */
const LeadsRemainingHeader = ({ leadsRemaining, onPress }: LeadsRemainingHeaderProps) => (
  <Pressable
    role="button"
    onPress={onPress}
    style={({ pressed, hovered }) => [
      styles.leads,
      hovered && styles.leadsHovered,
      pressed && styles.leadsPressed,
    ]}
    testID={TEST_IDS.LEADS_INFO_BUTTON}
  >
    <Typography use="bodySMSemiBold">
      <Typography use="bodyBold">{`${leadsRemaining} `}</Typography>
      {pluralise(leadsRemaining, 'lead')}
    </Typography>
  </Pressable>
);

/**
 * The title takes the free width and its text may shrink, so on a narrow screen a long title is
 * cut to its one line before it pushes the help icon or the leads button out of the header.
 */
const styles = createTessalStyles(({ palette: { tessal }, spacing }) => ({
  screen: { flex: 1, backgroundColor: tessal.tokenColorPrimaryWhite },
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    marginLeft: spacing(3),
    marginRight: spacing(1.5),
    marginTop: spacing(1.5),
    marginBottom: spacing(1),
  },
  title: { flex: 1, flexDirection: 'row', alignItems: 'center' },
  titleText: { flexShrink: 1 },
  leads: {
    justifyContent: 'center',
    height: 40,
    marginRight: 6,
    paddingHorizontal: spacing(1.5),
    borderWidth: 1,
    borderRadius: spacing(0.5),
    borderColor: tessal.tokenColorLightGrey,
  },
  leadsHovered: { backgroundColor: tessal.tokenColorLightBlue },
  leadsPressed: { backgroundColor: 'rgba(0, 102, 255, 0.08)' },
  tabBar: { backgroundColor: tessal.tokenColorPrimaryWhite },
  tabLabel: { lineHeight: spacing(3), color: tessal.tokenColorBlack },
  indicator: { height: 2, backgroundColor: tessal.tokenColorPrimaryBlue },
}));
