import { findFocusedRoute } from '@react-navigation/native';
import { config } from '@/config';
import type { NavigationFlags } from '@/navigation';
import { MainNavigationType } from '@/navigation';
import { openInBrowser } from '@/services/device';
import { messaging } from '@/services/push/messaging';
import { sinks } from '@/services/telemetry/sinks';
import { createNavigationLinks } from '../routeRegistry/NavigationLinksContextProvider';
import { getInitialURL } from './deepLinking';
import { getStateFromLink } from './openLink';

jest.mock('@/services/device', () => ({
  ...jest.requireActual('@/services/device'),
  openInBrowser: jest.fn(async () => {}),
}));

const linkingFor = (flags: Partial<NavigationFlags>) =>
  createNavigationLinks(MainNavigationType.BOTTOM_TABS, flags as NavigationFlags, true)
    .linkingOptions!;
const linking = linkingFor({});

const screenOf = (link: string, options = linking) => {
  const state = getStateFromLink(link, options);
  return state && findFocusedRoute(state)?.name;
};

it.each([
  ['bwktraderapp://insights', 'Insights'],
  ['bwktraderapp://m/my-stats', 'Insights'],
  ['bwktraderapp://MY-STATS', 'Insights'],
  ['bwktraderapp://my-stats/', 'Page not found'],
  [`${config.webAppUrl}/m/work-alert`, 'All Jobs'],
  ['bwktraderapp://jobs/new', 'New'],
  ['bwktraderapp://jobs/calls-sms', 'Calls/SMS'],
  ['bwktraderapp://jobs/7Hx2', 'Job Details'],
  ['bwktraderapp://dashboard', undefined],
  ['bwktraderapp://opportunities/help', 'Jobs'],
  ['bwktraderapp://nonsense', 'Page not found'],
  // Ids that would name another document.
  ['bwktraderapp://jobs/a%2Fb', 'Page not found'],
  ['bwktraderapp://insights?jobId=../other', 'Page not found'],
  ['bwktraderapp://jobs/7Hx2?utm_id=&gclid=a/b', 'Job Details'],
  ['bwktraderapp://jobs/%E0%A4%A', 'Page not found'],
  // The sign-in's own redirect, and somebody else's address.
  [`bwktraderapp://${config.identityServerRedirectPath}?code=1`, undefined],
  [`${config.webAppUrl}.evil.example/insights`, undefined],
])('%s leads to %s', (link, screen) => {
  expect(screenOf(link)).toBe(screen);
});

it('opens the help of the jobs board for those who have it', () => {
  const withJobsBoard = linkingFor({ enableJobsBoard: true });
  expect(screenOf('bwktraderapp://opportunities/help', withJobsBoard)).toBe('Opportunities help');
});

it.each([
  ['company-logo', 'Profile'],
  ['contact-preferences', 'Marketing preferences'],
  ['manage-albums', 'Photos'],
  ['my-feedback', 'Overview'],
  ['my-locations', 'Work radius'],
  ['pay-brindlewick', 'Pay Brindlewick'],
  ['profile-text', 'Profile description'],
  ['vetting-information', 'Accreditations'],
  ['whistle-blower', 'Whistleblower'],
  // Fixed words that stand where an id could.
  ['accreditations/create', 'Add new Accreditation'],
  ['photos/albums/create', 'Create album'],
  ['opportunities/awaiting-response', 'awaiting response'],
])('%s leads to %s when Reviews and Photos are no tabs', (path, screen) => {
  const options = linkingFor({ enableChatExperience: true, enableJobsBoard: true });
  expect(screenOf(`${config.webAppUrl}/${path}`, options)).toBe(screen);
});

it('keeps the tabs beneath the page that a bad id leads to', () => {
  expect(getStateFromLink('bwktraderapp://jobs/a%2Fb', linking)?.routes).toMatchObject([
    { name: 'BottomTabNavigation' },
    // Without its first "/" a browser would look for it beneath the page before.
    { name: 'Page not found', path: '/not-found' },
  ]);
});

it('reads links for a member who has every feature', () => {
  const withAll = linkingFor(new Proxy({}, { get: () => true }));
  expect(screenOf('bwktraderapp://quotes/quote/new', withAll)).toBe('Blank Quote');
  expect(screenOf('bwktraderapp://quotes/quote/q1', withAll)).toBe('Existing Quote');
});

describe('the start link', () => {
  const { getInitialLink, getInitialNotification } = jest.mocked(messaging);

  it.each([
    ['bwktraderapp://payments', `${config.webAppUrl}/payments`],
    ['bwktraderapp://.evil.example/payments', `${config.webAppUrl}/.evil.example/payments`],
    ['bwktraderapp:////evil.example/payments', `${config.webAppUrl}/evil.example/payments`],
    ['bwktraderapp://insights?platform=web', `${config.webAppUrl}/insights?platform=web`],
  ])('%s opens the web app, and nothing but the web app', async (link, page) => {
    getInitialLink.mockResolvedValueOnce(link);
    expect(await getInitialURL(linking.config.screens)).toBeUndefined();
    expect(openInBrowser).toHaveBeenLastCalledWith(page);
  });

  it('is that of the tapped push when the device has none, or fails to say', async () => {
    getInitialLink.mockRejectedValueOnce(new Error('no intent'));
    getInitialNotification.mockResolvedValueOnce({
      messageId: 'm1',
      data: { screen: 'work-alert', url: 'https://other.example' },
    });
    expect(await getInitialURL(linking.config.screens)).toBe('bwktraderapp://jobs/all');
    expect(sinks.firebaseAnalytics.logEvent).toHaveBeenLastCalledWith('bwk_notification_opened', {
      message_id: 'm1',
      message_url: 'bwktraderapp://jobs/all',
    });
  });

  it.each([
    ['Jobs', 'bwktraderapp://jobs/new'],
    ['Job Details', 'bwktraderapp://jobs/7Hx2'],
  ])("falls back on the push's address when the name %s gives no link", async (screen, url) => {
    getInitialNotification.mockResolvedValueOnce({ data: { screen, url } });
    expect(await getInitialURL(linking.config.screens)).toBe(url);
  });
});
