import { PROJECTS } from '../addresses';
import { activeCompaniesOf, verifyIdToken } from '../auth/tokens';
import { RpcError } from './rpcError';

/** What one caller may read and write in one project. */
export interface Access {
  uid?: string;
  canRead(path: string): boolean;
  canWrite(path: string): boolean;
}

const LIBRARIES = new Set(['accreditations', 'categories', 'services', 'regions', 'postcodeAreas']);

const everything: Access = { canRead: () => true, canWrite: () => true };
const nothing: Access = { canRead: () => false, canWrite: () => false };

function memberAccess(uid: string, companies: ReadonlySet<string>): Access {
  /** Everything under or named after a company belongs to it: companies/7/leads, profile/7. */
  const isOwn = (path: string) => {
    const [collection, id, ...below] = path.split('/');
    if (collection === 'users') return id === uid && below.length === 0;
    return !LIBRARIES.has(collection!) && id !== undefined && companies.has(id);
  };
  return {
    uid,
    canWrite: isOwn,
    canRead: path => LIBRARIES.has(path.split('/')[0]!) || isOwn(path),
  };
}

/** Paths name documents, or collections when a whole collection is read. */
export function accessOf(authorization: string | undefined, project: string): Access {
  const bearer = /^Bearer (.+)$/i.exec(authorization ?? '')?.[1];
  if (!bearer) return nothing;
  if (bearer === 'owner') return everything;
  const token = verifyIdToken(bearer);
  if (token?.aud !== project) {
    throw new RpcError('UNAUTHENTICATED', 'The ID token is invalid or has expired.');
  }
  if (project !== PROJECTS.main) return { ...everything, uid: token.sub, canWrite: () => false };
  return memberAccess(token.sub, activeCompaniesOf(token));
}
