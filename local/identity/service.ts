/*
 * Runs an OpenID Connect provider under one path and offers it as a service with a single
 * catch-all route. An authorisation request is sent on to the sign-in page, whose form creates a
 * grant and returns the browser to the library, which then issues a code and tokens. Middleware
 * around the library adjusts paths and cookies before it runs, and afterwards notes revoked tokens
 * and the company of the request. The route handler and `verify` read those notes, so the
 * middleware must finish first.
 */
import { generateKeyPairSync, randomUUID } from 'node:crypto';
import type { IncomingMessage } from 'node:http';
import { text } from 'node:stream/consumers';
import { jwtVerify } from 'jose';
import Provider, { type Context } from 'oidc-provider';
import { type Accounts, identityClaims } from '../accounts';
import { IDENTITY_CLIENT_ID, IDENTITY_REDIRECT_PATH } from '../addresses';
import { ANSWERED, type Service } from '../http';
import { memoryAdapter } from './memoryAdapter';
import { signInPage } from './signInPage';

const PATH = '/identity';
/**
 * Names the resource both for the tokens and for the grant made at sign-in. The two must agree, or
 * the grant would not cover the scopes that the token asks for.
 */
const API = 'urn:brindlewick:api';
const API_SCOPES = 'idsvr brindlewick membersarea';
const OPENID_SCOPES = 'openid profile email offline_access';
/**
 * Lifetimes are in seconds: a month is 30 * 24 * 3600 = 2,592,000.
 */
const HOUR = 3600;
const MONTH = 30 * 24 * HOUR;

/** The phone comes back by the app's own scheme, the browser to the page that the app lives on. */
const REDIRECTS = new RegExp(
  `^(bwktraderapp:/|http://(localhost|127\\.0\\.0\\.1)(:\\d+)?)/${IDENTITY_REDIRECT_PATH}?$`,
);

export interface Identity extends Service {
  /** The claims of a valid access token; undefined for any other. */
  verify(token: string): Promise<Record<string, unknown> | undefined>;
}

