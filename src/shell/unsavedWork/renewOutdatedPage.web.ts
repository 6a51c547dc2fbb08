import { isAtRest } from '@/navigation';
import { hasAccessToken } from '@/services/identity';
import { sendHeldWrites } from '@/services/sessionEnd';
import { captureException } from '@/services/telemetry';

const RENEWED_AT = 'pageRenewedAt';
/** A server that lacks code for good must not have the page load again and again. */
const SHORTEST_LIFE = 10 * 60_000;

let isReported = false;

/**
 * `import()` calls it when a new release has taken this page's code off the server: see
 * scripts/bundler/importCode.cjs. Loads the page anew, unless the member would lose something.
 */
export async function renewOutdatedPage() {
  if (!isReported) captureException(new Error('A new release has replaced the code of this page'));
  isReported = true;
  // The report needs a moment to be sent, and a finished save to let go of its work.
  await Promise.all([sendHeldWrites(), new Promise(resolve => setTimeout(resolve, 500))]);

  const isYoung = Date.now() - Number(sessionStorage.getItem(RENEWED_AT)) < SHORTEST_LIFE;
  // Without a token somebody is just logging in, and the log-in's window answers to this page alone.
  if (isYoung || !isAtRest() || !(await hasAccessToken())) return;
  sessionStorage.setItem(RENEWED_AT, String(Date.now()));
  location.reload();
  await new Promise(() => {});
}
