/*
 * Checks when readers of the clock are drawn again, and with what time, under Jest's fake timers.
 * `pass` moves the clock and runs the timers that fall due; `jest.setSystemTime` moves the clock
 * alone, as a sleeping device would. The mocked `AppState` leaves its listener in `setAppState`,
 * through which a test plays the return to the app.
 */
import { act, render, screen } from '@testing-library/react-native';
import { format } from 'date-fns/format';
import { memo } from 'react';
import { AppState, type AppStateStatus, Text } from 'react-native';
import { useNow, useToday } from './useNow';

const draw = jest.fn();
/**
 * With `memo` and a constant `id` only the hook can cause another draw, so `draw` counts its work.
 */
const Row = memo(function Row({ id }: { id: string }) {
  const now = useToday();
  draw(id);
  return <Text>{format(now, 'd MMM HH:mm')}</Text>;
});
const Minute = () => <Text>{format(useNow(), 'HH:mm')}</Text>;
const shown = () => screen.getAllByText(/./).map(({ props }) => props.children);
const pass = (ms: number) => act(() => jest.advanceTimersByTime(ms));

let setAppState: (state: AppStateStatus) => void;
beforeEach(() => {
  // The night of 29 March is an hour short in London.
  jest.useFakeTimers({ now: new Date('2026-03-28T22:30:00') });
  jest.spyOn(AppState, 'addEventListener').mockImplementation((_event, listener) => {
    setAppState = listener;
    return { remove: jest.fn() };
  });
});
afterEach(() => jest.useRealTimers());

test('rows are drawn again at midnight, night after night, and not in between', async () => {
  await render(<Row id="a" />);
  // From 22:30 to midnight it is 90 minutes; this stops one millisecond short.
  await pass(90 * 60_000 - 1);
  expect(shown()).toEqual(['28 Mar 22:30']);
  expect(draw).toHaveBeenCalledTimes(1);

  // The hook's timer aims 1 ms past midnight, which these 10 ms take in.
  await pass(10);
  expect(shown()).toEqual(['29 Mar 00:00']);
  // Taken from two dates, the wait is about 23 hours in London; a fixed 24 would end at 01:00.
  await pass(new Date('2026-03-30T00:00:00').getTime() - Date.now() + 10);
  expect(shown()).toEqual(['30 Mar 00:00']);
  expect(draw).toHaveBeenCalledTimes(3);
});

test('what goes by the minute is drawn again each minute', async () => {
  await render(<Minute />);
  for (const time of ['22:31', '22:32', '22:33']) {
    await pass(60_000);
    expect(shown()).toEqual([time]);
  }
});

test('after a night in which no timer ran the return to the app brings the day', async () => {
  await render(<Row id="a" />);
  jest.setSystemTime(new Date('2026-03-29T08:00:00'));
  await act(() => setAppState('active'));
  expect(shown()).toEqual(['29 Mar 08:00']);
});

test('a clock that is put back takes the day with it', async () => {
  await render(<Row id="a" />);
  jest.setSystemTime(new Date('2026-03-27T08:00:00'));
  // The timer fires at 08:01, finds that the day it held isn't today, and takes the time of that
  // moment.
  await pass(60_000);
  expect(shown()).toEqual(['27 Mar 08:01']);
});
