import { renderHook } from '@testing-library/react-native';
import { useOpportunity } from './useOpportunity';

const mockNavigation = { canGoBack: () => true, goBack: jest.fn(), setOptions: () => {} };
let mockIsFocused = false;
jest.mock('@react-navigation/native', () => ({
  ...jest.requireActual('@react-navigation/native'),
  useNavigation: () => mockNavigation,
  useIsFocused: () => mockIsFocused,
}));
jest.mock('./useExpressInterest', () => ({
  useCreditsUnderWay: () => 0,
  useExpressInterest: () => ({}),
}));
const mockJob = { id: 'A', closedByHomeowner: true };
jest.mock('../hooks/records', () => ({
  useJob: () => ({ job: mockJob }),
  useLead: () => ({}),
  useTrade: () => ({}),
}));

test('a job that is closed beneath another screen leaves that one open', async () => {
  const { rerender } = await renderHook(() => useOpportunity('A'));
  expect(mockNavigation.goBack).not.toHaveBeenCalled();
  mockIsFocused = true;
  await rerender({});
  expect(mockNavigation.goBack).toHaveBeenCalledTimes(1);
});
