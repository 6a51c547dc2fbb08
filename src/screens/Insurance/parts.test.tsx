/*
 * Checks that the expiry date changes only when another day is picked, by standing in for the
 * native Android dialog and calling the handler it was given.
 */
import { DateTimePickerAndroid } from '@react-native-community/datetimepicker';
import { fireEvent, render, screen } from '@testing-library/react-native';
import { addDays } from 'date-fns/addDays';
import { startOfToday } from 'date-fns/startOfToday';
import { PolicyFields } from './parts';

const nothing = { insurer: '', date: '' };
const testIds = { INSURER_INPUT: 'insurer', DATE_PICKER: 'date' };

test('confirming the day that is shown keeps a date that was chosen in another time zone', async () => {
  const open = jest.spyOn(DateTimePickerAndroid, 'open').mockImplementation(() => {});
  const onChange = jest.fn();
  const inDays = (days: number) => addDays(startOfToday(), days);
  // 19 hours past local midnight, as the start of a day chosen in another zone can look here.
  const policyExpiryDate = new Date(inDays(30).getTime() + 19 * 3_600_000);
  await render(
    <PolicyFields policy={{ policyExpiryDate }} events={nothing} {...{ onChange, testIds }} />,
  );
  // Each press opens the dialog anew, so the options of the latest call hold the current handler.
  const choose = async (date: Date) => {
    await fireEvent.press(screen.getByTestId('date-picker-button'));
    await open.mock.lastCall![0].onValueChange!(
      { nativeEvent: { timestamp: 0, utcOffset: 0 } },
      date,
    );
  };

  await choose(policyExpiryDate);
  expect(onChange).not.toHaveBeenCalled();
  await choose(inDays(31));
  expect(onChange).toHaveBeenCalledWith('policyExpiryDate', inDays(31));
});
