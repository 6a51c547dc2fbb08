/*
 * Follows one hook instance from the starting link, through its delivery and a new `linking`, to a
 * link that arrives with no navigation ready.
 */
import { findFocusedRoute } from '@react-navigation/native';
import { act, renderHook } from '@testing-library/react-native';
import type { AppLinking, NavigationFlags } from '@/navigation';
import { MainNavigationType } from '@/navigation';
import { messaging } from '@/services/push/messaging';
import { createNavigationLinks } from '../links/NavigationLinksContextProvider';
import { useIncomingLinks } from './useIncomingLinks';

/**
 * Returns a new object each time, so a rerender makes the hook subscribe again.
 */
const newLinking = () =>
  createNavigationLinks(MainNavigationType.BOTTOM_TABS, {} as NavigationFlags, true).linkingOptions;

it('hands each link to one navigation: that of the start, and one tapped while offline', async () => {
  const { getInitialLink, onLink } = jest.mocked(messaging);
  getInitialLink.mockResolvedValue('bwktraderapp://offers');
  const { result, rerender } = await renderHook(
    (linking?: AppLinking) => useIncomingLinks(linking, true),
    {
      initialProps: newLinking(),
    },
  );
  const firstScreen = () =>
    result.current.initialState && findFocusedRoute(result.current.initialState)?.name;
  expect(firstScreen()).toBe('Offers & discounts');

  await act(async () => result.current.onDelivered());
  // The hook asks for the starting link only once, so the new `linking` doesn't bring it back.
  await rerender(newLinking());
  expect(firstScreen()).toBeUndefined();

  // The last call holds the listener of the newest subscription.
  await act(async () => onLink.mock.lastCall?.[0]('bwktraderapp://jobs/7'));
  expect(firstScreen()).toBe('Job Details');
});
