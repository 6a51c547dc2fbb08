import { fireEvent, render, screen } from '@testing-library/react-native';
import { ExistingQuote } from './editorScreens';

let mockIsFocused: boolean;
let mockQuoteId: string;
const mockGoBack = jest.fn();

jest.mock('@react-navigation/native', () => ({
  ...jest.requireActual('@react-navigation/native'),
  useIsFocused: () => mockIsFocused,
  useNavigation: () => ({
    isFocused: () => mockIsFocused,
    canGoBack: () => true,
    goBack: mockGoBack,
  }),
  useRoute: () => ({ params: { quoteId: mockQuoteId } }),
}));
jest.mock('../hooks/useQuoteDetails', () => ({
  useQuoteDetails: (quoteId: string) => ({ data: { quoteId } }),
}));
jest.mock('./QuoteDetails', () => {
  const { Text } = require('react-native');
  return { QuoteDetails: ({ onSaved }: any) => <Text onPress={onSaved}>Save</Text> };
});

test.each([
  ['closes once it is in front', 'A', 1],
  ['closes no other quote that a link opens in its place', 'B', 0],
])('an editor whose save ended beneath another screen %s', async (_, nextId, closed) => {
  mockGoBack.mockClear();
  mockQuoteId = 'A';
  mockIsFocused = false;
  await render(<ExistingQuote />);
  await fireEvent.press(screen.getByText('Save'));
  expect(mockGoBack).not.toHaveBeenCalled();

  mockQuoteId = nextId;
  mockIsFocused = true;
  await screen.rerender(<ExistingQuote />);
  expect(mockGoBack).toHaveBeenCalledTimes(closed);
});
