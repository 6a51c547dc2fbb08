/*
 * Exercises the record queue on fake timers, noting every batch handed to `send`. The cases cover
 * the time before consent, opting out, full and partial batches, resending and the hurried send.
 * Time moves only through `after` or a direct timer call.
 */
import { RecordQueue } from './recordQueue';

function createQueue(answer: (records: number[]) => Promise<number[]> = async () => []) {
  const sent: number[][] = [];
  const queue = new RecordQueue<number>({
    batchSize: 3,
    intervalMs: 1000,
    resendLimit: 5,
    send(records) {
      sent.push(records);
      return answer(records);
    },
  });
  return { queue, sent };
}

/**
 * The async variant also lets pending promises run between timers, which `flush` needs in order to
 * finish a batch and schedule the next.
 */
const after = (milliseconds: number) => jest.advanceTimersByTimeAsync(milliseconds);

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

it('holds records until the choice is known, then sends them in order', async () => {
  const { queue, sent } = createQueue();
  for (const record of [1, 2, 3, 4]) queue.add(record);
  await after(5000);
  expect(sent).toEqual([]);

  // Four records exceed the batch size of three, so the first batch leaves at once and the fourth
  // record waits for the timer.
  queue.setEnabled(true);
  await after(1000);
  expect(sent).toEqual([[1, 2, 3], [4]]);
});

it('sends nothing of what came before or during an opt-out', async () => {
  const { queue, sent } = createQueue();
  queue.add(1);
  queue.setEnabled(false);
  queue.add(2);
  queue.setEnabled(true);
  queue.add(3);
  await after(1000);
  expect(sent).toEqual([[3]]);
});

it('sends a full batch at once and the rest after the interval', async () => {
  const { queue, sent } = createQueue();
  queue.setEnabled(true);
  for (const record of [1, 2, 3, 4]) queue.add(record);
  await after(0);
  expect(sent).toEqual([[1, 2, 3]]);
  await after(1000);
  expect(sent).toEqual([[1, 2, 3], [4]]);
});

it('resends only what was refused', async () => {
  // The first answer refuses record 2, the second refuses nothing; the lone 2 is then resent when
  // the timer fires.
  const refusals = [[2], []];
  const { queue, sent } = createQueue(async () => refusals.shift() ?? []);
  queue.setEnabled(true);
  for (const record of [1, 2, 3]) queue.add(record);
  await after(5000);
  expect(sent).toEqual([[1, 2, 3], [2]]);
});

it('drops a record after five failed resends, a second apart', async () => {
  const { queue, sent } = createQueue(() => Promise.reject(new Error('offline')));
  queue.setEnabled(true);
  for (const record of [1, 2, 3]) queue.add(record);
  await after(500);
  // Three records again fill a batch, but the first has already failed once, so the queue waits
  // for the timer instead of retrying at once.
  expect(sent).toHaveLength(1);
  await after(20_000);
  // One first attempt and five resends make six sends; then `failures` has reached the limit and
  // the records are dropped.
  expect(sent).toEqual(Array(6).fill([1, 2, 3]));
});

it('sends all that waits without a timer when asked to, also behind a batch under way', async () => {
  const sent: number[][] = [];
  const queue = new RecordQueue<number>({
    batchSize: 2,
    intervalMs: 1000,
    resendLimit: 1,
    async send(records) {
      sent.push(records);
      return [];
    },
  });
  queue.setEnabled(true);
  for (const record of [1, 2, 3]) queue.add(record);
  // Records 1 and 2 are already under way, so the hurry is remembered and applied to 3 when that
  // batch ends.
  queue.sendNow();
  await jest.advanceTimersByTimeAsync(0);
  expect(sent).toEqual([[1, 2], [3]]);

  queue.add(4);
  await jest.advanceTimersByTimeAsync(0);
  // The hurry ended when the queue ran empty, so record 4 waits for the interval like any other.
  expect(sent).toHaveLength(2);
});
