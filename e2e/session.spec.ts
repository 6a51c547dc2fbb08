import type { Page, Route } from '@playwright/test';
import { IDENTITY_CLIENT_ID } from '../local/addresses';
import { addLead, jobCard } from './leads';
import { expect, logIn, Member, signIn, test } from './member';
import { customerRow, field, signInForQuotes } from './quotes';
import { button, comeBack, doubleTap, expectTab, tab } from './screen';

const logInButton = (page: Page) => page.getByRole('button', { name: 'Log in', exact: true });
const storedKeys = (page: Page) => page.evaluate(() => Object.keys(localStorage));
const hasTokens = async (page: Page) =>
  (await storedKeys(page)).some(key => key.includes('_AUTH_'));

async function pushTokens(member: Member) {
  const user = await member.read(`users/${member.uid}`);
  return (user?.pushNotifications as { pushTokens: string[] } | undefined)?.pushTokens;
}

/** What the page sends from now on: the steps of the session, and events from before anybody is known. */
function watch(page: Page) {
  const steps: string[] = [];
  const sentPushTokens: string[] = [];
  const records: { kind: string; name: string; params?: object }[] = [];
  page.on('request', request => {
    const { pathname } = new URL(request.url());
    const step = pathname.match(
      /(openid-configuration|revocation|(?<=identity\/)token|\w+CustomToken|SetFcm\w+)$/,
    )?.[0];
    if (step) steps.push(step);
    if (step === 'SetFcmRegistrationToken') sentPushTokens.push(request.postDataJSON().token);
    if (/^\/telemetry\/(firebase|datadog)$/.test(pathname)) {
      records.push(...request.postDataJSON().records);
    }
  });
  return {
    steps,
    sentPushTokens,
    events: () => records.filter(({ kind }) => kind === 'event').map(({ name }) => name),
    reports: () => records.filter(({ kind }) => kind === 'error').map(({ params }) => params),
  };
}

const logInPage = (page: Page) => page.getByRole('dialog', { name: 'Log in' });

async function openNewQuote(page: Page, member: Member) {
  await signInForQuotes(page, member);
  await tab(page, 'More').click();
  await page.getByText('Quoting and invoicing').click();
  await button(page, 'New quote button').click();
}

/** The member comes back, and the answer to the token refresh is lost. */
async function loseRefreshedTokens(page: Page) {
  let isLost = false;
  const loseAnswer = async (route: Route) => {
    await route.fetch();
    await route.abort();
    isLost = true;
  };
  await page.route('**/identity/token', loseAnswer, { times: 1 });
  // A return during a log-in asks for no refresh.
  await expect(async () => {
    if (!isLost) await comeBack(page);
    expect(isLost).toBe(true);
  }).toPass();
}

/** Comes back when the access token has run out too. */
async function comeBackTooLate(page: Page) {
  await page.evaluate(() => {
    const uptime = performance.now.bind(performance);
    performance.now = () => uptime() + 3_600_000;
  });
  // A return during the refresh of the one before asks for no other.
  await expect(async () => {
    await comeBack(page);
    await expect(logInPage(page)).toBeVisible({ timeout: 1_000 });
  }).toPass();
}

/** Signs in and waits for the last step of it, the push registration. */
async function signInFully(page: Page, member: Member) {
  await signIn(page, member);
  await expect(tab(page, 'More')).toBeVisible();
  await page.waitForFunction(() =>
    localStorage.getItem('@BWK_TRADE_FCM_TOKEN_OWNER')?.includes('"companyIds"'),
  );
}

test('the log-in waits for the identity server, and closing its page does no harm', async ({
  page,
}) => {
  const discovery = new Promise<() => Promise<void>>(asked =>
    page.route('**/openid-configuration', route => asked(() => route.continue())),
  );
  await page.goto('/');
  await expect(page.getByText('For tradespeople')).toBeVisible();
  await expect(page.getByRole('button', { name: 'Loading...' })).toBeDisabled();
  await (await discovery)();

  const opened = page.waitForEvent('popup');
  await logInButton(page).click();
  const identity = await opened;
  await expect(identity.locator('[name=email]')).toBeVisible();
  await expect(logInButton(page)).toBeDisabled();
  await identity.close();
  await expect(logInButton(page)).toBeEnabled();
});

