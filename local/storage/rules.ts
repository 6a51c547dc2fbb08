/*
 * Decides from the token and the first part of the path who may use a file, and words the
 * refusals.
 */
import { PROJECTS } from '../addresses';
import { activeCompaniesOf, verifyIdToken } from '../auth/tokens';
import { HttpError } from '../http';

/** Everything below a company's id belongs to it; what an upload says of itself counts for nothing. */
export function checkAccess(authorization: string | undefined, path: string): { uid?: string } {
  const bearer = /^(?:Firebase|Bearer) (.+)$/i.exec(authorization ?? '')?.[1];
  // `owner` in place of a token skips the path check and leaves the uid out.
  if (bearer === 'owner') return {};
  if (!bearer) throw refuse(403, 'Permission denied.');
  const token = verifyIdToken(bearer);
  if (token?.aud !== PROJECTS.main) throw refuse(401, 'The ID token is invalid or has expired.');
  const [companyId, ...below] = path.split('/');
  // `7/logo` needs company 7 to be active in the token; a bare `logo` belongs to nobody.
  if (below.length === 0 || !activeCompaniesOf(token).has(companyId!)) {
    throw refuse(403, 'Permission denied.');
  }
  return { uid: token.sub };
}

export const refuse = (code: number, message: string) =>
  new HttpError(code, message, { error: { code, message } });
