import { withTimeLimit } from '@/services/http';
import { loadDiscovery } from './discovery';
import { postForm } from './requestTokens';

/** A sign-out must not wait long for a server that is out of reach. */
const REVOCATION_TIME_LIMIT = 10_000;

const messageOf = (error: unknown) => (error instanceof Error ? error.message : String(error));

async function revoke(token: string) {
  const { revocation_endpoint } = await loadDiscovery();
  await postForm(revocation_endpoint, { token, token_type_hint: 'access_token' });
}

/** Revokes the token, if there is one, and signs every Firebase app out whatever came of that. */
export async function revokeAccessToken(token?: string | null): Promise<void> {
  let failure: Error | undefined;
  try {
    if (token) await withTimeLimit('The revocation', REVOCATION_TIME_LIMIT, revoke(token));
  } catch (cause) {
    failure = new Error(`Failed to revoke access token: ${messageOf(cause)}`, { cause });
  }
  try {
    const { signOut } = await import('@/services/firebase/auth');
    await signOut();
  } catch (cause) {
    failure ??= new Error(`Failed to sign out of Firebase Auth: ${messageOf(cause)}`, { cause });
  }
  if (failure) throw failure;
}
