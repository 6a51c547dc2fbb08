import { haveSameOwner, readAccessToken, storeTokens, type Tokens } from '@/services/identity';
import { forgetOnDevice } from './signOutMember';

/** Whether the device's tokens are no more those of this one's member: they are gone, or somebody else's. */
export async function isReplaced(accessToken: string): Promise<boolean> {
  const stored = await readAccessToken().catch(() => accessToken);
  return !stored || !haveSameOwner(stored, accessToken);
}

/** Stores the tokens of a log-in. What an expired session has left on the device is its own member's. */
export async function storeNewTokens(tokens: Tokens): Promise<void> {
  if (await isReplaced(tokens.accessToken)) await forgetOnDevice();
  await storeTokens(tokens);
}
