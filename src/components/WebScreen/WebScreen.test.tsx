/*
 * Tests the rules of `WebScreen` without a web view: `WebPage` is replaced by a component that
 * draws nothing, and `page` returns the props it was last given. The tests act through those
 * props, asking `mayLoad` about an address or reporting a move with `onNavigate`, and then watch
 * what the screen does.
 */
import { act, render, screen } from '@testing-library/react-native';
import { BackHandler } from 'react-native';
import { config } from '@/config';
import { openLink } from '@/services/device';
import { WebPage } from './WebPage';
import { WebScreen } from './WebScreen';
import type { WebPageProps } from './webPageTypes';

jest.mock('@/services/device', () => ({
  ...jest.requireActual('@/services/device'),
  openLink: jest.fn(async () => {}),
}));
jest.mock('./WebPage', () => ({ WebPage: jest.fn(() => null) }));
jest.mock('@react-navigation/native', () => ({
  ...jest.requireActual('@react-navigation/native'),
  useNavigation: () => ({ goBack: jest.fn() }),
}));

/**
 * Call it again after a render, as a kept object would hold the callbacks and the `uri` of an
 * earlier one.
 */
const page = () => jest.mocked(WebPage).mock.lastCall![0] as WebPageProps;
const home = config.memberAppBaseUrl;
const own = `${home}/offers`;

beforeEach(() => jest.clearAllMocks());

/**
 * `inside` means that `mayLoad` agrees, `device` that it declines but passes the address to
 * `openLink`, and `nowhere` that it declines and does nothing more.
 */
type Outcome = 'inside' | 'device' | 'nowhere';

// Several refused addresses begin like the member address or put another host behind an `@`, so a
// comparison of prefixes would let them in. For a foreign web address, `allowExternalLinks` leads
// to the device and `disableDomainRestriction` to the page itself. File, content and script
// addresses stay closed even with `allowExternalLinks`.
test.each<[string, object, Outcome]>([
  [own, {}, 'inside'],
  [home, {}, 'inside'],
  [`${home}?tok=1`, {}, 'inside'],
  [config.vettingUrl, {}, 'inside'],
  [`${home}.evil.example/`, {}, 'nowhere'],
  [`${home}-evil/`, {}, 'nowhere'],
  [home.replace('://', '://me@'), {}, 'nowhere'],
  [home.replace(/:\d+/, '@evil.example'), {}, 'nowhere'],
  [home.replace(/:\d+/, ':1'), {}, 'nowhere'],
  ['https://outside.example/', {}, 'nowhere'],
  ['https://outside.example/', { allowExternalLinks: true }, 'device'],
  ['https://outside.example/', { disableDomainRestriction: true }, 'inside'],
  ['mailto:a@b.example', {}, 'device'],
  ['tel:02079460000', { disableDomainRestriction: true }, 'device'],
  [
    'tel:02079460000',
    { disableDomainRestriction: true, onShouldStartLoadWithRequest: () => false },
    'nowhere',
  ],
  [own, { onShouldStartLoadWithRequest: () => false }, 'nowhere'],
  ['file:///data/secret', { allowExternalLinks: true }, 'nowhere'],
  ['Content://contacts', { allowExternalLinks: true }, 'nowhere'],
  ['java\tscript:alert(1)', { allowExternalLinks: true }, 'nowhere'],
  ['about:blank', { disableDomainRestriction: true }, 'nowhere'],
])('%s with %j goes %s', async (url, props, outcome) => {
  await render(<WebScreen uri={own} {...props} />);
  // Has to run before the calls of `openLink` are counted, since the handing over happens inside
  // it.
  const isLoaded = page().mayLoad({ url, navigationType: 'click' });
  const isHandedOver = jest.mocked(openLink).mock.calls.length > 0;
  expect(isLoaded ? 'inside' : isHandedOver ? 'device' : 'nowhere').toBe(outcome);
});

test('the phone’s back key walks the pages first, then leaves the screen', async () => {
  const listen = jest.spyOn(BackHandler, 'addEventListener');
  await render(<WebScreen uri={own} />);
  expect(listen).not.toHaveBeenCalled();

  await act(() => page().onNavigate({ url: `${own}/tool-hire`, canGoBack: true }));
  expect(screen.getByTestId('webscreen-button')).toBeTruthy();
  const goBack = jest.fn();
  // The mocked page never fills the ref, so the test puts a `goBack` there for the back key to
  // reach.
  (page().ref as { current: unknown }).current = { goBack };
  expect(listen.mock.lastCall![1]()).toBe(true);
  expect(goBack).toHaveBeenCalledTimes(1);

  // `canGoBack` is still true, so it is the new address that takes the button away.
  await act(() => page().onNavigate({ url: `${home}/privacy`, canGoBack: true }));
  expect(screen.queryByTestId('webscreen-button')).toBeNull();
});

test('forced reloading always starts from the first address', async () => {
  // The first reading of the clock gives 1 and later ones 2. In the last address `t=2` follows
  // `a=1` directly, so the earlier `t=1` was not carried over.
  jest.spyOn(Date, 'now').mockReturnValueOnce(1).mockReturnValue(2);
  const { rerender } = await render(<WebScreen uri={`${own}?a=1`} forceReload />);
  expect(page().uri).toBe(`${own}?a=1&t=1`);
  await rerender(<WebScreen uri={`${own}?a=1`} />);
  await rerender(<WebScreen uri={`${own}?a=1`} forceReload />);
  expect(page().uri).toBe(`${own}?a=1&t=2`);
});
