/*
 * Shows how much of this month's campaign budget is spent, with a progress bar, the days until the
 * reset and a button to the campaigns. A small hook fetches the campaigns and reduces them to
 * totals, and the component draws either those or, in the same band, a spinner or an error text.
 */
import { Button, ProgressBar, Typography } from '@bwk/kit';
import { createTessalStyles, createTestIds } from '@bwk/style';
import { useNavigation } from '@react-navigation/native';
import { View } from 'react-native';
import { amountFormatter, Spinner } from '@/components';
import { MY_CAMPAIGNS_SCREEN, SOMETHING_WENT_WRONG } from '@/config';
import { useHasScreen } from '@/navigation';
import { daysLeftOfThisMonth, useCampaigns } from '@/screens/Campaigns';
import { useToday } from '@/services/clock';
import { summariseBudgets } from './budgetSummary';

/**
 * The summary covers only the campaigns that useCampaigns returns for this number.
 */
const CAMPAIGNS_COUNTED = 100;
const testIds = createTestIds('invoices', { VIEW_DETAILS_BUTTON: 'view-details-button' });

function useBudgetSummary() {
  const { campaigns, isLoading, error } = useCampaigns(CAMPAIGNS_COUNTED);
  // One now serves both the totals and the days left, so the two refer to the same month.
  const now = useToday();
  const budgetResetDays = daysLeftOfThisMonth(now);
  return { ...summariseBudgets(campaigns, now), budgetResetDays, isLoading, error };
}

/** What the pay-per-lead campaigns have cost this month. */
export function CurrentSpendHeader() {
  const { totalBalance, progress, percentage, budgetResetDays, isLoading, error } =
    useBudgetSummary();
  const navigation = useNavigation();
  // Read before the early return below, since React needs the same hooks in the same order on
  // every render.
  const hasCampaignsScreen = useHasScreen(MY_CAMPAIGNS_SCREEN);

  // An error wins over loading. The summary is computed even then, from whatever campaigns are at
  // hand, so its numbers are held back.
  if (error || isLoading) {
    return (
      <View style={styles.band}>
        {error ? (
          <Typography isMuted isCentred>
            {SOMETHING_WENT_WRONG}
          </Typography>
        ) : (
          <Spinner />
        )}
      </View>
    );
  }

  // No per cent sign is added to percentage, so the summary has to supply it.
  return (
    <View style={styles.band}>
      <View style={styles.column}>
        <Typography use="bodyMedium" isCentred>
          Spent so far
        </Typography>
        <Typography use="headingLGSemiBold" isBranded isCentred>
          {amountFormatter(totalBalance)}
        </Typography>
        <View style={styles.usage}>
          <Typography use="labelSMSemiBold">{`${percentage} budget used`}</Typography>
          <Typography use="labelSMRegular">{`Budget resets in ${budgetResetDays} days`}</Typography>
        </View>
        <ProgressBar
          progress={progress}
          accessibilityLabel="Budget used"
          containerStyle={styles.bar}
        />
        <Typography use="captionSmall" isMuted isCentred style={styles.note}>
          All charges exclude VAT where relevant
        </Typography>
        {hasCampaignsScreen && (
          <Button
            label="View details"
            variant="secondary"
            size="small"
            block
            onPress={() => navigation.navigate(MY_CAMPAIGNS_SCREEN)}
            testID={testIds.VIEW_DETAILS_BUTTON}
          />
        )}
      </View>
    </View>
  );
}

/**
 * The minimum height keeps the band from collapsing around the spinner, and wrapping lets the two
 * usage labels stack on a narrow screen.
 */
const styles = createTessalStyles(({ palette: { tessal }, spacing }) => ({
  band: {
    minHeight: 120,
    alignItems: 'center',
    justifyContent: 'center',
    padding: spacing(3),
    backgroundColor: tessal.tokenColorLightBlue,
  },
  column: { width: '100%', maxWidth: 480, gap: spacing(1) },
  usage: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'space-between',
    columnGap: spacing(1),
    marginTop: spacing(1),
  },
  bar: { height: 12, borderRadius: 6, backgroundColor: tessal.tokenColorLightGrey },
  note: { marginBottom: spacing(1) },
}));
