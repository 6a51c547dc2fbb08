/*
 * Walks one accordion through opening, a press while disabled, and closing, with the same mocks
 * and the same mounted component throughout.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { ChecklistAccordion } from './ChecklistAccordion';

test('shows its content and its warning only while open, and tells of both changes', async () => {
  const onOpen = jest.fn();
  const onClose = jest.fn();
  const accordion = (isDisabled = false) => (
    <ChecklistAccordion
      primaryItem="Insurance"
      errorMsg="Expires soon"
      onOpen={onOpen}
      onClose={onClose}
      isDisabled={isDisabled}
    >
      <Text>Upload</Text>
    </ChecklistAccordion>
  );
  await render(accordion());
  expect(screen.queryByText('Expires soon')).toBeNull();

  await fireEvent.press(screen.getByText('Insurance'));
  screen.getByText('Expires soon');
  screen.getByText('Upload');
  expect(onOpen).toHaveBeenCalledTimes(1);
  expect(onClose).not.toHaveBeenCalled();

  // Disabling an open accordion must not close it: the press is ignored and the content stays.
  await screen.rerender(accordion(true));
  await fireEvent.press(screen.getByText('Insurance'));
  screen.getByText('Upload');

  await screen.rerender(accordion());
  await fireEvent.press(screen.getByText('Insurance'));
  expect(screen.queryByText('Upload')).toBeNull();
  // A single call also proves that the press made while disabled wasn't reported.
  expect(onClose).toHaveBeenCalledTimes(1);
});
