/*
 * Checks that the whole row acts as one press target, and that a left icon stands in for the
 * checkbox. The presses go to the label and to the mark, which have no handlers of their own, so
 * each must climb to the row.
 */
import { palette } from '@bwk/style';
import { fireEvent, render, screen } from '@testing-library/react-native';
import { Checkbox } from '../Checkbox';
import { CheckboxItem } from './CheckboxItem';

test('a press anywhere on the row reports once, to the handler of its state', async () => {
  const onPress = jest.fn();
  const onPressDisabled = jest.fn();
  const row = (disabled: boolean) => (
    <CheckboxItem
      label="Boilers"
      disabled={disabled}
      onPress={onPress}
      onPressDisabled={onPressDisabled}
    />
  );
  await render(row(false));
  await fireEvent.press(screen.getByText('Boilers'));
  await fireEvent.press(screen.getByTestId(Checkbox.testIds.ROOT));
  expect([onPress.mock.calls.length, onPressDisabled.mock.calls.length]).toEqual([2, 0]);

  // The same mocks carry on, so the first count must stay at 2 while the two new presses go to the
  // other handler.
  await screen.rerender(row(true));
  await fireEvent.press(screen.getByText('Boilers'));
  await fireEvent.press(screen.getByTestId(Checkbox.testIds.ROOT));
  expect([onPress.mock.calls.length, onPressDisabled.mock.calls.length]).toEqual([2, 2]);
});

test('an icon takes the place of the checkbox and turns green', async () => {
  await render(<CheckboxItem label="Logo" iconLeftId="star" isChecked />);
  expect(screen.queryByTestId(Checkbox.testIds.ROOT)).toBeNull();
  expect(screen.getByTestId(CheckboxItem.testIds.LEFT_ICON)).toHaveStyle({
    color: palette.tessal.tokenColorSystemGreen,
  });
});