test('a browser that stores no key logs in all the same', async ({ page }) => {
  await page.addInitScript(() => Object.defineProperty(window, 'indexedDB', { value: undefined }));
  await signIn(page, await Member.create());
  await expect(tab(page, 'More')).toBeVisible();
});

test('a browser that blocks the storage or the log-in window is named as the cause', async ({
  page,
}) => {
  await page.addInitScript(() => {
    window.open = () => null;
  });
  await page.goto('/');
  await logInButton(page).click();
  await expect(page.getByText(/Your browser blocked the log-in window/)).toBeVisible();
  await expect(logInButton(page)).toBeEnabled();

  await page.addInitScript(() =>
    Object.defineProperty(window, 'localStorage', {
      get() {
        throw new DOMException('Access is denied', 'SecurityError');
      },
    }),
  );
  await page.reload();
  await expect(page.getByText(/^Allow cookies and site data/)).toBeVisible();
});

test('the log-in window goes to the start if nobody takes its answer', async ({ page }) => {
  await page.goto('/');
  const opened = page.waitForEvent('popup');
  await logInButton(page).click();
  const identity = await opened;
  await expect(identity.locator('[name=email]')).toBeVisible();

  // The page that is loaded anew can have the very address to which the window returns.
  let loads = 0;
  page.on('load', () => loads++);
  await page.goto('/Welcome');
  await expect(logInButton(page)).toBeVisible();
  expect(loads).toBe(1);

  const { email, password } = await Member.create();
  await identity.locator('[name=email]').fill(email);
  await identity.locator('[name=password]').fill(password);
  await identity.getByRole('button', { name: 'Sign in' }).click();
  await expect(logInButton(identity)).toBeVisible({ timeout: 40_000 });
});

test('a first log-in registers the device; a restart stays signed in and does nothing twice', async ({
  page,
}) => {
  const member = await Member.create();
  const sent = watch(page);
  await signInFully(page, member);

  await expect(tab(page, 'Jobs')).toHaveAttribute('aria-current', 'page');
  expect(sent.sentPushTokens).toEqual([expect.stringMatching(/./)]);
  expect(await member.read(`users/${member.uid}`)).toEqual({
    userId: member.uid,
    companyIds: [String(member.companyId)],
    pushNotifications: { pushTokens: sent.sentPushTokens, sound: 'jingle.mp3' },
  });
  await expect.poll(() => member.events()).toContain('sign_in_success');
  const chain = ['openid-configuration', 'token', 'createCustomToken', 'signInWithCustomToken'];
  expect(sent.steps.splice(0)).toEqual([...chain, 'SetFcmRegistrationToken']);

  await page.reload();
  await tab(page, 'More').click();
  await expect(page.getByText('Log out')).toBeVisible();
  await expect.poll(() => sent.steps).toEqual(chain);
  expect(sent.reports()).toEqual([]);
});

test('a start shows nothing of a member before the servers have confirmed them', async ({
  page,
}) => {
  const member = await Member.create();
  await addLead(member, 'A');
  await page.addInitScript(() => {
    localStorage.setItem('shouldShowInsightsAsInitialTab', 'false');
    sessionStorage.removeItem('shown');
    new MutationObserver(() => {
      if (document.body?.textContent.includes('Job A')) sessionStorage.setItem('shown', 'yes');
    }).observe(document, { childList: true, subtree: true });
  });
  const hasShownJob = () => page.evaluate(() => sessionStorage.getItem('shown') === 'yes');
  const suspended = `head.${btoa('{"sta":4}')}.signature`;

  await signInFully(page, member);
  let isLoggedIn = true;
  for (const [path, refusal] of [
    ['**/createCustomToken', undefined],
    ['**/createCustomToken', { status: 403 }],
    ['**/identity/token', { json: { access_token: suspended } }],
  ] as const) {
    if (!isLoggedIn) await logIn(page, member);
    await expect(jobCard(page, 'A')).toBeVisible();
    const answer = new Promise<() => Promise<void>>(asked =>
      page.route(
        path,
        route => asked(() => (refusal ? route.fulfill(refusal) : route.continue())),
        {
          times: 1,
        },
      ),
    );
    await page.reload();
    const giveAnswer = await answer;
    // Meanwhile the page receives the job.
    await page.waitForTimeout(1_000);
    expect(await hasShownJob()).toBe(false);
    await giveAnswer();
    await expect(refusal ? logInButton(page) : jobCard(page, 'A')).toBeVisible();
    expect(await hasShownJob()).toBe(!refusal);
    isLoggedIn = !refusal;
  }
});

