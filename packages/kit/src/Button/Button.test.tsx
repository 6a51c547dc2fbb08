/*
 * Checks the button through what a user meets: its announced name, its response to presses and its
 * look in the loading, disabled and pressed states. Elements are found by role or text where
 * possible, and by test id for parts that have neither, such as the spinner and the inner box that
 * carries the colours.
 */
import { palette } from '@bwk/style';
import { fireEvent, render, screen } from '@testing-library/react-native';
import { Button } from './Button';

const { INNER, LOADER, ICON } = Button.testIds;

test('is announced by its label or the one given, and can be pressed', async () => {
  const onPress = jest.fn();
  await render(<Button label="Save" accessibilityLabel="Save the quote" onPress={onPress} />);
  await fireEvent.press(screen.getByRole('button', { name: 'Save the quote' }));
  expect(onPress).toHaveBeenCalledTimes(1);
});

test('while loading it ignores presses, but is not announced as disabled', async () => {
  const onPress = jest.fn();
  // A function of the flag, so the rerender below changes nothing but `isLoading`.
  const button = (isLoading: boolean) => (
    <Button label="Save" iconStart="check" isLoading={isLoading} onPress={onPress} />
  );
  await render(button(true));
  await fireEvent.press(screen.getByText('Save'));
  expect(onPress).not.toHaveBeenCalled();
  // Separates loading from disabled: the press was ignored, yet the button must still count as
  // enabled.
  expect(screen.getByRole('button')).toBeEnabled();
  expect(screen.getByTestId(LOADER)).toBeOnTheScreen();
  // The spinner takes the icon's place, so the two are never shown together.
  expect(screen.queryByTestId(ICON)).toBeNull();

  await screen.rerender(button(false));
  expect(screen.getByTestId(ICON)).toBeOnTheScreen();
});

test('disabled it is greyed, announced so, and ignores presses', async () => {
  const onPress = jest.fn();
  await render(<Button label="Save" isDisabled onPress={onPress} />);
  // Pressing the text checks that a touch on the label can't get through either.
  await fireEvent.press(screen.getByText('Save'));
  expect(onPress).not.toHaveBeenCalled();
  expect(screen.getByRole('button')).toBeDisabled();
  expect(screen.getByTestId(INNER)).toHaveStyle({
    backgroundColor: palette.tessal.tokenColorLightGrey,
  });
});

test('a pressed outline button changes its border, not its background', async () => {
  await render(<Button label="Back" variant="outlineSecondary" />);
  // Only `pressIn` is fired, which holds the button in its pressed look until `pressOut` below.
  await fireEvent(screen.getByRole('button'), 'pressIn');
  expect(screen.getByTestId(INNER)).toHaveStyle({
    backgroundColor: undefined,
    borderColor: palette.system.tokenLegacyColorBorderDisabled,
  });
  // The release must bring the first border colour back.
  await fireEvent(screen.getByRole('button'), 'pressOut');
  expect(screen.getByTestId(INNER)).toHaveStyle({
    borderColor: palette.tessal.tokenColorPrimaryBlue,
  });
});
