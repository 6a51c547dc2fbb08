import { withTimeLimit } from '@/services/http';
import { loadDiscovery } from './discovery';
import { postForm } from './requestTokens';
import { readRefreshToken } from './tokenStore';

/** A sign-out must not wait long for a server that is out of reach. */
const REVOCATION_TIME_LIMIT = 5_000;

const messageOf = (error: unknown) => (error instanceof Error ? error.message : String(error));

async function revoke(kind: 'access_token' | 'refresh_token', token?: string | null) {
  if (!token) return;
  const { revocation_endpoint } = await loadDiscovery();
  await postForm(revocation_endpoint, { token, token_type_hint: kind });
}

/** Also the stored refresh token, which would go on buying access tokens. */
const revokeAll = async (accessToken?: string | null) =>
  Promise.all([
    revoke('access_token', accessToken),
    revoke('refresh_token', await readRefreshToken()),
  ]);

/** Revokes the member's tokens, if there are any, and signs every Firebase app out whatever came of that. */
export async function revokeAccessToken(token?: string | null): Promise<void> {
  let failure: Error | undefined;
  try {
    await withTimeLimit('The revocation', REVOCATION_TIME_LIMIT, revokeAll(token));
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
