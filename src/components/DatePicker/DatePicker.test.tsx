import { DateTimePickerAndroid } from '@react-native-community/datetimepicker';
import { NavigationContext } from '@react-navigation/native';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { DatePicker } from './DatePicker';

const day = (date: number, milliseconds = 0) => new Date(2030, 4, date, 12, 0, 0, milliseconds);

const open = jest.spyOn(DateTimePickerAndroid, 'open').mockImplementation(() => {});
const dialog = () => open.mock.lastCall![0];

test.each([
  ['its value', day(15), day(15)],
  ['the earliest day', undefined, day(10)],
  ['the earliest day for an earlier value', day(1), day(10)],
  ['the latest day for a later value', day(30), day(20)],
])('the dialog opens at %s', async (_, value, start) => {
  const onDateChanged = jest.fn();
  const onDatePickerShown = jest.fn();
  await render(
    <DatePicker
      value={value}
      minimumDate={day(10)}
      maximumDate={day(20)}
      {...{ onDateChanged, onDatePickerShown }}
    />,
  );
  await fireEvent.press(screen.getByTestId('date-picker-button'));
  expect(dialog().value).toEqual(start);
  expect(onDatePickerShown).toHaveBeenCalledTimes(1);

  await dialog().onValueChange!({ nativeEvent: { timestamp: 0, utcOffset: 0 } }, day(12, 345));
  expect(onDateChanged).toHaveBeenCalledWith(day(12));
});

test('a cancelled dialog changes nothing', async () => {
  const onDateChanged = jest.fn();
  await render(<DatePicker onDateChanged={onDateChanged} onDatePickerShown={() => {}} />);
  await fireEvent.press(screen.getByTestId('date-picker-button'));
  await dialog().onDismiss!();
  expect(onDateChanged).not.toHaveBeenCalled();
});

test('the dialog goes when its screen is left', async () => {
  const dismiss = jest.spyOn(DateTimePickerAndroid, 'dismiss').mockResolvedValue(true);
  const listeners: Record<string, () => void> = {};
  const navigation = {
    isFocused: jest.fn(() => true),
    addListener(event: string, listener: () => void) {
      listeners[event] = listener;
      return () => {};
    },
  };
  await render(
    <NavigationContext value={navigation as never}>
      <DatePicker onDateChanged={() => {}} />
    </NavigationContext>,
  );
  await fireEvent.press(screen.getByTestId('date-picker-button'));
  expect(dismiss).not.toHaveBeenCalled();

  navigation.isFocused.mockReturnValue(false);
  await act(() => listeners.blur!());
  expect(dismiss).toHaveBeenCalledWith('date');
});
