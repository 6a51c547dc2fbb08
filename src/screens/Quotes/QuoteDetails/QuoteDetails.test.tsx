import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { hideToast } from '@/components';
import { completeQuote } from '../rules/newQuote';
import { QuoteDetails } from './QuoteDetails';

jest.mock('@react-navigation/native', () => {
  const navigation = {
    setOptions: () => {},
    addListener: () => () => {},
    isFocused: () => true,
  };
  return {
    ...jest.requireActual('@react-navigation/native'),
    useNavigation: () => navigation,
    useRoute: () => ({ key: 'quote', name: 'Quote' }),
  };
});
jest.mock('../hooks/useQuoteNavigation', () => ({ useQuoteNavigation: () => ({}) }));

const homeownerDetails = { name: 'Zoë', address: '1 High Street', city: 'Bath', postcode: 'BA1' };
const stored = completeQuote({ quoteId: 'q', title: 'Roof', homeownerDetails }, new Date());
const onSaved = jest.fn();
const onLeave = jest.fn();
beforeEach(() => jest.clearAllMocks());
afterEach(() => hideToast());
const title = () => screen.getByLabelText('Quote title');

let onSave: () => Promise<void>;

const editor = ({ isNew = false, ...fields }) => (
  <QuoteDetails
    isNew={isNew}
    initialState={{ ...stored, ...fields }}
    onSave={onSave}
    onSaved={onSaved}
    onLeave={onLeave}
  />
);

/** Changes the title and presses "Save". Returns what answers that. */
async function save({ isNew = false } = {}) {
  let answer = () => {};
  const isAnswered = new Promise<void>(resolve => {
    answer = resolve;
  });
  onSave = () => isAnswered;
  await render(editor({ isNew }));
  await fireEvent.changeText(title(), 'Slates');
  await fireEvent.press(screen.getByTestId('quote-details-save-button'));
  return () => act(async () => answer());
}

test('what is typed back during a save is unsaved, though the old record still shows it', async () => {
  const answer = await save();
  await fireEvent.changeText(title(), 'Roof');
  await fireEvent.press(screen.getByTestId('quote-details-cross-nav-button'));
  await answer();
  expect(screen.getByText('Discard changes?')).toBeOnTheScreen();
  expect(onLeave).not.toHaveBeenCalled();
});

test('a new quote that was saved beneath an open sheet can be left', async () => {
  const answer = await save({ isNew: true });
  await fireEvent.press(screen.getByText('Add terms'));
  await fireEvent.changeText(screen.getByLabelText('Terms and conditions'), 'Cash');
  await answer();
  expect(onSaved).not.toHaveBeenCalled();
  expect(title()).toHaveDisplayValue('Slates');
  await fireEvent.press(screen.getByLabelText('Close'));
  await fireEvent.press(screen.getByTestId('quote-details-cross-nav-button'));
  expect(onLeave).toHaveBeenCalledTimes(1);
});
