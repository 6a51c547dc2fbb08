import { withTimeLimit } from '@/services/http';
import { captureException } from '@/services/telemetry';

type Task = () => unknown;

const TASK_TIME_LIMIT = 5_000;
const lastWrites = new Set<Task>();
const cleanUps = new Set<Task>();

function register(tasks: Set<Task>, task: Task): () => void {
  tasks.add(task);
  return () => {
    tasks.delete(task);
  };
}

async function runAll(tasks: Set<Task>) {
  await Promise.all(
    [...tasks].map(async task => {
      try {
        await withTimeLimit('A clean-up', TASK_TIME_LIMIT, Promise.resolve(task()));
      } catch (error) {
        captureException(error, { tags: { module: 'session', method: 'endSession' } });
      }
    }),
  );
}

/** Registers a write that is being held back: it goes out while the member is still signed in. */
export const beforeSessionEnd = (write: Task) => register(lastWrites, write);

export const sendLastWrites = () => runAll(lastWrites);

/**
 * Registers what to forget of a member when their session ends: caches, uploads, the chat. It runs
 * after the member's screens have closed and before anybody else can log in.
 */
export const onSessionEnd = (cleanUp: Task) => register(cleanUps, cleanUp);

export async function endSession(): Promise<void> {
  // Lets the screens close first, so that none of them fills a cache again.
  await new Promise(resolve => setTimeout(resolve));
  await runAll(cleanUps);
}
