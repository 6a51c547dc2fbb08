/*
 * Runs the local services as a child process and talks to them over HTTP and WebSocket, as the app
 * would. The helpers build on each other: a member is created through the control desk, signs in
 * at the identity server, and has the access token exchanged for a Firebase ID token. The tests
 * share that one process with its stored data, so most of them create a member of their own.
 * Changes made by the back end arrive some time after the write that caused them, which is why the
 * tests poll for them.
 */
import { type ChildProcess, spawn } from 'node:child_process';
import { createHash, randomBytes } from 'node:crypto';
import { once } from 'node:events';
import { setTimeout as wait } from 'node:timers/promises';
import { WebSocket } from 'ws';
import { IDENTITY_CLIENT_ID } from './addresses';
import { fillInSignInPage } from './identity/fillInSignInPage';

/**
 * Passed to the child process as well, so that both sides agree on the addresses.
 */
const PORTS = { firestore: 19510, auth: 19511, storage: 19512, trades: 19513, services: 19514 };
const at = (port: keyof typeof PORTS, path: string) => `http://localhost:${PORTS[port]}${path}`;
const SCOPES = 'idsvr openid profile email offline_access brindlewick membersarea';

let services: ChildProcess;

// A process of its own: the identity server's library can't be loaded by the test runner.
beforeAll(async () => {
  // The word "ready" is printed only after startLocalServices has resolved, when the ports are
  // open.
  const script = `import('./local/main.ts').then(async main => {
    await main.startLocalServices({ ports: ${JSON.stringify(PORTS)} });
    console.log('ready');
  })`;
  services = spawn(process.execPath, ['--import', 'tsx', '-e', script], {
    stdio: ['ignore', 'pipe', 'pipe'],
  });
  // Collected so that a failed start can report the child's own error output.
  let errors = '';
  services.stderr?.on('data', data => {
    errors += data;
  });
  // Whichever comes first settles the promise: output means that the services are up, an exit
  // means that the start failed. The exit at the end of the tests comes too late to reject it.
  await new Promise((resolve, reject) => {
    services.stdout?.once('data', resolve);
    services.once('exit', () => reject(new Error(errors)));
  });
}, 60_000);

afterAll(async () => {
  services.kill();
  // Waits for the process to be gone, so that its ports are free when the test run ends.
  await once(services, 'exit');
});

/**
 * An undefined body sends none at all, and without a bearer there is no Authorization header.
 * Error statuses don't throw: callers compare them.
 */
async function ask(url: string, method = 'GET', body?: unknown, bearer?: string) {
  const response = await fetch(url, {
    method,
    headers: {
      'Content-Type': 'application/json',
      ...(bearer && { Authorization: `Bearer ${bearer}` }),
    },
    body: body === undefined ? undefined : JSON.stringify(body),
  });
  // Only an object or an array is parsed. Any other answer stays a text, as firebaseToken needs
  // for the custom token.
  const text = await response.text();
  return {
    status: response.status,
    data: text.startsWith('{') || text.startsWith('[') ? JSON.parse(text) : text,
  };
}

const control = async (method: string, path = '', body?: unknown) =>
  (await ask(at('services', `/local${path}`), method, body)).data;

/** Signs in as a browser does and gives the identity server's tokens. */
async function signIn(email: string, redirectUri = 'bwktraderapp://Welcome/') {
  // The proof key of the authorization code flow: its SHA-256 hash goes with the sign-in request,
  // the verifier itself only with the token request. 32 bytes give 43 base64url characters, the
  // shortest length the standard allows.
  const verifier = randomBytes(32).toString('base64url');
  const query = new URLSearchParams({
    client_id: IDENTITY_CLIENT_ID,
    redirect_uri: redirectUri,
    response_type: 'code',
    scope: SCOPES,
    prompt: 'login',
    code_challenge_method: 'S256',
    code_challenge: createHash('sha256').update(verifier).digest('base64url'),
  });
  const address = await fillInSignInPage(at('services', `/identity/auth?${query}`), email);
  // The redirect URI has to repeat the one of the sign-in request, or the code isn't accepted.
  return token({
    grant_type: 'authorization_code',
    code: new URL(address).searchParams.get('code') ?? '',
    redirect_uri: redirectUri,
    code_verifier: verifier,
  });
}

/**
 * Gives the parsed answer whatever its status, so a refused grant shows up as an object with an
 * error field and not as an exception.
 */
async function token(grant: Record<string, string>) {
  const response = await fetch(at('services', '/identity/token'), {
    method: 'POST',
    headers: { 'Content-Type': 'application/x-www-form-urlencoded' },
    body: new URLSearchParams({ client_id: IDENTITY_CLIENT_ID, ...grant }).toString(),
  });
  return response.json();
}

