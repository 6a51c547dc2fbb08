import { palette } from '@bwk/style';
import { DateTimePickerAndroid } from '@react-native-community/datetimepicker';

export interface DateQuestion {
  /** The day at which the dialog opens. */
  start: Date;
  minimumDate?: Date;
  maximumDate?: Date;
  testID?: string;
}

/** Asks for a day in the device's own dialog. Nothing comes back when the member cancels. */
export const pickDate = ({ start, ...bounds }: DateQuestion) =>
  new Promise<Date | undefined>(resolve => {
    const button = { textColor: palette.tessal.tokenColorBlack };
    DateTimePickerAndroid.open({
      ...bounds,
      mode: 'date',
      value: start,
      positiveButton: button,
      negativeButton: button,
      onValueChange: (_event, date) => resolve(date),
      onDismiss: () => resolve(undefined),
      onError: () => resolve(undefined),
    });
  });
