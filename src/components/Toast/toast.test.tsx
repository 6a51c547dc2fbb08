import { TapShield } from '@bwk/kit/overlay';
import { PortalProvider } from '@gorhom/portal';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { AppState, type AppStateStatus } from 'react-native';
import Toast from 'react-native-toast-message';
import { sendLastWrites } from '@/services/sessionEnd';
import { Toaster } from './Toaster';
import { hideToast, showToast, showUndoToast } from './toast';

const [[, changeAppState]] = jest.mocked(AppState.addEventListener).mock.calls as never as [
  ['change', (state: AppStateStatus) => void],
];

beforeEach(async () => {
  jest.useFakeTimers();
  await render(
    <PortalProvider>
      <Toaster />
    </PortalProvider>,
  );
});

afterEach(() => jest.useRealTimers());

const wait = (time: number) => act(() => jest.advanceTimersByTime(time));

test.each([
  ['3 seconds by default', {}, 3000],
  ['3 seconds for a time of 0, though asked to stay', { visibilityTime: 0, autoHide: false }, 3000],
  ['as long as asked', { visibilityTime: 4000 }, 4000],
])('a toast shows for %s', async (_, options, time) => {
  const onHide = jest.fn();
  await act(() => showToast({ type: 'success', text1: 'Saved', onHide, ...options }));
  await wait(time - 10);
  expect(onHide).not.toHaveBeenCalled();
  await wait(20);
  expect(onHide).toHaveBeenCalledTimes(1);
  await wait(1000);
  expect(screen.queryByText('Saved')).toBeNull();
});

test('a toast that comes while the app is away is still there on return', async () => {
  AppState.currentState = 'background';
  await act(() => showToast({ type: 'error', text1: 'Not saved' }));
  await wait(60_000);
  AppState.currentState = 'active';
  await act(() => jest.mocked(AppState.addEventListener).mock.lastCall![1]('active'));
  await wait(2900);
  expect(screen.getByText('Not saved')).toBeOnTheScreen();
  await wait(200);
  await wait(1000);
  expect(screen.queryByText('Not saved')).toBeNull();
});

test('a failure keeps its time: what comes meanwhile waits, and only the latest of it shows', async () => {
  await act(() => showToast({ type: 'error', text1: 'Not saved' }));
  await wait(40);
  await act(() => {
    showToast({ text1: 'Sending' });
    showToast({ text1: 'Sent' });
  });
  await wait(2900);
  expect(screen.getByText('Not saved')).toBeOnTheScreen();
  await wait(100);
  expect(screen.getByText('Sent')).toBeOnTheScreen();
  await wait(3000);
  await wait(1000);
  expect(screen.queryByText(/Sen/)).toBeNull();
});

test('a success that has waited does not follow a later failure', async () => {
  await act(() => {
    for (const text1 of ['Not saved', 'Saved', 'Not saved']) {
      showToast({ type: text1 === 'Saved' ? 'success' : 'error', text1 });
    }
  });
  expect(screen.getByText('Not saved')).toBeOnTheScreen();
  await wait(3000);
  await wait(1000);
  expect(screen.queryByText(/aved/)).toBeNull();
});

test('a failure comes again after a toast that could not wait for it', async () => {
  await act(() => showToast({ type: 'error', text1: 'Not saved' }));
  const undo = { navigation: { addListener: () => () => {} }, callback: async () => {} };
  await act(() => showUndoToast({ ...undo, text2: 'Undo', visibilityTime: 2500 }));
  expect(screen.getByText('Undo')).toBeOnTheScreen();
  await wait(2500);
  expect(screen.getByText('Not saved')).toBeOnTheScreen();
  await wait(3000);
  await wait(1000);
  expect(screen.queryByText('Not saved')).toBeNull();
});

test('the second tap of a double tap does not press what a toast offers', async () => {
  await act(() => showToast({ text1: 'You declined this job', text2: 'Undo', onPress: jest.fn() }));
  await wait(350);
  expect(screen.getByTestId(TapShield.testIds.ROOT)).toBeOnTheScreen();
  await wait(100);
  expect(screen.queryByTestId(TapShield.testIds.ROOT)).toBeNull();
});

describe('the write behind an undo toast', () => {
  test.each([
    ['runs when the time is up', () => jest.advanceTimersByTime(2500), 1],
    ['runs when the screen is left', (leaveScreen: () => void) => leaveScreen(), 1],
    ['runs when another toast takes the place', () => showToast({ text1: 'Next' }), 1],
    ['runs when the toast is swiped away', () => Toast.hide(), 1],
    ['runs when the app is left', () => changeAppState('background'), 1],
    ['runs at a log-out', () => sendLastWrites(), 1],
    ['is dropped when the toast is tapped', () => fireEvent.press(screen.getByText('Undo')), 0],
    ['is dropped by hideToast', () => hideToast(), 0],
  ])('%s', async (_, endToast, runs) => {
    const callback = jest.fn(async () => {});
    const listeners = new Set<() => void>();
    const leaveScreen = () => {
      for (const listener of listeners) listener();
    };
    const navigation = {
      addListener: (_event: 'blur', listener: () => void) => {
        listeners.add(listener);
        return () => void listeners.delete(listener);
      },
    };
    await act(() =>
      showUndoToast({
        navigation,
        callback,
        text1: 'Job declined',
        text2: 'Undo',
        visibilityTime: 2500,
      }),
    );
    expect(callback).not.toHaveBeenCalled();

    await act(async () => void (await endToast(leaveScreen)));
    expect(callback).toHaveBeenCalledTimes(runs);
    await wait(600);
    expect(screen.queryByText('Undo')).toBeNull();

    leaveScreen();
    await wait(5000);
    expect(callback).toHaveBeenCalledTimes(runs);
  });

  test('cannot be undone by a tap that comes too late', async () => {
    const onPress = jest.fn();
    const undo = { navigation: { addListener: () => () => {} }, callback: async () => {}, onPress };
    await act(() => showUndoToast({ ...undo, text2: 'Undo', visibilityTime: 2500 }));
    await wait(2500);
    await fireEvent.press(screen.getByText('Undo'));
    expect(onPress).not.toHaveBeenCalled();
  });

  test('may show a toast of its own', async () => {
    const callback = async () => showToast({ text1: 'Declined at last' });
    const navigation = { addListener: () => () => {} };
    await act(() => showUndoToast({ navigation, callback, text1: 'x', visibilityTime: 2500 }));
    await wait(2600);
    expect(screen.getByText('Declined at last')).toBeTruthy();
  });
});
