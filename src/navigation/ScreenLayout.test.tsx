import { TapShield } from '@bwk/kit/overlay';
import { NavigationContext } from '@react-navigation/native';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { lazyScreen } from './lazyScreen';
import { ScreenLayout } from './ScreenLayout';

it('lets the member try again when the code of a screen did not load', async () => {
  jest.spyOn(console, 'error').mockImplementation(() => {});
  const load = jest.fn(async () => () => <Text>Insights</Text>);
  load.mockRejectedValueOnce(new Error('Loading the file failed'));
  const Insights = lazyScreen(load);

  await render(
    <ScreenLayout>
      <Insights />
    </ScreenLayout>,
  );
  await act(async () => {});
  expect(screen.getByText('Sorry, something went wrong')).toBeOnTheScreen();

  await fireEvent.press(screen.getByText('Refresh page'));
  expect(await screen.findByText('Insights')).toBeOnTheScreen();
});

it('tries again by itself when the member comes back to the screen, or opens it again', async () => {
  jest.spyOn(console, 'error').mockImplementation(() => {});
  const load = jest.fn(async () => () => <Text>Insights</Text>);
  for (let count = 0; count < 2; count++) load.mockRejectedValueOnce(new Error('No signal'));
  const Insights = lazyScreen(load);
  let comeBack = () => {};
  const addListener = (_: string, listener: () => void) => {
    comeBack = listener;
    return () => {};
  };
  const open = () =>
    render(
      <NavigationContext.Provider value={{ addListener, isFocused: () => true } as any}>
        <ScreenLayout>
          <Insights />
        </ScreenLayout>
      </NavigationContext.Provider>,
    );

  const { unmount } = await open();
  expect(await screen.findByText('Sorry, something went wrong')).toBeOnTheScreen();
  await unmount();
  await open();
  expect(await screen.findByText('Sorry, something went wrong')).toBeOnTheScreen();
  expect(load).toHaveBeenCalledTimes(2);
  await act(async () => comeBack());
  expect(await screen.findByText('Insights')).toBeOnTheScreen();
});

it('takes presses only when a double tap is over, counted from when the screen is there', async () => {
  jest.useFakeTimers();
  let finishLoading = (_: () => null) => {};
  const Jobs = lazyScreen(() => new Promise<() => null>(resolve => (finishLoading = resolve)));
  await render(
    <ScreenLayout>
      <Jobs />
    </ScreenLayout>,
  );
  await act(() => jest.advanceTimersByTimeAsync(1000));
  await act(async () => finishLoading(() => null));
  await act(() => jest.advanceTimersByTimeAsync(350));
  expect(screen.getByTestId(TapShield.testIds.ROOT)).toBeOnTheScreen();
  await act(() => jest.advanceTimersByTimeAsync(100));
  expect(screen.queryByTestId(TapShield.testIds.ROOT)).toBeNull();
  jest.useRealTimers();
});
