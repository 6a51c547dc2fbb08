/*
 * Serves the token endpoints that Firebase's clients call, at paths that begin with the public
 * host names. Sign-in trades a custom token for an ID token and a refresh token, refresh trades
 * the latter for a new pair, and lookup reads the user back out of an ID token. No session is kept
 * here: the grant travels inside the tokens, so the handlers share just the helpers that build the
 * pair and the refusals.
 */
import type { AddressInfo } from 'node:net';
import { Failures } from '../failures';
import {
  close,
  createHttpServer,
  type Handler,
  HttpError,
  type LocalRequest,
  listen,
  type Route,
} from '../http';
import {
  createIdToken,
  createRefreshToken,
  type Grant,
  readCustomToken,
  readRefreshToken,
  TOKEN_LIFETIME_SECONDS,
  verifyIdToken,
} from './tokens';

export { createCustomToken, type IdToken, verifyIdToken } from './tokens';

export interface AuthOptions {
  port: number;
  host?: string;
  failures?: Failures;
  log?: (line: string) => void;
}

/**
 * The message stands twice: as the error's own and inside the nested error object in which
 * Google's APIs answer.
 */
const refuse = (message: string) =>
  new HttpError(400, message, { error: { code: 400, message, status: 'INVALID_ARGUMENT' } });

function tokensFor(grant: Grant) {
  return {
    idToken: createIdToken(grant),
    refreshToken: createRefreshToken(grant),
    expiresIn: String(TOKEN_LIFETIME_SECONDS),
  };
}

async function signIn(request: LocalRequest) {
  const { token } = await request.json<{ token: string }>();
  // A missing token becomes the text "undefined", which has no payload part and so ends in the
  // refusal below.
  const grant = readCustomToken(String(token));
  if (!grant) throw refuse('INVALID_CUSTOM_TOKEN');
  return {
    kind: 'identitytoolkit#VerifyCustomTokenResponse',
    isNewUser: false,
    ...tokensFor(grant),
  };
}

async function lookUp(request: LocalRequest) {
  const { idToken } = await request.json<{ idToken: string }>();
  const token = verifyIdToken(idToken);
  if (!token) throw refuse('INVALID_ID_TOKEN');
  return {
    kind: 'identitytoolkit#GetAccountInfoResponse',
    users: [{ localId: token.sub, customAuth: true, providerUserInfo: [] }],
  };
}

async function refresh(request: LocalRequest) {
  const form = new URLSearchParams(await request.text());
  // The body is a form here, not JSON. Without the field the empty text yields no grant, hence a
  // 400.
  const grant = readRefreshToken(form.get('refresh_token') ?? '');
  if (!grant) throw refuse('INVALID_REFRESH_TOKEN');
  const { idToken, refreshToken, expiresIn } = tokensFor(grant);
  return {
    access_token: idToken,
    id_token: idToken,
    refresh_token: refreshToken,
    expires_in: expiresIn,
    token_type: 'Bearer',
    user_id: grant.uid,
    project_id: grant.project,
  };
}

/** By the last part of the path, whose colon would read as a placeholder in a route. */
const accountMethods = new Map<string, Handler>([
  ['accounts:signInWithCustomToken', signIn],
  ['accounts:lookup', lookUp],
]);

function callAccountMethod(request: LocalRequest) {
  // The Map yields undefined for an unknown name, which is refused before anything reads the body.
  const method = accountMethods.get(request.params.method!);
  if (!method) throw refuse('OPERATION_NOT_ALLOWED');
  return method(request);
}

const routes: Route[] = [
  ['POST', '/identitytoolkit.googleapis.com/v1/:method', callAccountMethod],
  ['POST', '/securetoken.googleapis.com/v1/token', refresh],
];

/** Firebase Authentication for all projects: members sign in with custom tokens only. */
export async function startAuth({ port, host = '127.0.0.1', failures, log }: AuthOptions) {
  const server = createHttpServer([{ name: 'auth', path: '', routes }], {
    failures: failures ?? new Failures(),
    log,
  });
  // The address exists only once the server listens. Reading the port from it gives callers the
  // real one even when they asked for port 0.
  await listen(server, port, host);
  return { port: (server.address() as AddressInfo).port, stop: () => close(server) };
}
