import { randomUUID } from 'node:crypto';

/** What the ID token of a signed-in user says; the claims of the custom token stand beside these. */
export interface IdToken {
  /** The user's uid. */
  sub: string;
  /** The Firebase project that the token is for. */
  aud: string;
  /** Seconds since 1970. */
  exp: number;
  [claim: string]: unknown;
}

export type Claims = Record<string, unknown>;

/** Who signs in, and where: all that a new ID token is made from. */
export interface Grant {
  project: string;
  uid: string;
  claims: Claims;
}

export const TOKEN_LIFETIME_SECONDS = 3600;

const encode = (part: unknown) => Buffer.from(JSON.stringify(part)).toString('base64url');
const nowInSeconds = () => Math.floor(Date.now() / 1000);

/** Unsigned, as Firebase's clients accept it from an emulator: these services hold no real data. */
const unsigned = (payload: Claims) => `${encode({ alg: 'none', typ: 'JWT' })}.${encode(payload)}.`;

function payloadOf(token: string): Claims | undefined {
  try {
    const payload = JSON.parse(Buffer.from(token.split('.')[1] ?? '', 'base64url').toString());
    return typeof payload === 'object' && payload !== null ? payload : undefined;
  } catch {
    return undefined;
  }
}

const ISSUER = 'https://securetoken.google.com/';

export function createCustomToken(project: string, uid: string, claims: Claims = {}): string {
  const account = `firebase-adminsdk@${project}.iam.gserviceaccount.com`;
  const iat = nowInSeconds();
  return unsigned({
    iss: account,
    sub: account,
    aud: 'https://identitytoolkit.googleapis.com/google.identity.identitytoolkit.v1.IdentityToolkit',
    iat,
    exp: iat + TOKEN_LIFETIME_SECONDS,
    uid,
    claims,
  });
}

/** Nothing when the token is damaged or too old. */
export function readCustomToken(token: string): Grant | undefined {
  const { iss, uid, claims, exp } = payloadOf(token) ?? {};
  const project = /@(.+)\.iam\./.exec(String(iss))?.[1];
  if (!project || typeof uid !== 'string' || !uid) return undefined;
  if (Number(exp) <= nowInSeconds()) return undefined;
  return { project, uid, claims: (claims as Claims) ?? {} };
}

export function createIdToken({ project, uid, claims }: Grant): string {
  const iat = nowInSeconds();
  return unsigned({
    ...claims,
    iss: ISSUER + project,
    aud: project,
    auth_time: iat,
    user_id: uid,
    sub: uid,
    iat,
    exp: iat + TOKEN_LIFETIME_SECONDS,
    jti: randomUUID(),
    firebase: { identities: {}, sign_in_provider: 'custom' },
  });
}

/** Nothing when the token is damaged, too old or no ID token. */
export function verifyIdToken(token: string | undefined): IdToken | undefined {
  const payload = payloadOf(token ?? '');
  if (!payload) return undefined;
  const { sub, aud, iss, exp } = payload;
  const isValid =
    typeof sub === 'string' && sub !== '' && iss === ISSUER + aud && Number(exp) > nowInSeconds();
  return isValid ? (payload as IdToken) : undefined;
}

/** Holds the whole grant, so that members stay signed in when the local services start anew. */
export const createRefreshToken = (grant: Grant) => encode(grant);

export function readRefreshToken(token: string): Grant | undefined {
  const grant = payloadOf(`.${token}`);
  return typeof grant?.project === 'string' && typeof grant.uid === 'string'
    ? (grant as unknown as Grant)
    : undefined;
}

/** The ids of the companies for which a member may act. */
export function activeCompaniesOf(token: IdToken): Set<string> {
  const companies = Object.entries((token['bwk.org'] ?? {}) as Record<string, unknown>);
  return new Set(companies.filter(([, state]) => state === 'active').map(([id]) => id));
}
