import { withTimeLimit } from '@/services/http';
import { captureException } from '@/services/telemetry';

type CleanUp = () => void | Promise<void>;

const CLEAN_UP_TIME_LIMIT = 5_000;
const cleanUps = new Set<CleanUp>();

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
  await Promise.all(
    [...cleanUps].map(async cleanUp => {
      try {
        await withTimeLimit('A clean-up', CLEAN_UP_TIME_LIMIT, Promise.resolve(cleanUp()));
      } catch (error) {
        captureException(error, { tags: { module: 'session', method: 'endSession' } });
      }
    }),
  );
}
