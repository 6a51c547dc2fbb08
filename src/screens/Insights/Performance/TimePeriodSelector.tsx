/*
 * Draws the time periods as a row of radio buttons and reports a press to the parent, which owns
 * the selection. Without any data it shows a note and disables the whole row. With data it
 * disables just the periods that have no figures.
 */
import { Typography } from '@bwk/kit';
import { Pressable } from '@bwk/kit/Pressable';
import { createTessalStyles, createTestIds } from '@bwk/style';
import { View } from 'react-native';
import type { TimePeriodsEnum } from '@/schemas';
import { EVENT_TYPE } from '@/services/telemetry';
import { logSelected } from '../events';
import { CHANNEL_PERFORMANCE } from '../texts';
import { getTimePeriodLabel, TIME_PERIODS_DEFAULT_DATA } from './performanceRules';

interface TimePeriodSelectorProps {
  /** The periods for which there are figures. */
  timePeriods?: TimePeriodsEnum[];
  /**
   * Needed beside timePeriods because the default value hides its absence: an undefined list
   * becomes the default three, none of which would then count as missing. An empty list is
   * different: it draws the same three, each disabled as missing.
   */
  noTimePeriodData: boolean;
  selectedTimePeriod: TimePeriodsEnum;
  setSelectedTimePeriod: (period: TimePeriodsEnum) => void;
}

const testIds = createTestIds('time-period-selector', {
  TIME_ITEM: 'time-item',
  TIME_ITEM_TITLE: 'time-item-title',
});

export function TimePeriodSelector({
  timePeriods = TIME_PERIODS_DEFAULT_DATA,
  noTimePeriodData,
  selectedTimePeriod,
  setSelectedTimePeriod,
}: TimePeriodSelectorProps) {
  // Replaces the default three only when more than three periods have figures. With sevenDays and
  // ninetyDays the row is 7d, 14d and 30d, of which only 7d can be pressed; with four periods all
  // four are drawn.
  const items = timePeriods.length > 3 ? timePeriods : TIME_PERIODS_DEFAULT_DATA;

  // Updates the selection first and then logs the period. Disabled buttons don't get here, so a
  // period without figures can't be chosen by a press.
  function select(period: TimePeriodsEnum) {
    setSelectedTimePeriod(period);
    logSelected(EVENT_TYPE.LEAD_CHANNEL_TIME_PERIOD, { time_period: period });
  }

  return (
    <View testID={testIds.ROOT}>
      {noTimePeriodData && (
        <Typography use="bodySmall" style={styles.note}>
          {CHANNEL_PERFORMANCE.TIME_PERIOD_SELECTOR.NO_DATA_WARNING}
        </Typography>
      )}
      <View role="radiogroup" aria-label="Time period" style={styles.row}>
        {items.map((period, index) => {
          // The selection is compared with the parent's value, so the highlight moves only once
          // the parent has taken the new period.
          const isSelected = period === selectedTimePeriod;
          const isMissing = !timePeriods.includes(period);
          // Without data the first item keeps its normal colour although it is disabled, as it is
          // the period selected by default in that case.
          const isGreyed = isMissing || (noTimePeriodData && index > 0);
          return (
            <Pressable
              key={period}
              role="radio"
              aria-checked={isSelected}
              disabled={noTimePeriodData || isMissing}
              onPress={() => select(period)}
              style={[
                styles.item,
                index === 0 && styles.first,
                index === items.length - 1 && styles.last,
                isSelected && styles.selected,
              ]}
              testID={testIds.TIME_ITEM}
            >
              <Typography
                use={isSelected ? 'bodySMBold' : 'bodySMSemiBold'}
                maxFontSizeMultiplier={1.5}
                style={[isSelected && styles.selectedLabel, isGreyed && styles.greyedLabel]}
                testID={testIds.TIME_ITEM_TITLE}
              >
                {getTimePeriodLabel(period)}
              </Typography>
            </Pressable>
          );
        })}
      </View>
    </View>
  );
}

TimePeriodSelector.testIds = testIds;

/**
 * Each item has a right border but no left one, so neighbours share a single line; the first item
 * adds the missing left edge. At 20% each, three items leave part of the row empty and five fill
 * it.
 */
const styles = createTessalStyles(({ palette: { tessal }, spacing }) => ({
  note: { marginBottom: spacing(1) },
  row: { flexDirection: 'row', height: 40, marginTop: spacing(1) },
  item: {
    width: '20%',
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderLeftWidth: 0,
    borderColor: tessal.tokenColorLightGrey,
  },
  first: { borderLeftWidth: 1, borderTopLeftRadius: 8, borderBottomLeftRadius: 8 },
  last: { borderTopRightRadius: 8, borderBottomRightRadius: 8 },
  selected: { backgroundColor: tessal.tokenColorLightBlue },
  selectedLabel: { color: tessal.tokenColorBlack },
  greyedLabel: { color: tessal.tokenColorLightGrey },
}));
