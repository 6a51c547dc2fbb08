/*
 * Tests the performance widget together with its real child components and rules, replacing the
 * session, telemetry, Firestore access, availability and navigation around it. Each test sets
 * mockDashboard or mockAvailability and then renders, since the mocks read these variables when
 * their hooks are called. Rendering and presses are awaited so that effects and state changes have
 * settled before the assertions.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { SOMETHING_WENT_WRONG } from '@/config';
import { DamagedDocumentError } from '@/services/firestore';
import { logEvent } from '@/services/telemetry';
import { ChannelPerformance } from './ChannelPerformance';

/**
 * Jest moves jest.mock calls above the other code and lets their factories refer to outer
 * variables only if the names begin with "mock", so the prefix must stay.
 */
let mockDashboard: [data: object | undefined, loading: boolean, error?: Error];
let mockAvailability: object;
const mockRequestAvailability = jest.fn();

jest.mock('@/session', () => ({ useUserContext: () => ({ companyId: 7 }) }));
// Keeps the real vocabulary, so the event names under test are the true ones, and replaces only
// logEvent.
jest.mock('@/services/telemetry', () => ({
  ...jest.requireActual('@/services/telemetry/vocabulary'),
  logEvent: jest.fn(),
}));
jest.mock('@/services/firestore/useFirestoreDocument', () => ({
  useFirestoreDocument: () => mockDashboard,
}));
// Always one waiting homeowner, which is where the "1 New homeowner" in the test without figures
// comes from.
jest.mock('@/services/firestore/operations', () => ({ countDocs: async () => 1 }));
// Builds a new object on each call, so a changed mockAvailability takes effect at the next render.
// The request function stays the same one, as the widget's focus callback depends on it.
jest.mock('@/screens/Profile/Availability/useAvailability', () => ({
  useAvailability: () => ({
    ...mockAvailability,
    requestAvailabilityData: mockRequestAvailability,
  }),
}));
jest.mock('@react-navigation/native', () => ({
  ...jest.requireActual('@react-navigation/native'),
  useNavigation: () => ({}),
  // There is no navigator here to give focus, so the effect runs on mount and again when the
  // callback changes.
  useFocusEffect: (effect: () => void) => require('react').useEffect(effect, [effect]),
}));

const show = () => render(<ChannelPerformance />);

/**
 * One rise, one fall and one unchanged figure, to cover the three wordings.
 */
const PERIOD = {
  phoneCall: { count: 9, percentage: 12.345 },
  sms: { count: 4, percentage: -8.5 },
  job: { count: 2, percentage: 0 },
};

beforeEach(() => {
  // Clears recorded calls but keeps implementations, so each test counts its own calls from zero.
  jest.clearAllMocks();
  mockDashboard = [undefined, false];
  mockAvailability = {};
});

// Guards the order inside the component: its hooks must run before it returns null for loading.
it('draws nothing while loading, but counts as viewed and asks for its data', async () => {
  mockDashboard = [undefined, true];
  await show();
  expect(screen.queryByText('Performance')).toBeNull();
  expect(jest.mocked(logEvent).mock.calls).toEqual([
    ['channel_performance_widget_viewed', undefined],
  ]);
  expect(mockRequestAvailability).toHaveBeenCalledTimes(1);
});

it('words each change for the chosen period', async () => {
  mockDashboard = [{ sevenDays: PERIOD, thirtyDays: PERIOD }, false];
  await show();
  // Nothing has been pressed yet: thirty days is the longest default period with figures, so it is
  // the one chosen at first.
  expect(screen.getByText('Up +12.345% in last 30 days')).toBeTruthy();
  expect(screen.getByText('Same as last week')).toBeTruthy();
  await fireEvent.press(screen.getByText('7d'));
  expect(screen.getByText('Down-8.5% in last week')).toBeTruthy();
});

it('without figures shows zeros, a note and who is waiting', async () => {
  await show();
  expect(screen.getByText('Your stats will appear here as your leads come in')).toBeTruthy();
  // One zero for each of the three cards.
  expect(screen.getAllByText('0')).toHaveLength(3);
  expect(screen.queryByText('Same as last week')).toBeNull();
  // Uses findByText because the count arrives from a promise after the first render.
  expect(await screen.findByText('1 New homeowner waiting on your response')).toBeTruthy();
});

// A failed read replaces the figures with a message, whereas a damaged document is shown like an
// absent one, with three zeros.
it.each([
  ['could not be read', new Error('No signal'), true],
  ['are damaged', new DamagedDocumentError(), false],
])('figures that %s', async (_, error, isFailure) => {
  mockDashboard = [undefined, false, error];
  await show();
  expect(!!screen.queryByText(SOMETHING_WENT_WRONG)).toBe(isFailure);
  expect(screen.queryAllByText('0')).toHaveLength(isFailure ? 0 : 3);
});

// The third row has two periods, too few to replace the default three. Of those, only 7d has
// figures, and ninetyDays gets no button at all.
it.each([
  [undefined, 3, []],
  [[], 3, []],
  [['sevenDays', 'ninetyDays'], 3, ['7d']],
  [['sevenDays', 'fourteenDays', 'thirtyDays', 'ninetyDays'], 4, ['7d', '14d', '30d', '90d']],
])('with %j there are %i periods, and %j can be chosen', async (periods, count, enabled) => {
  // An undefined list gives no document at all, while an empty list gives a document without
  // periods.
  mockDashboard = [periods && Object.fromEntries(periods.map(key => [key, PERIOD])), false];
  await show();
  expect(screen.getAllByRole('radio')).toHaveLength(count);
  expect(screen.queryAllByRole('radio', { disabled: false })).toHaveLength(enabled.length);
  for (const name of enabled) expect(screen.getByRole('radio', { name })).toBeEnabled();
});

// Debt wins when both reasons are present, and shows its prompt even while the trade is available.
// In the last row the failed request suppresses the prompt although tradeAvailable is false.
it.each([
  [[], true, false, []],
  [['Availability'], false, false, ["You're currently unavailable for work"]],
  [['Availability', 'Debt'], true, false, ["You're currently hidden from search"]],
  [['Debt'], false, false, ["You're currently hidden from search"]],
  [[], false, true, []],
])(
  'reasons %j, available %s, failed %s: %j',
  async (reasons, tradeAvailable, hasFailed, titles) => {
    mockAvailability = {
      availabilityData: { reasons, tradeAvailable },
      availabilityDataError: hasFailed,
    };
    await show();
    expect(screen.queryAllByText(/^You're currently/).map(text => text.props.children)).toEqual(
      titles,
    );
  },
);

// A renewal passes through a state with loading set and no data. The prompt must survive that
// state and go only when new data says the trade is available.
it('keeps its prompt while the availability is renewed', async () => {
  mockAvailability = { availabilityData: { reasons: [], tradeAvailable: false } };
  const { rerender } = await show();
  const prompt = "You're currently unavailable for work";
  mockAvailability = { availabilityDataLoading: true };
  await rerender(<ChannelPerformance />);
  expect(screen.getByText(prompt)).toBeOnTheScreen();
  mockAvailability = { availabilityData: { reasons: [], tradeAvailable: true } };
  await rerender(<ChannelPerformance />);
  expect(screen.queryByText(prompt)).toBeNull();
});
