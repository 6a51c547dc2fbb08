/*
 * Checks what a modal owes its caller: it reports presses and waits to be hidden, keeps Android's
 * back button from the screen beneath, follows the window's width, hides the rest from screen
 * readers and passes styles on to its buttons. The tests render the real component and find its
 * parts by test id or text.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { BackHandler, Dimensions, StyleSheet, Text } from 'react-native';
import { Button } from '../Button';
import { DropdownProvider } from '../Dropdown';
import { Modal } from './Modal';

/**
 * Flattened, because the card's style is an array and the width comes from just one of its
 * entries.
 */
const cardStyle = () =>
  StyleSheet.flatten(screen.getByTestId(Modal.testIds.MODAL_VIEW).props.style);

test('a press beside the card tells the caller, and the modal stays until it is hidden', async () => {
  const onClose = jest.fn();
  await render(<Modal visible title="Leave without saving?" onClose={onClose} />);

  // A press on the card must not count as one beside it.
  await fireEvent.press(screen.getByText('Leave without saving?'));
  expect(onClose).not.toHaveBeenCalled();

  await fireEvent.press(screen.getByTestId(Modal.testIds.OUTER));
  expect(onClose).toHaveBeenCalledTimes(1);
  screen.getByText('Leave without saving?');

  await screen.rerender(<Modal visible={false} title="Leave without saving?" onClose={onClose} />);
  expect(screen.queryByText('Leave without saving?')).toBeNull();
});

test('a modal that must be answered ignores presses beside the card', async () => {
  const onClose = jest.fn();
  await render(<Modal visible allowNonInteractiveDismissal={false} onClose={onClose} />);
  await fireEvent.press(screen.getByTestId(Modal.testIds.OUTER));
  expect(onClose).not.toHaveBeenCalled();
});

test("Android's back button neither closes the modal nor reaches the screen beneath", async () => {
  // Plays the screen beneath: returning true says that it handled the press.
  const goBack = jest.fn(() => true);
  const listeners = [goBack];
  // A plain list takes the place of the native handler, and remove takes the listener out of it
  // again.
  jest.spyOn(BackHandler, 'addEventListener').mockImplementation((_, listener) => {
    listeners.push(listener as typeof goBack);
    return { remove: () => void listeners.splice(listeners.indexOf(listener as typeof goBack), 1) };
  });
  // Goes from the newest listener to the oldest and stops at the first that returns true, as
  // Android does.
  const pressBack = () => listeners.findLast(listener => listener());

  await render(<Modal visible title="Open" />);
  pressBack();
  expect(goBack).not.toHaveBeenCalled();
  screen.getByText('Open');

  await screen.rerender(<Modal visible={false} title="Open" />);
  pressBack();
  expect(goBack).toHaveBeenCalledTimes(1);
});

test('the card is 344 wide from a window of 600 on, also when the window changes', async () => {
  const resize = (width: number) =>
    act(() => Dimensions.set({ window: { width, height: 800, scale: 1, fontScale: 1 } }));
  // One below the limit, set before the first render; the next resize then shows that an open
  // modal follows the window.
  await resize(599);
  await render(<Modal visible />);
  expect(cardStyle().width).toBeUndefined();
  await resize(600);
  expect(cardStyle().width).toBe(344);
});

test('a screen reader passes over the screen beneath until the modal is gone', async () => {
  const app = (visible: boolean) => (
    <DropdownProvider>
      <Text>Beneath</Text>
      <Modal visible={visible} />
    </DropdownProvider>
  );
  await render(app(true));
  // Queries leave out elements hidden from screen readers by default, so the text can be mounted
  // and still not be found.
  expect(screen.queryByText('Beneath')).toBeNull();
  await screen.rerender(app(false));
  expect(screen.getByText('Beneath')).toBeVisible();
});

test("a button's style reaches the button itself", async () => {
  const buttonStyle = { backgroundColor: 'black' };
  await render(<Modal visible buttons={[{ buttonLabel: 'Leave', buttonStyle }]} />);
  expect(screen.getByTestId(Button.testIds.INNER)).toHaveStyle(buttonStyle);
});
