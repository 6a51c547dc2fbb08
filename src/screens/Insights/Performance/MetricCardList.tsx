/*
 * Turns one period's channel figures into three cards, for calls, SMS and jobs, and adds an alert
 * to the jobs card when homeowners are waiting. The period supplies only the wording of the
 * change, as the caller has already picked the matching metrics. Pressing the alert logs the click
 * and opens the jobs screen.
 */
import { createTessalStyles, createTestIds } from '@bwk/style';
import { useNavigation } from '@react-navigation/native';
import { View } from 'react-native';
import { IS_WEB, JOBS_SCREEN } from '@/config';
import type { Channel, ChannelItem, TimePeriodsEnum } from '@/schemas';
import { EVENT_TYPE } from '@/services/telemetry';
import { logClicked } from '../events';
import { JOBS_ALERT_REGULAR_TEXT, METRIC_TITLES, QUERY_LABELS } from '../texts';
import { type AlertMessageInfo, MetricCard } from './MetricCard';
import { getJobsAlertBoldText, getPercentageText } from './performanceRules';

interface MetricCardListProps {
  /**
   * Figures of the period in timePeriod; the two must be changed together, or the wording won't
   * fit the numbers.
   */
  metrics?: Channel;
  waitingHomeownerCount: number;
  timePeriod: TimePeriodsEnum;
}

/**
 * No IDs beyond ROOT, since the cards carry their own.
 */
const testIds = createTestIds('metric-card-list', {});

export function MetricCardList({
  metrics,
  waitingHomeownerCount,
  timePeriod,
}: MetricCardListProps) {
  const navigation = useNavigation();

  // A missing item yields an undefined count, which the card draws as 0, and disableLabel true, so
  // that it doesn't claim an unchanged figure.
  const figuresOf = (item?: ChannelItem) => ({
    statistic: item?.count,
    percentage: item?.percentage,
    percentageText: getPercentageText(timePeriod),
    disableLabel: !item,
  });
  // Built on each render, but handed to the jobs card only for a count above 0, so its text never
  // has to word zero.
  const waitingAlert: AlertMessageInfo = {
    boldText: getJobsAlertBoldText(waitingHomeownerCount),
    regularText: JOBS_ALERT_REGULAR_TEXT,
    iconName: 'arrow-right',
    onPress() {
      logClicked(EVENT_TYPE.LEAD_CHANNEL_UNREAD_JOBS);
      navigation.navigate(JOBS_SCREEN);
    },
  };

  return (
    <View style={[styles.list, IS_WEB && styles.webList]} testID={testIds.ROOT}>
      <MetricCard
        label={METRIC_TITLES.PHONE_CALLS}
        iconName="phone-in-talk"
        {...figuresOf(metrics?.phoneCall)}
      />
      <MetricCard label={METRIC_TITLES.SMS} iconName="phone-iphone" {...figuresOf(metrics?.sms)} />
      <MetricCard
        label={METRIC_TITLES.JOBS}
        iconName="chat-left-text"
        {...figuresOf(metrics?.job)}
        queryLabel={QUERY_LABELS.JOB_QUERY}
        alertMessageInfo={waitingHomeownerCount > 0 ? waitingAlert : undefined}
      />
    </View>
  );
}

MetricCardList.testIds = testIds;

const styles = createTessalStyles(({ spacing }) => ({
  list: { marginTop: spacing(1), gap: spacing(1.5) },
  webList: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between' },
}));
