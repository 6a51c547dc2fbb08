import { Typography } from '@bwk/kit';
import { createTessalStyles, createTestIds } from '@bwk/style';
import { format } from 'date-fns/format';
import { Keyboard, type StyleProp, View, type ViewStyle } from 'react-native';
import { usePickDate } from '../DatePicker/usePickDate';
import { IconInput } from '../IconInput/IconInput';

interface SimpleDatePickerProps {
  onConfirm: (date: Date) => void;
  /** Now, unless given. */
  shownDate?: Date;
  /** Shown in place of the date. */
  placeholder?: string;
  sectionHeader?: string;
  minimumDate?: Date;
  maximumDate?: Date;
  testID?: string;
  containerStyle?: StyleProp<ViewStyle>;
  contentContainerStyle?: StyleProp<ViewStyle>;
}

/** A row that shows a date and lets the member choose another in the device's date dialog. */
export function SimpleDatePicker({
  onConfirm,
  shownDate,
  placeholder,
  sectionHeader,
  minimumDate,
  maximumDate,
  testID = SimpleDatePicker.testIds.ROOT,
  containerStyle,
  contentContainerStyle,
}: SimpleDatePickerProps) {
  const pickDate = usePickDate();

  const choose = async () => {
    Keyboard.dismiss();
    const date = await pickDate({
      start: shownDate ?? new Date(),
      minimumDate,
      maximumDate,
      testID: SimpleDatePicker.testIds.DATE_PICKER,
    });
    if (date) onConfirm(date);
  };

  return (
    <View style={containerStyle}>
      {sectionHeader ? (
        <Typography use="bodySmall" style={styles.header}>
          {sectionHeader}
        </Typography>
      ) : null}
      <IconInput iconName="calendar" onPress={() => void choose()} style={contentContainerStyle}>
        <View testID={testID}>
          <Typography
            use="bodyRegular"
            style={styles.value}
            testID={SimpleDatePicker.testIds.VALUE}
          >
            {placeholder || format(shownDate ?? new Date(), 'dd MMMM yyyy')}
          </Typography>
        </View>
      </IconInput>
    </View>
  );
}

SimpleDatePicker.testIds = createTestIds('simple-date-picker', {
  DATE_PICKER: 'date-picker',
  VALUE: 'input-value',
});

const styles = createTessalStyles(({ palette: { tessal }, spacing }) => ({
  header: {
    marginHorizontal: spacing(3),
    marginBottom: spacing(1),
    color: tessal.tokenColorBlueGrey,
  },
  value: { color: tessal.tokenColorBlack },
}));