test('a log-out asks first, then takes the member off the device', async ({ page }) => {
  const member = await Member.create();
  await signInFully(page, member);
  const sent = watch(page);
  const question = page.getByRole('dialog', { name: 'Are you sure?' });

  await tab(page, 'More').click();
  await doubleTap(page.getByText('Log out'));
  await question.getByText('Cancel').click();
  await expect(question).toHaveCount(0);
  expect(sent.steps).toEqual([]);

  await page.getByText('Log out').click();
  await question.getByRole('button', { name: 'Log out' }).click();
  await expect(logInButton(page)).toBeVisible();
  expect(sent.steps).toEqual(['SetFcmRegistrationToken', 'revocation', 'revocation']);
  expect(sent.sentPushTokens).toEqual(['']);
  expect(await pushTokens(member)).toEqual([]);
  await expect.poll(() => member.events()).toContain('user_signout_manual');
  const ofTheMember = /_AUTH_|FCM_TOKEN$|BRAZE|DASHBOARD_LAST|BANNER|InitialTab/;
  await expect
    .poll(async () => (await storedKeys(page)).filter(key => ofTheMember.test(key)))
    .toEqual([]);
  expect(await storedKeys(page)).toContain('@BWK_TRADE_APP_DEVICE_ID');

  await page.reload();
  await expect(logInButton(page)).toBeVisible();
});

test('a log-out shows at once on a silent line, and holds though the app ends during it', async ({
  page,
}) => {
  const member = await Member.create();
  const grant = page.waitForResponse(/identity\/token$/);
  await signInFully(page, member);
  const { refresh_token } = await (await grant).json();

  await tab(page, 'More').click();
  const silentLine = (url: URL) => /revocation|SetFcm|:commit/.test(url.href);
  await page.route(silentLine, () => {});
  await page.getByText('Log out').click();
  await page.getByRole('dialog').getByRole('button', { name: 'Log out' }).click();
  await expect(page.getByRole('dialog', { name: 'Loading...' })).toBeVisible();

  // In this order: a request of the new start must not be caught and left waiting.
  await page.unroute(silentLine);
  await page.reload();
  await expect(logInButton(page)).toBeVisible();
  await expect.poll(() => hasTokens(page)).toBe(false);
  expect(await pushTokens(member)).toEqual([]);
  const answer = await page.request.post('http://localhost:28480/identity/token', {
    form: { grant_type: 'refresh_token', refresh_token, client_id: IDENTITY_CLIENT_ID },
  });
  expect(await answer.json()).toMatchObject({ error: 'invalid_grant' });
});

