import { reloadAppAsync } from 'expo';
import { hasAccessToken } from '@/services/identity';
import { isOutdatedPage } from '@/services/telemetry';

const RENEWED_AT = 'pageRenewedAt';
/** A server that lacks code for good must not have the page load again and again. */
const SHORTEST_LIFE = 10 * 60_000;

/**
 * Catches the failures of code that only a start or a log-in waits for. Nothing is open then, so an
 * outdated page loads itself anew. Open screens leave that to the member.
 */
export async function renewOutdatedPage(error: unknown): Promise<never> {
  // Without a token somebody is just logging in, and the log-in's window answers to this page alone.
  if (!isOutdatedPage(error) || !(await hasAccessToken())) throw error;
  if (Date.now() - Number(sessionStorage.getItem(RENEWED_AT)) < SHORTEST_LIFE) throw error;
  sessionStorage.setItem(RENEWED_AT, String(Date.now()));
  await reloadAppAsync();
  return new Promise(() => {});
}
