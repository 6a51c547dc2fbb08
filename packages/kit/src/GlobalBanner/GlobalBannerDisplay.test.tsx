/*
 * Checks which banner shows, how often views are counted and when the status bar changes. The last
 * of these is watched at the native module, where the style arrives after passing through
 * `DelayedStatusBar` and React Native's own component.
 */
import { act, render, screen } from '@testing-library/react-native';
// @ts-expect-error: React Native has no types for it.
import nativeStatusBar from 'react-native/Libraries/Components/StatusBar/NativeStatusBarManagerAndroid';
import { GlobalBannerDisplay } from './GlobalBannerDisplay';

// A fixed inset spares the tests a provider; the rest of the module stays real.
jest.mock('react-native-safe-area-context', () => ({
  ...jest.requireActual('react-native-safe-area-context'),
  useSafeAreaInsets: () => ({ top: 24, right: 0, bottom: 0, left: 0 }),
}));

const banner = (id: string) => ({
  id,
  primaryLabel: `Banner **${id}**`,
  buttonText: 'Go',
  onPress: jest.fn(),
  onDismiss: jest.fn(),
  onViewed: jest.fn(async () => {}),
});

afterEach(() => jest.useRealTimers());

test('shows the first banner only, and counts a view for each that comes forward', async () => {
  const [first, second] = [banner('one'), banner('two')];
  await render(<GlobalBannerDisplay banners={[first, second]} />);
  screen.getByText('one');
  expect(screen.queryByText('two')).toBeNull();
  expect(second.onViewed).not.toHaveBeenCalled();

  // The banner is a new object with the same `onViewed` and the same id, so it is updated in place
  // and counts no second view.
  await screen.rerender(
    <GlobalBannerDisplay banners={[{ ...first, buttonText: 'Changed' }, second]} />,
  );
  expect(first.onViewed).toHaveBeenCalledTimes(1);

  await screen.rerender(<GlobalBannerDisplay banners={[second]} />);
  screen.getByText('two');
  expect(second.onViewed).toHaveBeenCalledTimes(1);
});

test('the status bar follows half a second later, and only the last change counts', async () => {
  jest.useFakeTimers();
  const setStyle = jest.spyOn(nativeStatusBar, 'setStyle').mockImplementation();
  // `act` applies the state changes that the timers cause before the test goes on.
  const wait = (milliseconds: number) => act(() => jest.advanceTimersByTime(milliseconds));

  await render(<GlobalBannerDisplay banners={[]} />);
  await screen.rerender(<GlobalBannerDisplay banners={[banner('one')]} />);
  // At 400 of 500 milliseconds the banner goes away again, which clears the pending change to
  // light.
  await wait(400);
  await screen.rerender(<GlobalBannerDisplay banners={[]} />);
  await wait(600);
  expect(setStyle).not.toHaveBeenCalledWith('light-content');

  await screen.rerender(<GlobalBannerDisplay banners={[banner('one')]} />);
  await wait(500);
  // The first wait ends the delay and redraws; this one runs what the status bar schedules from
  // there.
  await wait(1);
  expect(setStyle).toHaveBeenLastCalledWith('light-content');
});
