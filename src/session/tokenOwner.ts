import { haveSameOwner, readAccessToken, storeTokens, type Tokens } from '@/services/identity';
import { forgetOnDevice } from './signOutMember';

/** Whether the stored tokens are gone, or belong to another member or company than this one. */
export async function isReplaced(accessToken: string): Promise<boolean> {
  const stored = await readAccessToken().catch(() => accessToken);
  return !stored || !haveSameOwner(stored, accessToken);
}

/** Stores the tokens of a log-in. The next member must not find what an expired session has left. */
export async function storeNewTokens(tokens: Tokens): Promise<void> {
  if (await isReplaced(tokens.accessToken)) await forgetOnDevice();
  await storeTokens(tokens);
}
