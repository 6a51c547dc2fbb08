/*
 * Shows the channel figures for one period, with a selector for the period and prompts when the
 * trade is unavailable or hidden from search. A single hook supplies the data, the error states
 * and the two refresh functions, which are called on each focus of the screen. The component
 * itself keeps just the user's choice of period; the period in force picks the metrics, which then
 * go to the date range and the cards.
 */
import { TextLink, Typography } from '@bwk/kit';
import { createTessalStyles, createTestIds, tessal } from '@bwk/style';
import { useFocusEffect, useNavigation } from '@react-navigation/native';
import { useCallback, useState } from 'react';
import { View } from 'react-native';
import { InlineLink, PromptMessage, sendEmail } from '@/components';
import { AVAILABILITY_SCREEN, SOMETHING_WENT_WRONG, TRY_AGAIN } from '@/config';
import type { Channel, TimePeriodsEnum } from '@/schemas';
import { EVENT_TYPE } from '@/services/telemetry';
import { useLogViewed } from '../events';
import { CHANNEL_PERFORMANCE, PROMPT_ALERT } from '../texts';
import { Widget } from '../Widget';
import { MetricCardList } from './MetricCardList';
import { getDateRangeIndicatorText } from './performanceRules';
import { TimePeriodSelector } from './TimePeriodSelector';
import { useChannelPerformance } from './useChannelPerformance';

/**
 * Shared by the widget and the two prompts below, which are private to this module and so have no
 * IDs of their own.
 */
const testIds = createTestIds('leadPerformance', {
  AVAILABILITY_PROMPT: 'availability-prompt',
  AVAILABILITY_PROMPT_LINK: 'availability-prompt-link',
  HIDDEN_SEARCH_PROMPT: 'hidden-search-prompt',
  HIDDEN_SEARCH_PROMPT_EMAIL: 'hidden-search-prompt-email',
});

/** The calls, SMS and jobs that the directory brought in, by period. */
export function ChannelPerformance() {
  const {
    channelPerformanceData,
    channelPerformanceTimePeriods,
    channelPerformanceDataLoading,
    channelPerformanceDataError,
    hasReadFailed,
    isAvailabilityOff,
    isTradeHiddenFromSearch,
    waitingHomeownerCount,
    getWaitingHomeownerCount,
    requestAvailabilityData,
    initialTimePeriod,
  } = useChannelPerformance();
  // Undefined until the user picks a period, so the first choice can still follow the data when it
  // arrives after the first render.
  const [chosenPeriod, setChosenPeriod] = useState<TimePeriodsEnum>();

  // This and the focus effect must stay above the early return: React needs the same hooks on each
  // render, and the view is to be logged even while loading.
  useLogViewed(EVENT_TYPE.CHANNEL_PERFORMANCE_WIDGET);
  // The useCallback is required: with a new function on each render the focus effect would run
  // again after every render. For the same reason both functions in its dependencies need a stable
  // identity.
  useFocusEffect(
    useCallback(() => {
      getWaitingHomeownerCount();
      // The promise is dropped on purpose, since the result reaches the widget through the hook's
      // values.
      void requestAvailabilityData();
    }, [getWaitingHomeownerCount, requestAvailabilityData]),
  );

  if (channelPerformanceDataLoading) return null;
  // Must come after the loading check, so that the initial period is taken from loaded data. A
  // choice by the user outlasts later changes of the data.
  const period = chosenPeriod ?? initialTimePeriod;
  // Undefined if there is no document or it lacks this period; the date range then vanishes and
  // the cards show zeros without a change.
  const metrics = channelPerformanceData?.[period];

  // Two error values are in play. Any channelPerformanceDataError hides both prompts, but only
  // hasReadFailed replaces the selector and the cards with the warning. An error that isn't a
  // failed read, such as a damaged document, therefore still gives cards with zeros.
  return (
    <Widget header={CHANNEL_PERFORMANCE.TIME_PERIOD_SELECTOR.HEADER} testID={testIds.ROOT}>
      {isAvailabilityOff && !channelPerformanceDataError && <AvailabilityPrompt />}
      {isTradeHiddenFromSearch && !channelPerformanceDataError && <HiddenSearchPrompt />}
      {hasReadFailed ? (
        <PromptMessage type="warning" title={SOMETHING_WENT_WRONG}>
          <Typography use="bodySmall">{TRY_AGAIN}</Typography>
        </PromptMessage>
      ) : (
        <>
          <TimePeriodSelector
            timePeriods={channelPerformanceTimePeriods}
            noTimePeriodData={!channelPerformanceTimePeriods}
            selectedTimePeriod={period}
            setSelectedTimePeriod={setChosenPeriod}
          />
          <DateRangeIndicator channelPerformanceData={metrics} />
          <MetricCardList
            metrics={metrics}
            waitingHomeownerCount={waitingHomeownerCount}
            timePeriod={period}
          />
        </>
      )}
    </Widget>
  );
}

