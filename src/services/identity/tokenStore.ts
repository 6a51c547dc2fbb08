import { STORAGE_KEY_ACCESS_TOKEN, STORAGE_KEY_REFRESH_TOKEN } from '@/config';
import { deviceStore } from '@/services/deviceStore';
import { createQueue } from '@/services/queue';
import { secrets } from '@/services/secrets';

/**
 * Stands from the moment of a log-out until the tokens are gone. Should the app end in between, its
 * next start finishes the log-out instead of using them.
 */
const STORAGE_KEY_SIGN_OUT_BEGUN = '@BWK_TRADE_SIGN_OUT_BEGUN';

export interface Tokens {
  accessToken: string;
  refreshToken?: string;
}

const enqueue = createQueue();

export const readAccessToken = async () => (await secrets.read(STORAGE_KEY_ACCESS_TOKEN)) || null;
export const readRefreshToken = async () => (await secrets.read(STORAGE_KEY_REFRESH_TOKEN)) || null;

async function write({ accessToken, refreshToken }: Tokens) {
  try {
    // A refresh token of an earlier sign-in must not outlive it.
    if (refreshToken) await secrets.write(STORAGE_KEY_REFRESH_TOKEN, refreshToken);
    else await secrets.remove(STORAGE_KEY_REFRESH_TOKEN);
    await secrets.write(STORAGE_KEY_ACCESS_TOKEN, accessToken);
  } catch (cause) {
    throw new Error('Error persisting access token to async storage', { cause });
  }
}

export const storeTokens = (tokens: Tokens): Promise<void> =>
  enqueue(async () => {
    await deviceStore.remove(STORAGE_KEY_SIGN_OUT_BEGUN);
    await write(tokens);
  });

/** Stores a refreshed pair, unless a sign-out or another sign-in replaced the one that was spent. */
export const replaceTokens = (spentRefreshToken: string, tokens: Tokens): Promise<boolean> =>
  enqueue(async () => {
    if ((await readRefreshToken()) !== spentRefreshToken) return false;
    await write(tokens);
    return true;
  });

export const removeTokens = (): Promise<void> =>
  enqueue(async () => {
    const keys = [STORAGE_KEY_ACCESS_TOKEN, STORAGE_KEY_REFRESH_TOKEN];
    const removals = await Promise.allSettled(keys.map(secrets.remove));
    const failure = removals.find(({ status }) => status === 'rejected');
    // The note of the log-out then stays, so that the next start finishes it.
    if (failure) throw (failure as PromiseRejectedResult).reason;
    await deviceStore.remove(STORAGE_KEY_SIGN_OUT_BEGUN);
  });

export const noteSignOut = () => deviceStore.write(STORAGE_KEY_SIGN_OUT_BEGUN, 'true');
export const hasBegunSignOut = async () => !!(await deviceStore.read(STORAGE_KEY_SIGN_OUT_BEGUN));