/**
 * Decodes the middle part of the token without checking its signature.
 */
const claimsOf = (jwt: string) =>
  JSON.parse(Buffer.from(jwt.split('.')[1] ?? '', 'base64url').toString());

/**
 * Two exchanges: the trades service turns the access token into a custom token, and the auth
 * server turns that into an ID token.
 */
async function firebaseToken(accessToken: string) {
  const custom = await ask(
    at('trades', '/api/authoriser/createCustomToken'),
    'POST',
    undefined,
    accessToken,
  );
  // As with the Firebase emulator, the host name of the real service is the first part of the
  // path.
  const path = '/identitytoolkit.googleapis.com/v1/accounts:signInWithCustomToken';
  return (await ask(at('auth', path), 'POST', { token: custom.data })).data.idToken as string;
}

/**
 * Compares with ===, so only plain values such as '1' or 0 can be awaited, not objects. It polls
 * up to 40 times, 100 ms apart, for about four seconds; the last read then passes or shows the
 * value that was found instead.
 */
async function until(read: () => Promise<unknown>, wanted: unknown) {
  for (let tries = 0; tries < 40 && (await read()) !== wanted; tries += 1) await wait(100);
  expect(await read()).toBe(wanted);
}

const document = (path: string) =>
  at('firestore', `/v1/projects/brindlewick-local/databases/(default)/documents/${path}`);

it.each(['bwktraderapp://Welcome/', 'http://localhost:8081/Welcome', 'http://127.0.0.1:9/Welcome'])(
  'signs a member in, back to %s',
  async redirectUri => {
    const member = await control('POST', '/members', { claims: { extra: 'yes' } });
    const tokens = await signIn(member.email, redirectUri);
    // The company ID is a number in the control desk's answer, but a text in the token.
    expect(claimsOf(tokens.access_token)).toMatchObject({
      sta: 0,
      co: String(member.companyId),
      email: member.email,
      extra: 'yes',
    });

    // The Firebase sign-in below uses the renewed access token, so it also proves that a refreshed
    // token is accepted.
    const refresh = { grant_type: 'refresh_token', refresh_token: tokens.refresh_token };
    const { access_token } = await token(refresh);
    const idToken = await firebaseToken(access_token);
    expect(claimsOf(idToken)).toMatchObject({
      sub: member.uid,
      'bwk.org': { [member.companyId]: 'active' },
    });
  },
);

it('refuses a revoked access token, and the companies of others', async () => {
  const { email } = await control('POST', '/members');
  const other = await control('POST', '/members');
  const { access_token } = await signIn(email);
  const idToken = await firebaseToken(access_token);
  // The ID token is valid but the company is another member's, hence 403 and not 401.
  const dashboard = at('trades', `/api/dashboard/request/${other.companyId}`);
  expect((await ask(dashboard, 'GET', undefined, idToken)).status).toBe(403);

  await fetch(at('services', '/identity/token/revocation'), {
    method: 'POST',
    headers: { 'Content-Type': 'application/x-www-form-urlencoded' },
    body: new URLSearchParams({ client_id: IDENTITY_CLIENT_ID, token: access_token }).toString(),
  });
  // The same exchange succeeded before the revocation, so the 401 can only come from it. It also
  // shows that the trades service, on another port, learns of what the identity server revoked.
  const custom = at('trades', '/api/authoriser/createCustomToken');
  expect((await ask(custom, 'POST', undefined, access_token)).status).toBe(401);
});

it('changes campaigns for their own company only, and only by well-formed requests', async () => {
  // This member isn't created here: the account and its roofing campaign come from the seeds.
  const idToken = await firebaseToken((await signIn('marcus@bellroofing.example')).access_token);
  const post = async (path: string, body: object) =>
    (await ask(at('services', `/campaigns/v1/trades/${path}`), 'POST', body, idToken)).status;
  const roofing = '112045/campaigns/roofing';
  const bid = { categoryId: 180, call: 1, click: 1, directory: 1, message: 1, requestAQuote: 1 };

  // In order: another company, an unknown campaign, a field too many, a refused budget, a bid
  // without its subcategory, and the same bid with one. The requests run one after the other, and
  // only the last may change anything.
  expect([
    await post('118930/campaigns/roofing/updateStatus', { isActive: false }),
    await post('112045/campaigns/unknown/updateStatus', { isActive: false }),
    await post(`${roofing}/updateStatus`, { isActive: false, extra: 1 }),
    await post(`${roofing}/updateBudget`, { maxBudget: 60, budgetPeriod: '2030-01-15' }),
    await post(`${roofing}/updateRateBids`, { rateBids: [bid] }),
    await post(`${roofing}/updateRateBids`, { rateBids: [{ ...bid, subCategoryId: 183 }] }),
  ]).toEqual([403, 404, 400, 400, 400, 200]);

  // Campaigns are stored in a project of their own: replace changes the first "-local" only, which
  // turns brindlewick-local into brindlewick-ads-local.
  const stored = document(`trades/${roofing}`).replace('-local', '-ads-local');
  const { fields } = (await ask(stored, 'GET', undefined, 'owner')).data;
  // Still on: the refused request to switch the campaign off left no trace.
  expect(fields.isActive).toEqual({ booleanValue: true });
  expect(fields.subCategories.arrayValue.values).toHaveLength(4);
});

