import type { Account } from './accounts';
import { PROJECTS } from './addresses';
import { verifyIdToken } from './auth/server';
import { HttpError, type LocalRequest } from './http';
import type { Local } from './local';

function signedIn(request: LocalRequest, account: Account | undefined) {
  if (!account) throw new HttpError(401, 'The bearer token is missing, expired or not accepted');
  request.companyId = account.companyId;
  return account;
}

/** The member whom the identity access token names. */
export async function memberByAccessToken({ accounts, identity }: Local, request: LocalRequest) {
  const claims = request.bearer && (await identity.verify(request.bearer));
  return signedIn(request, claims ? accounts.byUid(claims.sub) : undefined);
}

/** The member whom the ID token of that Firebase project names. */
export async function memberByIdToken(
  { accounts }: Local,
  request: LocalRequest,
  project = PROJECTS.main,
) {
  const token = verifyIdToken(request.bearer);
  return signedIn(request, token?.aud === project ? accounts.byUid(token.sub) : undefined);
}

/** The same, for a request whose path names the member's own company. */
export async function memberOfCompany(local: Local, request: LocalRequest) {
  const account = await memberByIdToken(local, request);
  if (request.params.companyId !== String(account.companyId)) {
    throw new HttpError(403, 'This company belongs to somebody else');
  }
  return account;
}
