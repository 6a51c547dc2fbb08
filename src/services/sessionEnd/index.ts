import { withTimeLimit } from '@/services/http';
import { captureException } from '@/services/telemetry';
import { dropHeldWrites, sendHeldWrites } from './heldWrites';

export { type HeldWrite, hasHeldWrites, holdWrite } from './heldWrites';

type CleanUp = () => unknown;

const TIME_LIMIT = 5_000;
const cleanUps = new Set<CleanUp>();

async function attempt(task: CleanUp) {
  try {
    await withTimeLimit('A clean-up', TIME_LIMIT, Promise.resolve(task()));
  } catch (error) {
    captureException(error, { tags: { module: 'session', method: 'endSession' } });
  }
}

/** Sends the writes that are being held back, while the member is still signed in. */
export const sendLastWrites = () => attempt(sendHeldWrites);

/**
 * Registers what to forget of a member when their session ends: caches, uploads, the chat. It runs
 * after the member's screens have closed and before anybody else can log in.
 */
export function onSessionEnd(cleanUp: CleanUp): () => void {
  cleanUps.add(cleanUp);
  return () => {
    cleanUps.delete(cleanUp);
  };
}

export async function endSession(): Promise<void> {
  // Lets the screens close first, so that none of them fills a cache again.
  await new Promise(resolve => setTimeout(resolve));
  dropHeldWrites();
  await Promise.all([...cleanUps].map(attempt));
}