/** An OpenID Connect server. Any password of a known member is right. */
export function createIdentity(accounts: Accounts, origin: string): Identity {
  // The pair lives as long as this identity server, so a token signed by an earlier one fails in
  // `verify`.
  const { privateKey, publicKey } = generateKeyPairSync('ec', { namedCurve: 'P-256' });
  // A signed token stays valid by itself until it expires, so revoked ones have to be remembered
  // here.
  const revoked = new Set<string>();
  // Hands the company from the middleware to the route handler. The request is the key, and a weak
  // one, so an entry can go when its request does.
  const companies = new WeakMap<IncomingMessage, number | undefined>();
  const adapter = memoryAdapter();
  // The library finds its clients through the adapter, so the app's record goes straight into the
  // storage.
  adapter('Client').upsert(IDENTITY_CLIENT_ID, {
    client_id: IDENTITY_CLIENT_ID,
    redirect_uris: ['http://127.0.0.1/Welcome'],
    application_type: 'native',
    token_endpoint_auth_method: 'none',
    grant_types: ['authorization_code', 'refresh_token'],
    response_types: ['code'],
  });

  const provider = new Provider(origin + PATH, {
    adapter,
    jwks: { keys: [{ ...privateKey.export({ format: 'jwk' }), alg: 'ES256', use: 'sig' }] },
    clientDefaults: { id_token_signed_response_alg: 'ES256' },
    cookies: { keys: [randomUUID()] },
    claims: { openid: ['sub'], email: ['email'], profile: ['name'] },
    clientBasedCORS: () => true,
    findAccount: (_: Context, uid: string) => {
      const account = accounts.byUid(uid);
      return account && { accountId: uid, claims: () => ({ sub: uid, email: account.email }) };
    },
    // Puts the member's claims into the access token itself, so `verify` can give them without a
    // look at the accounts.
    extraTokenClaims: (_: Context, token: { accountId: string }) => {
      const account = accounts.byUid(token.accountId);
      return account && identityClaims(account);
    },
    rotateRefreshToken: true,
    interactions: { url: (_: Context, { uid }: { uid: string }) => `${PATH}/sign-in/${uid}` },
    renderError: (context: Context, out: { error: string; error_description?: string }) => {
      context.type = 'text';
      context.body = `${out.error}: ${out.error_description}`;
    },
    ttl: {
      AccessToken: HOUR,
      AuthorizationCode: 60,
      IdToken: HOUR,
      Interaction: HOUR,
      Session: HOUR,
      RefreshToken: MONTH,
      Grant: MONTH,
    },
    features: {
      devInteractions: { enabled: false },
      rpInitiatedLogout: { enabled: false },
      // With it, the access token would be opaque and meant for userinfo.
      userinfo: { enabled: false },
      revocation: { enabled: true },
      resourceIndicators: {
        enabled: true,
        // Applies when a request names no resource. Without a resource the access token would not
        // be a JWT, and `verify` could not read it.
        defaultResource: () => API,
        getResourceServerInfo: () => ({ scope: API_SCOPES, accessTokenFormat: 'jwt' }),
      },
    },
  });
  // The library refuses to register an app's own scheme without a dot, and ports of "localhost".
  provider.Client.prototype.redirectUriAllowed = uri => REDIRECTS.test(uri);

  // Gives the HTML to show. A GET or a failed try gives the form, the latter with the typed
  // address kept; success sets a redirect and leaves the page empty.
  async function signIn(context: Context) {
    const known = accounts.seeded();
    if (context.method !== 'POST') return signInPage(known);
    const form = new URLSearchParams(await text(context.req));
    const email = form.get('email') ?? '';
    const account = accounts.byEmail(email);
    if (!account || !form.get('password')) {
      return signInPage(known, email, 'We don’t know a member with this e-mail address.');
    }
    // Finds the interaction by the cookie that the library set when it sent the browser here.
    const { params } = await provider.interactionDetails(context.req, context.res);
    // The grant is made in advance with all scopes, so the member is never shown a separate
    // consent step.
    const grant = new provider.Grant({ accountId: account.uid, clientId: params.client_id ?? '' });
    grant.addOIDCScope(OPENID_SCOPES);
    grant.addResourceScope(API, API_SCOPES);
    const result = {
      login: { accountId: account.uid },
      consent: { grantId: await grant.save() },
    };
    context.redirect(await provider.interactionResult(context.req, context.res, result));
    return '';
  }

  provider.use(async (context, next) => {
    // The library's routes know nothing of the prefix: "/identity/auth" must reach it as "/auth".
    context.path = context.path.slice(PATH.length);
    context.mountPath = PATH;
    // Every sign-in starts afresh, whoever signed in before in this browser.
    const { headers } = context.req;
    // Takes out `_session` and names that begin with it, such as `_session.sig`. The interaction's
    // cookies must stay, or the sign-in could not be matched to its request.
    if (headers.cookie) headers.cookie = headers.cookie.replace(/_session[^;]*(; )?/g, '');

    // Answered here without `next()`, because the sign-in page is not one of the library's routes.
    if (context.path.startsWith('/sign-in/')) {
      context.type = 'html';
      context.body = await signIn(context);
      return;
    }
    // offline_access is dropped from requests that do not ask for consent.
    if (context.path === '/auth') context.query = { ...context.query, prompt: 'login consent' };
    await next();
    // The library cannot revoke a JWT; it only answers that it did.
    const token = context.oidc?.params?.token;
    if (context.path === '/token/revocation' && context.status === 200 && token) revoked.add(token);
    // Has to come after `next()`: the account is known only once the library has worked through
    // the request.
    companies.set(
      context.req,
      accounts.byUid(context.oidc?.entities?.Account?.accountId)?.companyId,
    );
  });
  const callback = provider.callback();

  return {
    name: 'identity',
    path: PATH,
    failureBody: { error: 'invalid_grant', error_description: 'This failure was asked for' },
    routes: [
      [
        '*',
        '/*',
        async request => {
          // The middleware fills `companies` during this call, so the company can be read only
          // after it. The library has written the response by then, hence `ANSWERED`.
          await callback(request.raw, request.response);
          request.companyId = companies.get(request.raw);
          return ANSWERED;
        },
      ],
    ],
    verify: async token => {
      // Comes first because the signature of a revoked token still checks out.
      if (revoked.has(token)) return undefined;
      // A bad signature, an expired token and plain nonsense all end as undefined instead of an
      // exception.
      return jwtVerify(token, publicKey).then(
        ({ payload }) => payload,
        () => undefined,
      );
    },
  };
}
