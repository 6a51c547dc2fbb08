import { Loader, Typography } from '@bwk/kit';
import { createTessalStyles, createTestIds } from '@bwk/style';
import { useRoute } from '@react-navigation/native';
import { addDays } from 'date-fns/addDays';
import { endOfToday } from 'date-fns/endOfToday';
import { useState } from 'react';
import { ScrollView, View } from 'react-native';
import { Separator, SimpleDatePicker, useSingleAction } from '@/components';
import type { ScreenRoute } from '@/config';
import { useToday } from '@/services/clock';
import { ANALYTICS_ACTION_TYPE, EVENT_TYPE, logEvent } from '@/services/telemetry';
import { showRequestFailure } from './hooks/campaignOperations';
import { useCategories } from './hooks/library';
import { useCampaignDetails } from './hooks/useCampaignDetails';
import { BottomStickyButton, useRoomForButton } from './parts/BottomStickyButton';
import { CampaignCard } from './parts/CampaignCard';
import { DataError } from './parts/DataError';
import { layout } from './parts/layout';
import { PageTitle } from './parts/PageTitle';
import { daysLeftOfThisMonth } from './rules/budget';
import { PAUSE_CAMPAIGN } from './texts';

const LONGEST_PAUSE_IN_DAYS = 14;

const TEST_IDS = createTestIds('my-campaigns-pause-campaign', {
  DATE_PICKER: 'date-picker',
  PAUSE_BUTTON: 'pause-button',
  ERROR_MESSAGE: 'error-message',
});

type PauseCampaignRoute = ScreenRoute<'Pause campaign'>;

export function PauseCampaign() {
  const { params } = useRoute<PauseCampaignRoute>();
  // A link to another campaign must not take over the date that was chosen for this one.
  return <PausePage key={params.campaignId} {...params} />;
}

function PausePage({ campaignId, ...params }: PauseCampaignRoute['params']) {
  const { campaignDetails, hasError, operations } = useCampaignDetails(campaignId);
  const categoryId = campaignDetails?.category.categoryId ?? Number(params.categoryId);
  const { categories, isLoading } = useCategories({ categoryIds: categoryId ? [categoryId] : [] });
  const roomForButton = useRoomForButton();
  const now = useToday();
  const [pausedUntil, setPausedUntil] = useState<Date>();

  /** A date can be chosen before midnight and sent after: a pause until today is none. */
  const isOver = (date: Date) => date <= endOfToday();

  const [pause, isPausing] = useSingleAction(async () => {
    if (!campaignDetails || !pausedUntil) return;
    // Somebody may have removed the campaign meanwhile.
    if (!campaignDetails.isActive || isOver(pausedUntil)) {
      showRequestFailure();
      return setPausedUntil(undefined);
    }
    const isPaused = await operations
      .toggleCampaignStatus(campaignDetails._documentId, pausedUntil)
      .catch(showRequestFailure);
    if (!isPaused) return;
    setPausedUntil(undefined);
    logEvent(`${EVENT_TYPE.CAMPAIGN_PAUSE_SUCCESS}_${ANALYTICS_ACTION_TYPE.SUBMITTED}`, {
      pausedUntil,
    });
  });

  if (hasError) return <DataError testID={TEST_IDS.ERROR_MESSAGE} />;
  if (!campaignDetails || isLoading) return <Loader />;

  const categoryName = categories[0]?.name ?? '';
  return (
    <View style={layout.page} testID={TEST_IDS.ROOT}>
      <ScrollView contentContainerStyle={[layout.column, roomForButton, styles.content]}>
        <PageTitle title={PAUSE_CAMPAIGN.TITLE} categoryName={categoryName} />
        <Typography use="bodySMRegular">{PAUSE_CAMPAIGN.DESCRIPTION}</Typography>
        <Separator />
        <CampaignCard
          campaign={campaignDetails}
          categoryName={categoryName}
          daysLeftTillBudgetReset={daysLeftOfThisMonth(now)}
          showStatus={false}
          containerStylesOverride={styles.card}
        />
        <Typography use="bodySemiBold" style={layout.black}>
          {PAUSE_CAMPAIGN.DATE_PICKER_PROMPT}
        </Typography>
        <SimpleDatePicker
          placeholder={pausedUntil ? undefined : PAUSE_CAMPAIGN.DATE_PICKER_PLACEHOLDER}
          shownDate={pausedUntil ?? addDays(now, 1)}
          minimumDate={addDays(now, 1)}
          maximumDate={addDays(now, LONGEST_PAUSE_IN_DAYS)}
          onConfirm={date => setPausedUntil(isOver(date) ? undefined : date)}
          contentContainerStyle={styles.date}
          testID={TEST_IDS.DATE_PICKER}
        />
      </ScrollView>
      <BottomStickyButton
        isButtonVisible={!!pausedUntil}
        label={PAUSE_CAMPAIGN.PAUSE_BUTTON_LABEL}
        isDisabled={isPausing}
        handleOnPress={pause}
        testID={TEST_IDS.PAUSE_BUTTON}
      />
    </View>
  );
}

const styles = createTessalStyles(({ palette: { tessal }, spacing }) => ({
  content: { gap: spacing(2), paddingTop: spacing(3) },
  card: { paddingTop: 0, paddingHorizontal: 0, borderTopWidth: 0 },
  date: {
    paddingHorizontal: spacing(2),
    borderWidth: 1,
    borderRadius: spacing(0.5),
    borderColor: tessal.tokenColorLightGrey,
  },
}));
