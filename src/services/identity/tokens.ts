import { isApiError } from '@/services/http';
import { haveSameOwner } from './decodeIdServerJwt';
import { withTabLock } from './otherTabs';
import { scopes } from './requestSettings';
import { requestTokens } from './requestTokens';
import { lifeLeft } from './tokenLife';
import { readAccessToken, readRefreshToken, replaceTokens } from './tokenStore';
import { getVettingStatusFromJWT, UserAccessType } from './vettingStatus';

export interface RefreshResult {
  newAccessToken: string | null;
  newRefreshToken: string | null;
  /** The new token says that the member is suspended. */
  isSuspended?: boolean;
  /** Why the server takes the stored refresh token no more: it has expired, or its answer was lost. */
  refusal?: unknown;
}

const NO_TOKENS: RefreshResult = { newAccessToken: null, newRefreshToken: null };

export const hasAccessToken = async (): Promise<boolean> => (await readAccessToken()) !== null;
export const hasRefreshToken = async (): Promise<boolean> => (await readRefreshToken()) !== null;

/** In seconds. A token with less left would expire on its way to the server. */
const SHORTEST_LIFE = 0.5;

/** The stored access token, unless it has certainly expired. */
export async function readLivingToken(): Promise<string | null> {
  const stored = await readAccessToken();
  return stored && (await lifeLeft(stored)).atMost > SHORTEST_LIFE ? stored : null;
}

/** Whether a server has refused a token. Anything else that goes wrong may pass. */
export function isRefusal(error: unknown): boolean {
  if (!isApiError(error)) return false;
  const { status, data } = error.response ?? {};
  const reason = (data as { error?: unknown } | undefined)?.error;
  return status === 401 || status === 403 || (status === 400 && reason === 'invalid_grant');
}

async function spendRefreshToken(): Promise<RefreshResult> {
  const refreshToken = await readRefreshToken();
  if (!refreshToken) return NO_TOKENS;

  const [answer] = await Promise.allSettled([
    requestTokens({
      grant_type: 'refresh_token',
      refresh_token: refreshToken,
      scope: scopes.join(' '),
    }),
  ]);
  // After a sign-out or another sign-in the answer belongs to nobody.
  if ((await readRefreshToken()) !== refreshToken) return NO_TOKENS;

  if (answer.status === 'rejected') {
    if (!isRefusal(answer.reason)) throw answer.reason;
    return { ...NO_TOKENS, refusal: answer.reason };
  }
  const tokens = answer.value;
  if (tokens.refreshToken && !(await replaceTokens(refreshToken, tokens))) return NO_TOKENS;
  // A suspended member's tokens are stored too: the next refresh must find the suspension again.
  if (getVettingStatusFromJWT(tokens.accessToken) === UserAccessType.Suspend) {
    return { ...NO_TOKENS, isSuspended: true };
  }
  return { newAccessToken: tokens.accessToken, newRefreshToken: tokens.refreshToken ?? null };
}

let refreshing: Promise<RefreshResult> | undefined;

/** A refresh token can be spent only once, so a call during a refresh joins it. */
export function refreshAccessToken(): Promise<RefreshResult> {
  refreshing ??= withTabLock(spendRefreshToken).finally(() => {
    refreshing = undefined;
  });
  return refreshing;
}

let waitForRenewal = async () => {};

/** `listener` is called when a request finds the token expired. It resolves after the next log-in. */
export function setRunOutListener(listener: () => Promise<void>) {
  waitForRenewal = listener;
}

/**
 * The stored access token while it is valid, else a refreshed one, or that of the member's next log-in.
 * Null without any of them.
 */
export async function getAccessToken(): Promise<string | null> {
  const stored = await readAccessToken();
  if (stored && (await lifeLeft(stored)).atLeast > SHORTEST_LIFE) return stored;
  const { newAccessToken } = await refreshAccessToken();
  if (!stored || (newAccessToken && haveSameOwner(newAccessToken, stored))) return newAccessToken;
  const renewal = waitForRenewal();
  if ((await lifeLeft(stored)).atMost > SHORTEST_LIFE) return stored;
  await renewal;
  const next = await readLivingToken();
  return next && haveSameOwner(next, stored) ? next : null;
}
