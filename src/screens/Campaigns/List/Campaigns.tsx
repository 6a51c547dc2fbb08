import { Button, Typography } from '@bwk/kit';
import { createTessalStyles, createTestIds, spacing, useDesktopMediaQuery } from '@bwk/style';
import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { FlatList, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import {
  amountFormatter,
  ErrorScreen,
  Loader,
  PageFooter,
  PullToRefresh,
  useLogShown,
} from '@/components';
import { CAMPAIGN_SCREEN } from '@/config';
import { useToday } from '@/services/clock';
import { ANALYTICS_ACTION_TYPE, EVENT_TYPE } from '@/services/telemetry';
import type { ListedCampaign } from '../hooks/fetchCampaigns';
import { useBudgetTotals } from '../hooks/useBudgetTotals';
import { useCampaigns } from '../hooks/useCampaigns';
import { CampaignCard } from '../parts/CampaignCard';
import { layout } from '../parts/layout';
import { logClick } from '../parts/logClick';
import { daysLeftOfThisMonth } from '../rules/budget';
import { CAMPAIGNS, CAMPAIGNS_LIST_ERROR, TOTAL_SPENDING } from '../texts';
import { CampaignCardMenuBottomSheet } from './CampaignCardMenuBottomSheet';
import { useCampaignCardOptionsMenu } from './useCampaignCardOptionsMenu';

const TEST_IDS = createTestIds('campaigns', { LIST: 'list' });
const HEADER_IDS = createTestIds('campaign-header', {
  DESCRIPTION: 'description',
  BUTTON: 'button',
});

export function Campaigns() {
  const { campaigns, isLoading, error, nextPage, fetchNextPage, onRefresh, isRefreshing } =
    useCampaigns();
  const { totalBalance, totalSetBudget } = useBudgetTotals().budgetTotals;
  const [menuCampaign, setMenuCampaign] = useState<ListedCampaign>();
  const menu = useCampaignCardOptionsMenu(() => setMenuCampaign(undefined));
  const daysLeft = daysLeftOfThisMonth(useToday());
  const isDesktop = useDesktopMediaQuery();
  const { bottom } = useSafeAreaInsets();

  useLogShown(`${EVENT_TYPE.CAMPAIGNS_PAGE}_${ANALYTICS_ACTION_TYPE.VIEWED}`);

  if (error) {
    const { TITLE, MESSAGE } = CAMPAIGNS_LIST_ERROR;
    return <ErrorScreen title={TITLE} message={MESSAGE} style={layout.page} />;
  }
  if (isLoading) return <Loader />;

  return (
    <View style={styles.screen} testID={TEST_IDS.ROOT}>
      <CampaignsHeader />
      <FlatList
        data={campaigns}
        keyExtractor={({ _documentId }) => _documentId}
        renderItem={({ item }) => (
          <CampaignCard
            campaign={item}
            categoryName={item.category.name}
            daysLeftTillBudgetReset={daysLeft}
            onOptionsMenuPress={setMenuCampaign}
          />
        )}
        ListHeaderComponent={
          campaigns.length && totalSetBudget > 0 ? (
            <SpendingSummary
              spendAmount={totalBalance}
              totalBudget={totalSetBudget}
              daysUntilBudgetResets={daysLeft}
            />
          ) : null
        }
        ListFooterComponent={<PageFooter nextPage={nextPage} onRetry={fetchNextPage} />}
        onEndReached={nextPage === 'failed' ? undefined : fetchNextPage}
        onEndReachedThreshold={0.5}
        refreshControl={<PullToRefresh refreshing={isRefreshing} onRefresh={onRefresh} />}
        contentContainerStyle={[
          layout.centred,
          styles.cards,
          { paddingTop: spacing(isDesktop ? 3 : 1), paddingBottom: spacing(2) + bottom },
        ]}
        testID={TEST_IDS.LIST}
      />
      {menuCampaign && <CampaignCardMenuBottomSheet campaign={menuCampaign} {...menu} />}
    </View>
  );
}

function CampaignsHeader() {
  const navigation = useNavigation();

  const requestCampaign = () => {
    logClick(EVENT_TYPE.CAMPAIGN_REQUEST_NEW_CAMPAIGN);
    navigation.navigate(CAMPAIGN_SCREEN, {});
  };

  return (
    <View style={styles.band} testID={HEADER_IDS.ROOT}>
      <View style={[layout.column, styles.header]}>
        <Typography use="bodySMRegular" testID={HEADER_IDS.DESCRIPTION}>
          {CAMPAIGNS.HEADER_DESCRIPTION}
        </Typography>
        <Button
          block
          variant="secondary"
          label={CAMPAIGNS.HEADER_BUTTON}
          onPress={requestCampaign}
          testID={HEADER_IDS.BUTTON}
        />
      </View>
    </View>
  );
}

const SpendingSummary = ({
  spendAmount,
  totalBudget,
  daysUntilBudgetResets,
}: Record<'spendAmount' | 'totalBudget' | 'daysUntilBudgetResets', number>) => (
  <View style={[styles.band, styles.summary]}>
    <Typography use="bodySMSemiBold">{TOTAL_SPENDING.TOTAL_SPEND_HEADER}</Typography>
    <Typography>
      <Typography use="headingMDBold" isBranded>
        {amountFormatter(spendAmount)}
      </Typography>
      {TOTAL_SPENDING.OF_BUDGET(amountFormatter(totalBudget))}
    </Typography>
    <Typography use="bodySMRegular" style={layout.blueGrey}>
      {TOTAL_SPENDING.BUDGET_RESET(daysUntilBudgetResets)}
    </Typography>
  </View>
);

const styles = createTessalStyles(({ palette: { tessal } }) => ({
  screen: { flex: 1, backgroundColor: tessal.tokenColorLightBlue },
  band: {
    borderBottomWidth: 1,
    borderColor: tessal.tokenColorLighterGrey,
    backgroundColor: tessal.tokenColorPrimaryWhite,
  },
  header: { gap: spacing(2), paddingVertical: spacing(2) },
  cards: { gap: spacing(1) },
  summary: {
    gap: spacing(0.5),
    paddingVertical: spacing(2),
    paddingHorizontal: spacing(3),
    borderTopWidth: 1,
  },
}));
