/*
 * Shows one month with an arrow on either side and hands the caller a new date when one is
 * pressed. It keeps no state: the month changes only when the caller passes the new `date` back.
 */
import { Typography } from '@bwk/kit';
import { createTestIds } from '@bwk/style';
import { addMonths } from 'date-fns/addMonths';
import { isSameMonth } from 'date-fns/isSameMonth';
import { StyleSheet, View } from 'react-native';
import { IconButton } from '../parts/IconButton';
import { monthLabel } from '../rules/spend';

interface CalendarProps {
  /** A day of the month shown. */
  date: Date;
  /**
   * Sets the limit: the right arrow is disabled in the month of this day. Going back has no limit.
   */
  today: Date;
  onChange: (date: Date) => void;
}

/** Steps through the months up to the present one. */
export function Calendar({ date, today, onChange }: CalendarProps) {
  // `addMonths` falls back to the last day of a shorter month, so 31 March becomes 28 or 29
  // February. Only the month of the result should be relied on.
  const move = (months: number) => onChange(addMonths(date, months));

  return (
    <View style={styles.calendar}>
      <IconButton
        name="chevron-left"
        label="Previous month"
        onPress={() => move(-1)}
        testID={testIds.LEFT_CHEVRON}
      />
      <Typography use="bodySemiBold" isCentred aria-live="polite" style={styles.month}>
        {monthLabel(date, today)}
      </Typography>
      <IconButton
        name="chevron-right"
        label="Next month"
        isDisabled={isSameMonth(date, today)}
        onPress={() => move(1)}
        testID={testIds.RIGHT_CHEVRON}
      />
    </View>
  );
}

const testIds = createTestIds('jobs_board_calendar', {
  LEFT_CHEVRON: 'left_chevron',
  RIGHT_CHEVRON: 'right_chevron',
});

const styles = StyleSheet.create({
  calendar: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center' },
  // Wide enough for every name, so that the arrows stay under the finger.
  month: { minWidth: 160 },
});