it('makes the next matching requests fail, then answers again', async () => {
  const path = '/remote-config';
  // With times set to 2, the first two of the three requests below fail and the third gets
  // through. The failure for /other must leave them alone, or a 500 would appear.
  await control('POST', '/failures', { service: 'remote-config', path, status: 503, times: 2 });
  await control('POST', '/failures', { service: 'remote-config', path: '/other', status: 500 });
  const statuses = [];
  for (let i = 0; i < 3; i += 1) statuses.push((await ask(at('services', path))).status);
  expect(statuses).toEqual([503, 503, 200]);

  // A dropped connection gives no status, so fetch itself rejects.
  await control('POST', '/failures', { service: 'remote-config', drop: true });
  await expect(ask(at('services', path))).rejects.toThrow();
});

it('answers bad requests and lives on', async () => {
  const members = at('services', '/local/members');
  // JSON that breaks off in the middle must give a 400 and not bring the process down.
  const broken = await fetch(members, { method: 'POST', body: '{"company":' });
  expect(broken.status).toBe(400);
  // "%E0%A4%A" can't be decoded, since its last escape is cut short. Outside any service it is a
  // plain 404; below /images it is a bad request.
  expect((await ask(at('services', '/nowhere/%E0%A4%A'))).status).toBe(404);
  expect((await ask(at('services', '/images/%E0%A4%A'))).status).toBe(400);
  // An ordinary answer at the end proves that the process survived all of the above.
  expect((await control('GET')).projects.main).toBe('brindlewick-local');
});

it('turns a tentative answer into a final one with the homeowner’s details', async () => {
  const { companyId } = await control('POST', '/members');
  const lead = document(`companies/${companyId}/leads/job-1`);
  const text = (stringValue: string) => ({ stringValue });
  // Without a mask the patch replaces the whole document; with one it changes only the named
  // fields. The change of status below needs the mask, or it would wipe the job's ID and the
  // consumer's name.
  const patch = (fields: object, mask = '') => ask(`${lead}${mask}`, 'PATCH', { fields }, 'owner');
  // Firestore's REST format carries integers as texts, so the counts are awaited as '1' and '0'.
  const unread = async () => {
    const company = await ask(document(`companies/${companyId}`), 'GET', undefined, 'owner');
    return company.data.fields.leadCounters.mapValue.fields.unread.integerValue;
  };
  const status = async () =>
    (await ask(lead, 'GET', undefined, 'owner')).data.fields.status.stringValue;

  await patch({ jobId: text('job-1'), consumerName: text('Jane Doe'), status: text('OFFERED') });
  // The back end must have counted the new lead before its status changes, or the fall to 0 at the
  // end would prove nothing.
  await until(unread, '1');

  await patch({ status: text('TENTATIVELY_ACCEPTED') }, '?updateMask.fieldPaths=status');
  await until(status, 'ACCEPTED');
  const { fields } = (await ask(lead, 'GET', undefined, 'owner')).data;
  // The address matches the name given above: "Jane Doe" becomes jane.doe.
  expect(fields.consumerDetails.mapValue.fields.email).toEqual(text('jane.doe@homeowners.example'));
  await until(unread, '0');
});

it('keeps a push for the next start of the app and hands it out once', async () => {
  const { companyId, uid } = await control('POST', '/members');
  // The push token in the user's document links the company's member to the device that asks under
  // /push/local-1.
  const pushTokens = { arrayValue: { values: [{ stringValue: 'local-1' }] } };
  const user = { pushNotifications: { mapValue: { fields: { pushTokens } } } };
  await ask(document(`users/${uid}`), 'PATCH', { fields: user }, 'owner');

  const push = { messageId: 'm1', data: { screen: 'work-alert' } };
  // No device is connected under this token, so the push is kept instead of delivered.
  expect(await control('POST', '/push', { companyId, ...push })).toEqual({ delivered: false });
  const initial = at('services', '/push/local-1/initial');
  expect((await ask(initial)).data).toEqual({ notification: push });
  // The first read took the push away, so a second start of the app finds nothing.
  expect((await ask(initial)).data).toEqual({});
});

