/*
 * Checks that a library that fails to load gives an error screen whose button loads again.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { SOMETHING_WENT_WRONG } from '@/config';
import { AccreditationsCreate } from './AccreditationsCreate';

const mockRefetch = jest.fn();
// Jest lifts this call above the imports, and its factory may use mockRefetch because the name
// starts with "mock".
jest.mock('@tanstack/react-query', () => ({
  useQuery: () => ({ error: new Error('No signal'), refetch: mockRefetch }),
}));

it('offers no empty choice when the library cannot be read, but a second try', async () => {
  await render(<AccreditationsCreate />);
  expect(screen.getByText(SOMETHING_WENT_WRONG)).toBeTruthy();
  await fireEvent.press(screen.getByText('Refresh page'));
  expect(mockRefetch).toHaveBeenCalled();
});