test('an expired session keeps the open screens for its member, and for nobody else', async ({
  page,
}) => {
  const [first, next] = [await Member.create(), await Member.create()];
  await openNewQuote(page, first);
  await customerRow(page).click();
  await field(page, 'Name').fill('Zoë');
  await expect.poll(() => pushTokens(first)).toHaveLength(1);
  const firstTokens = await pushTokens(first);
  const sent = watch(page);

  // The server has spent the refresh token, and the app doesn't know the next one.
  await loseRefreshedTokens(page);
  // A return during the refresh of the one before asks for no other.
  await expect(async () => {
    const answer = page.waitForResponse(/SignInWithCustomToken/i, { timeout: 3_000 });
    await comeBack(page);
    await answer;
  }).toPass();
  await expect(logInPage(page)).toHaveCount(0);

  await comeBackTooLate(page);
  await expect.poll(sent.events).toContain('user_signout_automatic');
  await expect
    .poll(sent.reports)
    .toMatchObject([{ module: 'useUser', method: 'handleTokenRefresh' }]);
  expect(await hasTokens(page)).toBe(true);
  await page.goBack();
  await logIn(page, first);
  await expect(logInPage(page)).toHaveCount(0);
  await page.keyboard.type('!');
  await expect(field(page, 'Name')).toHaveValue('Zoë!');

  await loseRefreshedTokens(page);
  await comeBackTooLate(page);
  await logIn(page, next);
  await expectTab(page, 'Jobs');
  await expect(field(page, 'Name')).toHaveCount(0);
  await tab(page, 'More').click();
  await expect(page.getByText(`Member ID: ${next.companyId}`)).toBeVisible();
  await expect.poll(() => pushTokens(next)).toHaveLength(1);
  expect(await pushTokens(next)).not.toEqual(firstTokens);
  expect(await pushTokens(first)).toEqual(firstTokens);
});

test('a start without an answer from the servers keeps the session and tries again', async ({
  page,
}) => {
  await signInFully(page, await Member.create());
  await page.route('**/identity/token', route => route.abort(), { times: 1 });
  await page.reload();
  await expect(tab(page, 'More')).toBeVisible({ timeout: 30_000 });
});

test('a suspended member is refused, and the next start drops their tokens', async ({ page }) => {
  const sent = watch(page);
  await signIn(page, await Member.create({ vettingCode: 4 }));
  await expect(page.getByText('Cannot login, your membership is not active.')).toBeVisible();
  await expect(logInButton(page)).toBeEnabled();
  expect(await hasTokens(page)).toBe(true);

  await page.reload();
  await expect(logInButton(page)).toBeVisible();
  await expect.poll(sent.events).toContain('user_signout_suspend');
  await expect.poll(() => hasTokens(page)).toBe(false);
  expect(sent.steps).not.toContain('createCustomToken');
  expect(sent.reports()).toEqual([]);
});

test('a log-out ends the session in every tab of the browser, also in one that is just starting', async ({
  page,
  context,
}) => {
  await signIn(page, await Member.create());
  await expect(tab(page, 'More')).toBeVisible();
  const other = await context.newPage();
  await other.goto('/');
  await expect(tab(other, 'More')).toBeVisible();

  const starting = await context.newPage();
  const { steps } = watch(starting);
  const answer = new Promise<() => Promise<void>>(asked =>
    starting.route('**/createCustomToken', async route => {
      const response = await route.fetch();
      asked(() => route.fulfill({ response }));
    }),
  );
  await starting.goto('/');
  const giveAnswer = await answer;

  // Its "Log out" would meet whoever logs in there next.
  await tab(other, 'More').click();
  await other.getByText('Log out').click();
  await expect(other.getByRole('dialog')).toBeVisible();
  await tab(page, 'More').click();
  await page.getByText('Log out').click();
  await page.getByRole('dialog').getByRole('button', { name: 'Log out' }).click();
  await expect(logInButton(other)).toBeVisible();
  await expect(other.getByRole('dialog')).toHaveCount(0);
  await giveAnswer();
  await expect(logInButton(starting)).toBeVisible();
  expect(steps).not.toContain('signInWithCustomToken');
});

test('a tab forgets its member when another one logs in beside it', async ({ page, context }) => {
  const [first, next] = [await Member.create(), await Member.create()];
  const other = await context.newPage();
  await other.goto('/');
  await expect(logInButton(other)).toBeVisible();
  await openNewQuote(page, first);
  await field(page, 'Quote title').fill('Half written');

  const { steps } = watch(page);
  await logIn(other, next);
  await expect(field(page, 'Quote title')).toHaveCount(0);
  await tab(page, 'More').click();
  await expect(page.getByText(`Member ID: ${next.companyId}`)).toBeVisible();
  expect(steps).not.toContain('revocation');
  await other.reload();
  await expect(tab(other, 'More')).toBeVisible();
});