ChannelPerformance.testIds = testIds;

/**
 * A component of its own, so that the navigation hook belongs to the prompt and runs only when the
 * prompt is drawn.
 */
function AvailabilityPrompt() {
  const navigation = useNavigation();

  return (
    <PromptMessage
      type="info"
      title={PROMPT_ALERT.AVAILABILITY_TITLE}
      testID={testIds.AVAILABILITY_PROMPT}
    >
      <Typography use="bodySmall">{PROMPT_ALERT.AVAILABILITY_BODY}</Typography>
      <TextLink
        label={PROMPT_ALERT.AVAILABILITY_LINK_TEXT}
        hitSlop={12}
        labelStyle={styles.link}
        onPress={() => navigation.navigate(AVAILABILITY_SCREEN)}
        testID={testIds.AVAILABILITY_PROMPT_LINK}
      />
    </PromptMessage>
  );
}

function HiddenSearchPrompt() {
  // The address serves twice, as the recipient of the mail and as the visible link text, so the
  // two can't differ.
  const { SEARCH_HIDDEN_EMAIL: to, SEARCH_HIDDEN_EMAIL_SUBJECT: subject } = PROMPT_ALERT;

  return (
    <PromptMessage
      type="danger"
      title={PROMPT_ALERT.SEARCH_HIDDEN_TITLE}
      testID={testIds.HIDDEN_SEARCH_PROMPT}
    >
      <Typography use="bodySmall">
        {PROMPT_ALERT.SEARCH_HIDDEN_BODY_START}
        <InlineLink
          onPress={() => sendEmail({ to, subject })}
          style={styles.link}
          testID={testIds.HIDDEN_SEARCH_PROMPT_EMAIL}
        >
          {to}
        </InlineLink>
        {PROMPT_ALERT.SEARCH_HIDDEN_BODY_END}
      </Typography>
    </PromptMessage>
  );
}

/**
 * Needs both dates: with either one missing it draws nothing, rather than half a range.
 */
function DateRangeIndicator({ channelPerformanceData }: { channelPerformanceData?: Channel }) {
  const start = channelPerformanceData?.currentPeriodStartDate;
  const end = channelPerformanceData?.currentPeriodEndDate;
  if (!start || !end) return null;

  return (
    <View style={styles.dateRange} testID="date-range-indicator">
      <Typography use="labelMedium" isCentred style={styles.dates}>
        {getDateRangeIndicatorText(start, end)}
      </Typography>
    </View>
  );
}

/**
 * Declared after the components that use it, which works because they read it only when they
 * render, after the module has loaded.
 */
const styles = createTessalStyles(({ spacing }) => ({
  link: { fontSize: 14, color: tessal.tokenColorSystemLinkBlue },
  dateRange: {
    padding: spacing(0.5),
    borderRadius: spacing(1),
    backgroundColor: tessal.tokenColorLighterGrey,
  },
  dates: { color: tessal.tokenColorBlueGrey },
}));
