import { fireEvent, render, screen } from '@testing-library/react-native';
import { ActionMenu } from './ActionMenu';

test('runs what is pressed and stays open; an entry at work does not react', async () => {
  const remove = jest.fn();
  const move = jest.fn();
  const onDismiss = jest.fn();
  await render(
    <ActionMenu
      visible
      onDismiss={onDismiss}
      actions={[
        { label: 'Delete', action: remove },
        { label: 'Move', action: move, loading: true },
      ]}
    />,
  );
  await fireEvent.press(screen.getByText('Delete'));
  await fireEvent.press(screen.getByText('Move'));
  expect(remove).toHaveBeenCalledTimes(1);
  expect(move).not.toHaveBeenCalled();
  expect(onDismiss).not.toHaveBeenCalled();
  expect(screen.getByText('Move')).toBeTruthy();
});
