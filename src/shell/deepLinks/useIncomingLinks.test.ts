/*
 * Drives useIncomingLinks with linking options from createNavigationLinks, while the messaging
 * service is a mock and the navigation a stub. The tests take the listeners that the hook
 * registered from the mocks' last calls, invoke them by hand and look at what reaches dispatch.
 * Whether the navigation is ready is shared state, so a test sets it before the step that depends
 * on it.
 */
import { findFocusedRoute } from '@react-navigation/native';
import { act, renderHook } from '@testing-library/react-native';
import { VETTING_SCREEN } from '@/config';
import { MainNavigationType, type NavigationFlags, setNavigationRef } from '@/navigation';
import { messaging } from '@/services/push/messaging';
import { logEvent } from '@/services/telemetry';
import { createNavigationLinks } from '../routeRegistry/NavigationLinksContextProvider';
import { useIncomingLinks } from './useIncomingLinks';

jest.mock('@/services/telemetry', () => ({
  ...jest.requireActual('@/services/telemetry'),
  logEvent: jest.fn(),
}));

const { getInitialLink, getInitialNotification, onLink, onNotificationOpenedApp } =
  jest.mocked(messaging);
const dispatch = jest.fn();
const showNavigation = (isReady: boolean) =>
  setNavigationRef({ isReady: () => isReady, dispatch } as never);

const newLinking = (isActive = true) =>
  createNavigationLinks(MainNavigationType.BOTTOM_TABS, {} as NavigationFlags, isActive)
    .linkingOptions;
const member = () => ({ linking: newLinking(), isSignedIn: true, isActive: true });
const applicant = () => ({ linking: newLinking(false), isSignedIn: true, isActive: false });
type Shown = ReturnType<typeof member>;

const start = (initialProps: Shown) =>
  renderHook(
    ({ linking, isSignedIn, isActive }: Shown) => useIncomingLinks(linking, isSignedIn, isActive),
    { initialProps },
  );

// clearAllMocks forgets calls but keeps resolved values, so the start link has to be set back to
// null here.
beforeEach(() => {
  jest.clearAllMocks();
  showNavigation(false);
  getInitialLink.mockResolvedValue(null);
});

it('hands the start link to one navigation', async () => {
  getInitialLink.mockResolvedValue('bwktraderapp://offers');
  const { result, rerender } = await start(member());
  const firstScreen = () =>
    result.current.initialState && findFocusedRoute(result.current.initialState)?.name;
  expect(firstScreen()).toBe('Offers & discounts');

  // Once delivered, the start link is dropped, and the next navigation must not begin at the same
  // page.
  await act(async () => result.current.onDelivered());
  await rerender(member());
  expect(firstScreen()).toBeUndefined();
});

it.each<[string, Shown, boolean]>([
  ['the splash', { linking: undefined, isSignedIn: false, isActive: false }, false],
  ['the error page', { linking: undefined, isSignedIn: true, isActive: true }, false],
  ['Welcome', { linking: newLinking(), isSignedIn: false, isActive: false }, true],
  ["the applicants' pages", applicant(), true],
  ['the offline page', member(), false],
])('keeps a push tapped during %s for the member, and logs it once', async (_, shown, isReady) => {
  const push = { messageId: 'm1', data: { url: 'bwktraderapp://jobs/7' } };
  showNavigation(isReady);
  const { result, rerender } = await start(shown);
  // Set only after the start, so that a hook that has already asked for its start link did not
  // find the push there. From here on it could arrive twice, once this way and once through the
  // listener.
  getInitialNotification.mockResolvedValue(push);
  await act(async () => onNotificationOpenedApp.mock.lastCall![0](push));
  // The log-in's own way back into the app doesn't take its place.
  await act(async () => onLink.mock.lastCall![0]('bwktraderapp://Welcome/?code=1'));
  expect(dispatch).not.toHaveBeenCalled();

  // The member's navigation is not ready during the rerender, so the push has to keep waiting
  // until onDelivered tries again. The second rerender then shows that it isn't sent twice.
  showNavigation(false);
  await rerender(member());
  showNavigation(true);
  await act(async () => result.current.onDelivered());
  await rerender(member());
  // Taken back before the assertions, so that a failing one doesn't leave the push to the next
  // test.
  getInitialNotification.mockResolvedValue(null);

  expect(dispatch).toHaveBeenCalledTimes(1);
  expect(JSON.stringify(dispatch.mock.lastCall)).toContain('Job Details');
  expect(logEvent).toHaveBeenCalledTimes(1);
});

// The link resolves within the applicants' own linking, so it doesn't wait for the approval as the
// job link above does.
it('opens at once what an applicant may see', async () => {
  showNavigation(true);
  await start(applicant());
  const push = { data: { url: 'bwktraderapp://vetting/pending' } };
  await act(async () => onNotificationOpenedApp.mock.lastCall![0](push));
  expect(JSON.stringify(dispatch.mock.lastCall)).toContain(VETTING_SCREEN);
});
