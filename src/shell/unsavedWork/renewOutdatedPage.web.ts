import { isAtRest } from '@/navigation';
import { hasHeldWrites } from '@/services/sessionEnd';
import { captureException } from '@/services/telemetry';

const RENEWED_AT = 'pageRenewedAt';
/** A server that lacks code for good must not have the page load again and again. */
const SHORTEST_LIFE = 10 * 60_000;

/** A save needs a moment to let go of its work, and a report to be sent. */
const moment = () => new Promise(resolve => setTimeout(resolve, 500));

/**
 * Loads the page anew, unless the member would lose something. Its code is gone from the server, so
 * whoever waits for that goes on waiting meanwhile.
 */
async function renewOutdatedPage(error: Error) {
  await moment();
  const isYoung = Date.now() - Number(sessionStorage.getItem(RENEWED_AT)) < SHORTEST_LIFE;
  if (isYoung || !isAtRest() || hasHeldWrites()) return;
  sessionStorage.setItem(RENEWED_AT, String(Date.now()));
  captureException(error);
  await moment();
  location.reload();
  await new Promise(() => {});
}

/** From now on `import()` calls it when code is gone: see scripts/bundler/importCode.cjs. */
export const watchForRelease = () => Object.assign(globalThis, { renewOutdatedPage });
