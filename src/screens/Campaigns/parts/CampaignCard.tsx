import { Icon, ProgressBar, Typography } from '@bwk/kit';
import { createTessalStyles, createTestIds } from '@bwk/style';
import { memo } from 'react';
import { Pressable, type StyleProp, View, type ViewStyle } from 'react-native';
import type { CampaignDocument } from '@/schemas';
import { useToday } from '@/services/clock';
import { currentPeriodUsedBudgetPercentage, getCurrentBudgetAndBalance } from '../rules/budget';
import { campaignStatusContent, getStatusFromCampaignData } from '../rules/status';
import { CAMPAIGN_CARD, DAYS_UNTIL_RESET_COPY } from '../texts';
import { CategoryThumbnailWithSkeleton } from './CategoryThumbnailWithSkeleton';
import { layout } from './layout';

const TEST_IDS = createTestIds('campaign-card', { OPTIONS_MENU: 'options-menu' });

interface CampaignCardProps {
  campaign: CampaignDocument;
  categoryName?: string;
  daysLeftTillBudgetReset: number;
  onOptionsMenuPress?: (campaign: CampaignDocument) => void;
  showStatus?: boolean;
  containerStylesOverride?: StyleProp<ViewStyle>;
}

export const CampaignCard = memo(function CampaignCard({
  campaign,
  categoryName = '',
  daysLeftTillBudgetReset,
  onOptionsMenuPress,
  showStatus = true,
  containerStylesOverride,
}: CampaignCardProps) {
  const now = useToday();
  const status = getStatusFromCampaignData(campaign, now);
  const used = currentPeriodUsedBudgetPercentage(getCurrentBudgetAndBalance(campaign, now));
  const isRemoved = status === campaignStatusContent.deactivated;

  return (
    <View style={[styles.card, containerStylesOverride]} testID={TEST_IDS.ROOT}>
      {showStatus && (
        <View style={styles.lines}>
          <View style={styles.statusLine}>
            <Icon name={status.icon} size={18} color={status.color} />
            <Typography
              use="bodySMSemiBold"
              style={[styles.fill, { color: status.textColor ?? status.color }]}
            >
              {status.statusText}
            </Typography>
            {onOptionsMenuPress && !isRemoved && (
              <Pressable
                role="button"
                aria-label={`${categoryName} campaign options`}
                hitSlop={12}
                onPress={() => onOptionsMenuPress(campaign)}
                testID={TEST_IDS.OPTIONS_MENU}
              >
                <Icon name="ellipsis" size={24} />
              </Pressable>
            )}
          </View>
          {status.explanationText ? (
            <Typography use="labelRegular" style={layout.blueGrey}>
              {status.explanationText}
            </Typography>
          ) : null}
        </View>
      )}

      <View style={styles.details}>
        <CategoryThumbnailWithSkeleton categoryId={campaign.category.categoryId} />
        <View style={styles.fill}>
          <Typography use="bodySemiBold" style={layout.black}>
            {categoryName}
          </Typography>
          <View style={styles.counts}>
            <Typography use="bodySMRegular" style={layout.blueGrey}>
              {CAMPAIGN_CARD.WORK_AREA_COUNT(campaign.geographies?.length ?? 0)}
            </Typography>
            <Typography use="bodySMRegular" style={layout.blueGrey}>
              {CAMPAIGN_CARD.WORK_TYPE_COUNT(campaign.subCategories?.length ?? 0)}
            </Typography>
          </View>
        </View>
      </View>

      <View style={styles.lines}>
        <View style={layout.row}>
          <Typography use="bodySMRegular">{CAMPAIGN_CARD.MONTHLY_BUDGET_USED}</Typography>
          <Typography use="bodySMSemiBold">{CAMPAIGN_CARD.USED_BUDGET_PERCENTAGE(used)}</Typography>
        </View>
        <ProgressBar
          progress={used / 100}
          color={status.progressBarColor}
          accessibilityLabel={CAMPAIGN_CARD.MONTHLY_BUDGET_USED}
          containerStyle={styles.bar}
        />
      </View>

      {status.budgetLimitText ? (
        <Typography use="labelRegular">
          <Typography use="labelBold">{status.budgetLimitText}</Typography>
          {` ${status.budgetLimitDescription}`}
          <Typography use="labelBold">{DAYS_UNTIL_RESET_COPY(daysLeftTillBudgetReset)}</Typography>
        </Typography>
      ) : null}
    </View>
  );
});

const styles = createTessalStyles(({ palette: { tessal }, spacing }) => ({
  card: {
    gap: spacing(2),
    paddingVertical: spacing(2),
    paddingHorizontal: spacing(3),
    borderTopWidth: 1,
    borderBottomWidth: 1,
    borderColor: tessal.tokenColorLighterGrey,
    backgroundColor: tessal.tokenColorPrimaryWhite,
  },
  lines: { gap: spacing(0.5) },
  fill: { flex: 1 },
  statusLine: { flexDirection: 'row', alignItems: 'center', gap: spacing(1), minHeight: 24 },
  details: { flexDirection: 'row', alignItems: 'center', gap: spacing(2) },
  counts: { flexDirection: 'row', flexWrap: 'wrap', columnGap: spacing(2) },
  bar: { borderRadius: spacing(0.5) },
}));
