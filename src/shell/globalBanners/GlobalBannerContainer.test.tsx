/*
 * Renders the container with the real banner rules and a faked clock, remote configuration,
 * navigation and review state. The helpers reduce the screen to the names of the visible banners
 * and the telemetry to event names, so that the tests can compare plain lists. The set-up makes
 * three banners eligible at once, and the tests then act on them, change the route or move the
 * clock.
 */
import { GlobalBanner } from '@bwk/kit';
import { useNavigation } from '@react-navigation/native';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { useHasRecentReviews } from '@/screens/Insights';
import { source } from '@/services/remoteConfig/source';
import { sinks } from '@/services/telemetry/sinks';
import { CompanyContext, clearBannerStorage } from '@/session';
import { GlobalBannerContainer } from './GlobalBannerContainer';

jest.mock('@/screens/Insights', () => ({ useHasRecentReviews: jest.fn() }));
jest.mock('@react-navigation/native', () => ({
  ...jest.requireActual('@react-navigation/native'),
  useNavigation: jest.fn(),
}));

const navigate = jest.fn();
/**
 * Parts of the primary labels. The label for expired insurance contains "missing" too, so a test
 * that brings it up would also find "photos".
 */
const banners = {
  insurance: /We still need/,
  photos: /missing/,
  reviews: /search position/,
};

/**
 * One album without images is enough for the photos banner, and the default route and tab are on
 * no banner's list of exclusions.
 */
const App = ({ route = 'More', tab = 'Some tab' }) => (
  <CompanyContext value={{ companyV2: { albums: [{ imageCount: 0 }] } } as any}>
    <GlobalBannerContainer currentRoutes={['Tabs', route, tab]} />
  </CompanyContext>
);

const open = (route?: string) => render(<App route={route} />);
const shown = () =>
  Object.entries(banners).flatMap(([name, text]) => (screen.queryByText(text) ? name : []));
const dismiss = () => fireEvent.press(screen.getByTestId(GlobalBanner.testIds.DISMISS_BUTTON));
const press = () => fireEvent.press(screen.getByRole('link'));
const loggedEvents = () =>
  jest.mocked(sinks.firebaseAnalytics.logEvent).mock.calls.map(([name]) => name);

// The clock starts at 22:10 UTC, which leaves room to move it within the same day and past
// midnight. Stored actions are cleared because on the same faked day they would hold banners back
// in the next test.
beforeEach(async () => {
  jest.clearAllMocks();
  jest.useFakeTimers({ now: new Date('2026-03-05T22:10:00Z'), doNotFake: ['nextTick'] });
  jest.mocked(useNavigation).mockReturnValue({ navigate });
  jest.mocked(useHasRecentReviews).mockReturnValue(false);
  jest
    .mocked(source.getValue)
    .mockImplementation(key => (key.startsWith('enable_banner') ? 'true' : undefined));
  await clearBannerStorage();
});

test('one banner at a time, the next as soon as one was acted on; each is seen once', async () => {
  await open();
  expect(shown()).toEqual(['insurance']);
  // A press empties the offer and the choice is made again. Insurance now has an action from
  // today, so photos come first.
  await press();
  expect(navigate).toHaveBeenCalledWith('Insurance (PLI)');
  expect(shown()).toEqual(['photos']);
  await dismiss();
  expect(shown()).toEqual(['reviews']);
  await dismiss();
  expect(shown()).toEqual([]);
  expect(loggedEvents()).toEqual([
    'optimise_banner_no_pli_viewed',
    'optimise_banner_no_pli_clicked',
    'optimise_banner_no_photos_viewed',
    'optimise_banner_no_photos_dismissed',
    'optimise_banner_no_reviews_viewed',
    'optimise_banner_no_reviews_dismissed',
  ]);
});

test('a dismissed banner stays away until the next day in UTC', async () => {
  await open();
  await dismiss();
  await screen.unmount();

  // Mounting again reads the stored history. The day is still "2026-03-05", so insurance is left
  // out; two minutes later it is "2026-03-06" and insurance is offered again.
  jest.setSystemTime(new Date('2026-03-05T23:59:00Z'));
  await open();
  expect(shown()).toEqual(['photos']);
  await screen.unmount();

  jest.setSystemTime(new Date('2026-03-06T00:01:00Z'));
  await open();
  expect(shown()).toEqual(['insurance']);
});

test('a banner makes way on the screen that it leads to', async () => {
  await open('Insurance (PLI)');
  expect(shown()).toEqual(['photos']);
  // Exclusion by route is applied on rendering, so insurance returns without a new choice.
  await screen.rerender(<App route="Photos" />);
  expect(shown()).toEqual(['insurance']);
});

test('the banner for reviews shows on one tab beside those that collect them, and leads there', async () => {
  jest
    .mocked(source.getValue)
    .mockImplementation(key => (key === 'enable_banner_no_reviews' ? 'true' : undefined));
  await open('Jobs');
  expect(shown()).toEqual([]);
  // Both tabs lie in the excluded Reviews screen and aren't the included one, so the banner stays
  // hidden.
  for (const tab of ['Overview', 'Request']) {
    await screen.rerender(<App route="Reviews" tab={tab} />);
    expect(shown()).toEqual([]);
  }
  await screen.rerender(<App route="Reviews" tab="Reviewers" />);
  expect(shown()).toEqual(['reviews']);
  await press();
  expect(navigate).toHaveBeenCalledWith('Reviews', { screen: 'Request' });
});

test('nothing shows before it is known whether there are reviews', async () => {
  jest.mocked(useHasRecentReviews).mockReturnValue(null);
  await open();
  expect(shown()).toEqual([]);
  // Any answer but null lets the choice be made, and true merely rules out the banner for reviews.
  jest.mocked(useHasRecentReviews).mockReturnValue(true);
  await act(() => screen.rerender(<App />));
  expect(shown()).toEqual(['insurance']);
});
