import { Typography } from '@bwk/kit';
import { createTestIds } from '@bwk/style';
import { addMonths } from 'date-fns/addMonths';
import { isThisMonth } from 'date-fns/isThisMonth';
import { StyleSheet, View } from 'react-native';
import { IconButton } from '../parts/IconButton';
import { monthLabel } from '../rules/spend';

interface CalendarDay {
  date: Date;
  isCurrentMonth: boolean;
}

interface CalendarProps {
  calendarDay: CalendarDay;
  switchMonth: (day: CalendarDay) => void;
}

/** Steps through the months up to the present one. */
export function Calendar({ calendarDay, switchMonth }: CalendarProps) {
  function move(months: number) {
    const date = addMonths(calendarDay.date, months);
    switchMonth({ date, isCurrentMonth: isThisMonth(date) });
  }

  return (
    <View style={styles.calendar}>
      <IconButton
        name="chevron-left"
        label="Previous month"
        onPress={() => move(-1)}
        testID={testIds.LEFT_CHEVRON}
      />
      <Typography use="bodySemiBold" isCentred aria-live="polite" style={styles.month}>
        {monthLabel(calendarDay.date)}
      </Typography>
      <IconButton
        name="chevron-right"
        label="Next month"
        isDisabled={calendarDay.isCurrentMonth}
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
