import { decodeIdServerJwt } from './decodeIdServerJwt';
import { withTabLock } from './otherTabs';
import { scopes } from './requestSettings';
import { requestTokens } from './requestTokens';
import { readAccessToken, readRefreshToken, replaceTokens } from './tokenStore';
import { getVettingStatusFromJWT, UserAccessType } from './vettingStatus';

export interface RefreshResult {
  newAccessToken: string | null;
  newRefreshToken: string | null;
}

const NO_TOKENS: RefreshResult = { newAccessToken: null, newRefreshToken: null };

export const hasAccessToken = async (): Promise<boolean> => (await readAccessToken()) !== null;
export const hasRefreshToken = async (): Promise<boolean> => (await readRefreshToken()) !== null;

function isAccessTokenValid(token: string): boolean {
  const { exp } = decodeIdServerJwt(token);
  return typeof exp === 'number' && exp > Math.round(Date.now() / 1000);
}

async function spendRefreshToken(): Promise<RefreshResult> {
  const refreshToken = await readRefreshToken();
  if (!refreshToken) return NO_TOKENS;

  const answer = requestTokens({
    grant_type: 'refresh_token',
    refresh_token: refreshToken,
    scope: scopes.join(' '),
  });
  await answer.catch(() => {});
  // After a sign-out or another sign-in neither the tokens nor the refusal concern anybody.
  if ((await readRefreshToken()) !== refreshToken) return NO_TOKENS;

  const tokens = await answer;
  if (getVettingStatusFromJWT(tokens.accessToken) === UserAccessType.Suspend) return NO_TOKENS;
  if (tokens.refreshToken && !(await replaceTokens(refreshToken, tokens))) return NO_TOKENS;
  return { newAccessToken: tokens.accessToken, newRefreshToken: tokens.refreshToken ?? null };
}

let refreshing: Promise<RefreshResult> | undefined;

/** A refresh token can be spent only once, so callers that meet share one refresh. */
export function refreshAccessToken(): Promise<RefreshResult> {
  refreshing ??= withTabLock(spendRefreshToken).finally(() => {
    refreshing = undefined;
  });
  return refreshing;
}

/** The stored access token while it is valid, else a refreshed one; null without either. */
export async function getAccessToken(): Promise<string | null> {
  const stored = await readAccessToken();
  if (stored && isAccessTokenValid(stored)) return stored;
  return (await refreshAccessToken()).newAccessToken;
}
