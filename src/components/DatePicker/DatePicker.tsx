/*
 * Lays a transparent button over a read-only text field, so that a press anywhere on the field
 * opens the date dialog. The press builds the allowed range, moves the current value into it to
 * find the opening day, and waits for the answer of `usePickDate`. The component keeps no date
 * itself: a choice goes out through `onDateChanged` and shows once the caller passes it back as
 * `value`.
 */
import { InputField } from '@bwk/kit';
import { createTessalStyles, createTestIds } from '@bwk/style';
import { format } from 'date-fns/format';
import { startOfSecond } from 'date-fns/startOfSecond';
import { Pressable, StyleSheet, View } from 'react-native';
import { getNearestDateInRange } from './getNearestDateInRange';
import { usePickDate } from './usePickDate';

const DATE_PICKER_TEST_IDS = createTestIds('date-picker', {
  INPUT: 'input',
  BUTTON: 'button',
});

interface DatePickerProps {
  label?: string;
  placeholder?: string;
  value?: Date | null;
  onDateChanged: (date: Date) => void;
  onDatePickerShown?: () => void;
  /** Now, unless given. */
  minimumDate?: Date;
  maximumDate?: Date;
  isDisabled?: boolean;
  isInvalid?: boolean;
  testID?: string;
}

/** A labelled field whose date is chosen in the device's date dialog. */
export function DatePicker({
  label,
  placeholder,
  value,
  onDateChanged,
  onDatePickerShown,
  minimumDate,
  maximumDate,
  isDisabled = false,
  isInvalid = false,
  testID = DATE_PICKER_TEST_IDS.ROOT,
}: DatePickerProps) {
  const pickDate = usePickDate();
  const shownValue = value ? format(value, 'dd/MM/yyy') : '';

  const choose = async () => {
    // Built at the press, so the default minimum is the moment of pressing, not of rendering.
    const range = { minimumDate: minimumDate ?? new Date(), maximumDate };
    const start = value ? getNearestDateInRange(value, range) : range.minimumDate;
    // The dialog is asked for first and awaited last: `onDatePickerShown` thus runs before the
    // member has answered.
    const answer = pickDate({ start, ...range });
    onDatePickerShown?.();
    const date = await answer;
    // A cancelled dialog gives undefined and changes nothing. Otherwise the milliseconds go:
    // 10:15:30.456 becomes 10:15:30.000.
    if (date) onDateChanged(startOfSecond(date));
  };

  // The field is hidden from screen readers, which meet the button instead; its label therefore
  // repeats the field's label and its value or placeholder.
  return (
    <View testID={testID}>
      <View aria-hidden pointerEvents="none" importantForAccessibility="no-hide-descendants">
        <InputField
          label={label}
          placeholder={placeholder}
          value={shownValue}
          editable={false}
          tabIndex={-1}
          showSoftInputOnFocus={false}
          hideFocusBorder
          isDisabled={isDisabled}
          inputStyle={isInvalid && styles.invalid}
          testID={DATE_PICKER_TEST_IDS.INPUT}
        />
      </View>
      <Pressable
        style={StyleSheet.absoluteFill}
        onPress={() => void choose()}
        disabled={isDisabled}
        accessibilityRole="button"
        accessibilityLabel={[label, shownValue || placeholder].filter(Boolean).join(', ')}
        testID={DATE_PICKER_TEST_IDS.BUTTON}
      />
    </View>
  );
}

DatePicker.testIds = DATE_PICKER_TEST_IDS;

const styles = createTessalStyles(({ palette }) => ({
  invalid: { color: palette.tessal.tokenColorPrimaryRed },
}));
