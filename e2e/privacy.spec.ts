/*
 * Runs the app in a browser and collects its telemetry requests as text, sorted by tool. One test
 * switches Amazon Kinesis off and on around a reload. The other signs in, opens a job and makes a
 * request fail, then searches telemetry and console output for tokens and personal details. The
 * listeners hear only what comes after they are attached, so both tests attach them before signing
 * in.
 */
import type { Page } from '@playwright/test';
import { accepted, addLead, jobCard } from './leads';
import { expect, Member, signIn, test } from './member';
import { goBack, tab } from './screen';

async function openFromMore(page: Page, section: string, link: string) {
  await tab(page, 'More').click();
  await page.getByText(section).click();
  await page.getByText(link).click();
}

const openPrivacy = (page: Page) => openFromMore(page, 'Settings & Privacy', 'Privacy preferences');

/** What leaves the page for each tool, as text. The control desk would hide a token in it. */
function watchTelemetry(page: Page) {
  const sent: Record<string, string> = {};
  page.on('request', request => {
    const tool = /\/telemetry\/(\w+)$/.exec(request.url())?.[1];
    if (!tool) return;
    const { Records }: { Records?: { Data: string }[] } = request.postDataJSON();
    // Records carry base64 and must be decoded to be searchable; a body without Records is taken
    // as it is.
    const text =
      Records?.map(({ Data }) => Buffer.from(Data, 'base64')).join() ?? request.postData();
    sent[tool] = (sent[tool] ?? '') + text;
  });
  return sent;
}

test('a tool that is switched off gets nothing more, also after a restart', async ({ page }) => {
  // Time is moved on below, past the second for which Firehose records wait.
  await page.clock.install();
  const member = await Member.create();
  const sent = watchTelemetry(page);
  const kinesis = page.getByRole('switch', { name: 'Amazon Kinesis' });
  const storedChoice = () => page.evaluate(() => localStorage.getItem('@BWK_TRADE_TRACKING_PREF'));

  await signIn(page, member);
  await openPrivacy(page);
  await expect(page.getByText('Performance', { exact: true })).toBeVisible();
  await expect(page.getByRole('switch', { checked: true })).toHaveCount(4);
  expect(await storedChoice()).toBeNull();
  // Shows that Kinesis does send while it is on. Without this, the later check that it gets no
  // more could pass for a tool that had sent nothing at all.
  await expect
    .poll(async () =>
      JSON.stringify((await member.received()).filter(({ service }) => service === 'firehose')),
    )
    .toContain('privacy-preferences');

  await kinesis.click();
  await expect(kinesis).not.toBeChecked();
  await expect.poll(storedChoice).toContain('"Amazon Kinesis","enabled":false');
  // From here only what is sent after the switch counts. Firebase stays on and is the control: it
  // must get the events that Firehose must not.
  sent.firehose = sent.firebase = '';
  await goBack(page);
  await tab(page, 'Reviews').click();
  await expect.poll(() => sent.firebase).toContain('"name":"Reviews"');
  await page.clock.runFor(2_000);

  await page.reload();
  await openPrivacy(page);
  await expect(kinesis).not.toBeChecked();
  await expect(page.getByRole('switch', { checked: true })).toHaveCount(3);
  await expect.poll(() => sent.firebase).toContain('app_open');
  await page.clock.runFor(2_000);
  expect(sent.firehose).not.toMatch(/reviews|app_open/);

  await kinesis.click();
  await goBack(page);
  await expect.poll(() => sent.firehose).toContain('page_view');
  // Events raised while the tool was off are dropped, not kept and sent once it is on again.
  expect(sent.firehose).not.toMatch(/reviews|app_open/);
});

test('no token and nothing personal reaches an event, a report or the console', async ({
  page,
}) => {
  const member = await Member.create();
  await addLead(member, 'tap', accepted());
  const sent = watchTelemetry(page);
  const printed: string[] = [];
  page.on('console', message => printed.push(message.text()));
  page.on('pageerror', error => printed.push(String(error.stack)));
  // The 500 makes the app report a failed request that carried the push token. The header lets the
  // page read the answer across origins, so it sees a status and not a network error.
  await page.route('**/SetFcmRegistrationToken', route =>
    route.fulfill({ status: 500, headers: { 'Access-Control-Allow-Origin': '*' } }),
  );
  // Both waits start before sign-in, which sets off the traffic. Awaited here, they would hang.
  const answer = page.waitForResponse('**/identity/token');
  const registration = page.waitForRequest('**/SetFcmRegistrationToken');

  await signIn(page, member);
  const { refresh_token: refreshToken } = await (await answer).json();
  const { token: pushToken } = (await registration).postDataJSON();
  await jobCard(page, 'tap').click();
  await expect(page.getByText('jane@homeowners.example')).toBeVisible();
  await goBack(page);
  await openFromMore(page, 'Grow my business', 'Offers & discounts');
  await expect.poll(() => sent.firehose).toContain('/offers');
  await expect.poll(() => sent.datadog).toContain('registerFcmTokenApi');

  const everything = [...Object.values(sent), ...printed].join('\n');
  // An expected event has to be in the text, or the search below could pass on an empty one.
  expect(everything).toContain('jobs_open_job');
  // Every signed token begins with "eyJ".
  const secrets = ['eyJ', 'tok=', refreshToken, pushToken, member.email, 'Home Services'];
  const homeowner = ['Jane', 'homeowners.example', '7700900', 'kitchen tap'];
  expect([...secrets, ...homeowner].filter(text => everything.includes(text))).toEqual([]);
});
