import { palette } from '@bwk/style';
import { DateTimePickerAndroid } from '@react-native-community/datetimepicker';

export interface DateQuestion {
  /** The day at which the dialog opens. */
  start: Date;
  minimumDate?: Date;
  maximumDate?: Date;
  testID?: string;
}

/**
 * Asks for a day in the device's own dialog, which the signal closes. Nothing comes back then, or when
 * the member cancels.
 */
export const pickDate = ({ start, ...bounds }: DateQuestion, signal: AbortSignal) =>
  new Promise<Date | undefined>(resolve => {
    signal.addEventListener('abort', () => {
      // It fails only when the app itself is closing.
      DateTimePickerAndroid.dismiss('date').catch(() => {});
    });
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