it('opens a chat with the homeowner of an accepted lead', async () => {
  const { email, companyId } = await control('POST', '/members');
  const idToken = await firebaseToken((await signIn(email)).access_token);
  const tokenPath = '/public-api/v1/trade-app/trade/chat/token';
  const { accessToken } = (await ask(at('services', tokenPath), 'POST', undefined, idToken)).data;

  const json = JSON.stringify({ user_id: String(companyId) });
  const query = new URLSearchParams({ json, authorization: accessToken });
  const socket = new WebSocket(at('services', `/chat/connect?${query}`).replace('http', 'ws'));
  const events: Record<string, unknown>[] = [];
  // Attached before the connection opens, so that no early event is missed.
  socket.on('message', data => events.push(JSON.parse(String(data))));
  // Gives a reader for until: undefined while no event of this type has come, then the count in
  // the first one.
  const unreadAfter = (type: string) => async () =>
    events.find(event => event.type === type)?.total_unread_count;
  await once(socket, 'open');

  const text = (stringValue: string) => ({ stringValue });
  const fields = {
    jobId: text('job-1'),
    consumerName: text('Jane Doe'),
    correlationId: text('lead-and-chat'),
    status: text('TENTATIVELY_ACCEPTED'),
  };
  // The lead starts out as tentatively accepted; the chat is opened in answer to this write, not
  // by a request of the test.
  await ask(document(`companies/${companyId}/leads/job-1`), 'PATCH', { fields }, 'owner');
  await until(unreadAfter('notification.message_new'), 1);

  const chat = async (path: string, body: unknown) => {
    const response = await fetch(at('services', `/chat${path}`), {
      method: 'POST',
      headers: { 'Content-Type': 'application/json', Authorization: accessToken },
      body: JSON.stringify(body),
    });
    return response.json();
  };
  // The lead's correlationId is also on the channel, and is how the chat of a lead is found.
  const filter_conditions = {
    members: { $in: [String(companyId)] },
    correlationId: 'lead-and-chat',
  };
  const { channels } = await chat('/channels', { filter_conditions });
  expect(channels).toHaveLength(1);
  // Reading the channel must bring the total back from 1 to 0 and announce it over the socket.
  await chat(`/channels/messaging/${channels[0].channel.id}/read`, {});
  await until(unreadAfter('notification.mark_read'), 0);
  socket.terminate();
});

it('renews the tokens, although the answer is lost', async () => {
  const { email } = await control('POST', '/members');
  const { refresh_token } = await signIn(email);
  const grant = { grant_type: 'refresh_token', refresh_token };
  // The server handles the request but its answer never arrives, so the refresh token is used up
  // although the client has received nothing new.
  await control('POST', '/failures', { service: 'identity', path: '/token', loseAnswer: true });
  await expect(token(grant)).rejects.toThrow('fetch failed');
  // Sending the same refresh token again is therefore refused, and the member has to sign in anew.
  expect(await token(grant)).toMatchObject({ error: 'invalid_grant' });
});

it('lists what the services received, without tokens', async () => {
  const { email, companyId } = await control('POST', '/members');
  const { access_token } = await signIn(email);
  const path = '/members-private/api/TradeAppSettingsApi/SetFcmRegistrationToken';
  // The record of this request must show that a token was sent, but not which one.
  await ask(at('services', path), 'POST', { token: 'push-token' }, access_token);
  const record = { kind: 'event', name: 'sign_in_success', companyId };
  await ask(at('services', '/telemetry/firebase'), 'POST', { records: [record] });

  const received = await control('GET', `/requests?companyId=${companyId}`);
  expect(received).toContainEqual(
    expect.objectContaining({ service: 'members-private', body: { token: '(hidden)' } }),
  );
  expect(received).toContainEqual(expect.objectContaining({ service: 'firebase', record }));
  // Searches the whole list as text, so a token that slipped into any other field would be found
  // too.
  expect(JSON.stringify(received)).not.toContain('push-token');

  // A request that is made to fail is recorded as well, and its form body has to be masked just
  // like JSON. Fetch sets the form's content type by itself for URLSearchParams.
  await control('POST', '/failures', { service: 'identity', path: '/token', status: 400 });
  const body = new URLSearchParams({ refresh_token: 'refused-token' });
  await fetch(at('services', '/identity/token'), { method: 'POST', body });
  expect((await control('GET', '/requests')).at(-1).body).toEqual({ refresh_token: '(hidden)' });
});
