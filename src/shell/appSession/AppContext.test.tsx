import { act, render, screen } from '@testing-library/react-native';
import { AppState, Text } from 'react-native';
import {
  STORAGE_KEY_BACKGROUND_DATE_TIME,
  STORAGE_KEY_SESSION_COUNT,
  STORAGE_KEY_SESSION_ID,
} from '@/config';
import { deviceStore } from '@/services/deviceStore';
import { analyticsContext } from '@/services/telemetry';
import { AppContextProvider, useAppContext } from './AppContext';
import { memoisedStore } from './memoisedStore';

jest.mock('expo-crypto', () => jest.requireActual('node:crypto'));

const START = new Date('2026-03-02T09:00:00Z');

let app: Awaited<ReturnType<typeof render>> | undefined;
let changeAppState: (state: 'active' | 'background') => void;

const minutesLater = (minutes: number) =>
  jest.setSystemTime(jest.now() + Math.round(minutes * 60_000));

function Session() {
  const { sessionCount, sessionId } = useAppContext();
  return <Text>{`${sessionCount} ${sessionId === analyticsContext.session}`}</Text>;
}

/** Starts the app as a new process would. */
async function start() {
  memoisedStore.clear();
  await app?.unmount();
  app = await render(
    <AppContextProvider>
      <Session />
    </AppContextProvider>,
  );
  return analyticsContext.session;
}

async function leaveFor(minutes: number) {
  await act(async () => changeAppState('background'));
  minutesLater(minutes);
}

beforeEach(async () => {
  app = undefined;
  jest.useFakeTimers({ now: START, doNotFake: ['setImmediate', 'queueMicrotask', 'nextTick'] });
  await deviceStore.remove(
    STORAGE_KEY_BACKGROUND_DATE_TIME,
    STORAGE_KEY_SESSION_COUNT,
    STORAGE_KEY_SESSION_ID,
  );
  AppState.currentState = 'active';
  jest.spyOn(AppState, 'addEventListener').mockImplementation((_, listener) => {
    changeAppState = listener as never;
    return { remove() {} } as never;
  });
});
afterEach(() => jest.useRealTimers());

it('goes on with the session until the app was away for half an hour', async () => {
  const first = await start();
  expect(screen.getByText('1 true')).toBeOnTheScreen();
  expect(await deviceStore.read(STORAGE_KEY_SESSION_COUNT)).toBeNull();

  await leaveFor(29.9);
  await act(async () => changeAppState('active'));
  expect(analyticsContext.session).toBe(first);

  await leaveFor(30.1);
  await act(async () => changeAppState('active'));
  expect(screen.getByText('2 true')).toBeOnTheScreen();
  const second = analyticsContext.session;
  expect(second).not.toBe(first);

  await leaveFor(10);
  expect(await start()).toBe(second);
  expect(screen.getByText('2 true')).toBeOnTheScreen();
});

it('starts without a working device store', async () => {
  jest.spyOn(deviceStore, 'read').mockRejectedValueOnce(new Error('disk I/O error'));
  expect(await start()).toMatch(/^[\da-f-]{36}$/);
  expect(screen.getByText('1 true')).toBeOnTheScreen();
});
