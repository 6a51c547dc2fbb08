import { decodeIdServerJwt } from '@/services/identity';

/** The claims of the member signed in to the main Firebase app; null when there is none. */
export async function readMemberClaims() {
  const { getFirebaseAuthToken } = await import('@/services/firebase/auth');
  const token = await getFirebaseAuthToken();
  if (!token) return null;
  const { sub, 'bwk.org': companies } = decodeIdServerJwt(token);
  return sub ? { uid: sub, companies } : null;
}
