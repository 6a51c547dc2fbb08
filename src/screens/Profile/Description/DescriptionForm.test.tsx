/*
 * Tests that the form stops waiting and shows its error after fifteen seconds without an answer.
 */
import { act, render, screen } from '@testing-library/react-native';
import { DescriptionForm } from './DescriptionForm';
import { PROFILE_DESCRIPTION_ERROR } from './texts';

// Neither a profile nor an error: the state of a read still under way.
jest.mock('./useProfileDescription', () => ({
  useProfileDescription: () => ({ hookState: null }),
}));
afterEach(() => jest.useRealTimers());

it('gives up on a record that is never delivered', async () => {
  jest.useFakeTimers();
  await render(<DescriptionForm layout={() => null} />);
  expect(screen.queryByText(PROFILE_DESCRIPTION_ERROR.HEADER)).toBeNull();
  await act(() => jest.advanceTimersByTime(15_000));
  expect(screen.getByText(PROFILE_DESCRIPTION_ERROR.HEADER)).toBeTruthy();
});
