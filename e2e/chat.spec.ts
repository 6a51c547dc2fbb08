/*
 * Drives the app's inbox and chat in a browser while `say` plays the homeowner, and compares what
 * the page shows with what the chat service and the lead's document hold. A test first stores a
 * member, leads and messages; then `showInbox` or `openChat` turns the chat on, signs in and opens
 * the right screen. Failures are staged with page routes, `failNext` or a cuttable socket, which
 * have to be in place before the step they disturb. Answers arrive in their own time, so stored
 * data and events are mostly polled.
 */
import type { FileChooser, Page, WebSocketRoute } from '@playwright/test';
import type { Fields } from '../local/firestore/values';
import { channelsOf, chatRows, enableChat, openInbox, say, skipGuide } from './chats';
import { accepted, addLead, jobCard, leadPath } from './leads';
import { expect, failNext, logIn, Member, signIn, test } from './member';
import { button, followLink, goBack, tab } from './screen';

const PICTURE = 'src/assets/images/vetting/vetting-landing.jpg';

const field = (page: Page) => page.getByLabel('Write a message');
const list = (page: Page) => page.getByTestId('message-list');
/**
 * The exact match keeps "Number 1" from also finding "Number 10" and "Number 100". The result is
 * the whole message, not just its text, so marks, quotes and buttons can be looked up inside it.
 */
const bubble = (page: Page, text: string) =>
  page
    .getByTestId('message')
    .filter({ has: page.getByTestId('message-text').getByText(text, { exact: true }) });
const failureToast = (page: Page) => page.getByText('Something went wrong');
/**
 * Gives a polling expectation, so the matcher chained to it is what must be awaited. It reads the
 * member's first channel from the service, and `toEqual` on it also proves that nothing was stored
 * twice.
 */
const storedTexts = (member: Member) =>
  expect.poll(async () => (await channelsOf(member))[0]?.messages.map(({ text }) => text));

/** The list is upside down: its first row is the latest message. */
const shownTexts = async (page: Page) =>
  (await page.getByTestId('message-text').allTextContents()).reverse();

/**
 * `fill` replaces whatever the field holds, so this also completes an edit, as when "Mistyped"
 * becomes "Corrected".
 */
async function write(page: Page, text: string) {
  await field(page).fill(text);
  await button(page, 'Send').click();
}

/**
 * Opens the menu with a long press and clicks the actions in turn. An action that asks for
 * confirmation is passed twice, because the confirming button has the same name and is looked for
 * in the same menu.
 */
async function choose(page: Page, text: string, ...actions: string[]) {
  await bubble(page, text).getByTestId('message-text').hover();
  await page.mouse.down();
  // The mouse button stays down until the menu exists; released earlier, the press could be too
  // short to open it.
  await expect(page.getByTestId('message-menu')).toBeAttached();
  await page.mouse.up();
  for (const name of actions)
    await page.getByTestId('message-menu').getByRole('button', { name }).click();
  // The next call looks for the menu by the same test id, so this one must be gone first.
  await expect(page.getByTestId('message-menu')).toHaveCount(0);
}

/** While it is cut, the app misses what the service says. Restoring makes it connect anew. */
async function cuttableConnection(page: Page) {
  // The latest connection: the handler below runs for each new socket and replaces the one before.
  let socket: WebSocketRoute | undefined;
  let isCut = false;
  // Playwright routes only sockets opened after this call, so it has to run before the member
  // signs in.
  await page.routeWebSocket(/\/chat\/connect/, route => {
    socket = route;
    // Once the server's side has a handler, Playwright no longer forwards its messages, so each is
    // sent on by hand. What arrives during a cut is dropped, not kept for later. Messages from the
    // page still reach the service.
    route.connectToServer().onMessage(message => isCut || route.send(message));
  });
  return {
    cut() {
      isCut = true;
    },
    // The flag is cleared before the socket is closed, or the first messages of the new connection
    // could be dropped as well.
    async restore() {
      isCut = false;
      await socket?.close({ code: 4000 });
    },
    // Speaks to the page in the service's place. It does not look at `isCut`, and the service
    // itself learns nothing of the event.
    tell: (event: object) => socket?.send(JSON.stringify(event)),
  };
}

/**
 * An init script runs only when a page loads, so the guide has to be marked as seen before the
 * sign-in.
 */
async function showInbox(page: Page, member: Member) {
  await enableChat(page, member);
  await skipGuide(page);
  await signIn(page, member);
  await openInbox(page);
}

/** A member in the channel of the lead "A", whose homeowner has said the texts. */
async function openChat(page: Page, fields: Fields = accepted(), texts = ['Hello']) {
  const member = await Member.create();
  await addLead(member, 'A', fields);
  let id = '';
  // One at a time, so that the service stores the texts in the given order.
  for (const text of texts) id = await say(member, 'A', text);
  await showInbox(page, member);
  // A click needs a locator that matches exactly one element. A test that wants a second channel
  // therefore adds it after `openChat`.
  await chatRows(page).click();
  await expect(field(page)).toBeVisible();
  return { member, id };
}

test('the guide shows once; an offered job is answered and its homeowner blocked', async ({
  page,
}) => {
  const member = await Member.create();
  // The label comes back in the text of the row, "Job A, It’s urgent."
  await addLead(member, 'A', { preferredStart: { option: 'URGENT', label: 'It’s urgent' } });
  await say(member, 'A', 'Can you come today?');
  await enableChat(page, member);
  await signIn(page, member);
  await openInbox(page);
  await button(page, 'Get started').click();
  await expect.poll(() => member.events()).toContain('2wm_inbox_guide_screen1_viewed');
  // Checked before Skip is clicked: seeing the first screen is enough to mark the guide as viewed.
  expect(await page.evaluate(() => localStorage.getItem('chatGuideViewed'))).toBe('true');
  await button(page, 'Skip').click();

  await expect(chatRows(page)).toContainText('Job A, It’s urgent.');
  await page.getByText('Are you interested in this job?').click();
  await button(page, "I'm interested").click();
  await expect(page.getByTestId('interested-in-job-cta')).toHaveCount(0);

  await page.getByTestId('channel-header-right-icon').click();
  await button(page, 'Block this customer').click();
  await expect(page.getByTestId('inbox-empty')).toBeVisible();
  await expect.poll(() => member.read(leadPath(member, 'A'))).toMatchObject({ status: 'ACCEPTED' });
  // The list must have exactly this one entry: blocking takes the member's company out of the
  // channel and leaves the homeowner in it.
  expect((await channelsOf(member))[0]?.members).toEqual([expect.stringMatching(/^homeowner/)]);
  await expect
    .poll(() => member.events())
    .toEqual(expect.arrayContaining(['2wm_inbox_guide_skipped', '2wm_inbox_job_interested']));
});

test('a refused answer and a refused block say so and can be tried again', async ({ page }) => {
  // The lead has none of the accepted fields, so the chat still asks whether the member wants the
  // job.
  const { member, id } = await openChat(page, {});
  // Only the write is refused; the lead can still be read, so the question stays on the screen for
  // a second try.
  await failNext({
    service: 'firestore',
    path: leadPath(member, 'A'),
    status: 403,
    delayMs: 300,
    only: 'write',
  });
  await button(page, "I'm interested").click();
  await expect(failureToast(page)).toBeVisible();
  // The second try gives the other answer, so the events show which of the two went through: a
  // refused answer must not be reported.
  await button(page, 'Not for me').click();
  await expect.poll(() => member.events()).toContain('2wm_inbox_job_not_interested');
  expect(await member.events()).not.toContain('2wm_inbox_job_interested');
  // An element outside the viewport still counts as visible to Playwright, so the viewport is what
  // tells whether the toast has left. It must have, or the check after the refused block could be
  // met by this old one.
  await expect(failureToast(page)).not.toBeInViewport();

  // The channel's own address only: below it the app reads messages and marks them as read.
  await page.route(`**/${id}?*`, route => route.fulfill({ status: 500, json: {} }), { times: 1 });
  await page.getByTestId('channel-header-right-icon').click();
  await button(page, 'Block this customer').click();
  await expect(failureToast(page)).toBeInViewport();
  await expect(field(page)).toBeVisible();
  expect((await channelsOf(member))[0]?.members).toContain(String(member.companyId));

  // A link leads elsewhere before the next one is answered.
  await page.route(`**/${id}?*`, async route => {
    // The request reaches the service at once, but its answer is held back until the job's card is
    // on the screen. The block is thus done while the app still waits to hear of it.
    const response = await route.fetch();
    await page.getByTestId('job-details-card').waitFor();
    await route.fulfill({ response });
  });
  // Set up before the click, so that the answer can't slip by unnoticed.
  const answer = page.waitForResponse(`**/${id}?*`);
  await page.getByTestId('channel-header-right-icon').click();
  await button(page, 'Block this customer').click();
  await followLink(member, 'bwktraderapp://jobs/A');
  await answer;
  await goBack(page);
  // Whoever is back before the app has read the answer is led on to the inbox.
  const gone = page.getByText("Sorry, we can't find that page");
  // Either ending is right, depending on who is faster, but just one of them may be visible. The
  // filter leaves out matches on screens that are hidden.
  await expect(gone.or(page.getByTestId('inbox-empty')).filter({ visible: true })).toHaveCount(1);
});

test('the inbox follows the latest message, with the full unread count', async ({ page }) => {
  const member = await Member.create();
  await addLead(member, 'A', { consumerName: 'Ann Able' });
  await addLead(member, 'B', { consumerName: 'Bob Best' });
  await say(member, 'A', 'First');
  await showInbox(page, member);
  // With an array, `toHaveText` also checks the number of rows: B has no message yet and so no
  // row.
  await expect(chatRows(page)).toHaveText([/Ann Able.*First/]);
  await say(member, 'B', 'A **new** chat');
  await expect(chatRows(page).filter({ hasText: 'Bob Best' })).toContainText('A new chat');

  const ann = chatRows(page).filter({ hasText: 'Ann Able' });
  const bob = chatRows(page).filter({ hasText: 'Bob Best' });
  // Compares the places on the screen, since the order of the elements need not be the order in
  // which they are shown.
  const isAnnFirst = async () => (await ann.boundingBox())!.y < (await bob.boundingBox())!.y;
  await expect.poll(isAnnFirst).toBe(false);
  // "First" was message 1, and the loop adds 2 to 120, so Ann's row must count 120 unread
  // messages, in full and not as a capped number.
  for (let count = 2; count <= 120; count++) await say(member, 'A', `Number ${count}`);
  await expect(ann.getByTestId('channel-preview-unread')).toHaveText('120');
  await expect.poll(isAnnFirst).toBe(true);

  await ann.click();
  await expect(bubble(page, 'Number 120')).toBeVisible();
  await goBack(page);
  await expect(ann.getByTestId('channel-preview-unread')).toHaveCount(0);
  // Reading Ann's chat takes her 120 off the total and leaves Bob's one message.
  await expect(page.getByLabel('Inbox tab')).toContainText('1');
});

test('a row’s date is that of its latest message', async ({ page }) => {
  const member = await Member.create();
  await addLead(member, 'A');
  await say(member, 'A', 'Long ago');
  // Dates the stored message back in the answer to the query only. The later "Just now" keeps its
  // real time, so the row has to change from a date to a time of day.
  await page.route('**/chat/channels?*', async route => {
    const response = await route.fetch();
    const json = await response.json();
    for (const { messages } of json.channels) messages[0].created_at = '2020-03-05T12:00:00Z';
    await route.fulfill({ response, json });
  });
  await showInbox(page, member);
  await expect(page.getByTestId('channel-preview-date')).toHaveText('5 Mar 2020');
  await say(member, 'A', 'Just now');
  await expect(page.getByTestId('channel-preview-date')).toHaveText(/^\d\d:\d\d$/);
  // The job lists look their channels up too, and may still be waiting for an answer.
  await page.unrouteAll({ behavior: 'ignoreErrors' });
});

test('a failed connection leaves no socket open, and opening the inbox tries again', async ({
  page,
}) => {
  const member = await Member.create();
  await addLead(member, 'A');
  await say(member, 'A', 'Hello');
  let sockets = 0;
  // Listens from before the sign-in, so that a socket opened by the failed first try would be
  // counted too.
  page.on('websocket', socket => {
    if (socket.url().includes('/chat/connect')) sockets++;
  });
  // The first request for a token gets an answer without one; from the second on, the service
  // answers itself.
  await page.route('**/chat/token', route => route.fulfill({ json: {} }), { times: 1 });
  const refusal = page.waitForResponse('**/chat/token');
  await enableChat(page, member);
  await skipGuide(page);
  await signIn(page, member);
  // The inbox is opened only after the failed try, so that opening it has to start a new one.
  await refusal;

  await openInbox(page);
  await expect(chatRows(page)).toContainText('Hello');
  // The one socket belongs to the try that succeeded. A count of 2 would mean that the failed try
  // had opened its own.
  expect(sockets).toBe(1);
});

test('after a lost connection the rows and the unread count catch up, also after a failure', async ({
  page,
}) => {
  const member = await Member.create();
  await addLead(member, 'A');
  await say(member, 'A', 'Before');
  const connection = await cuttableConnection(page);
  await showInbox(page, member);
  await expect(chatRows(page)).toContainText('Before');

  connection.cut();
  await say(member, 'A', 'Missed');
  // Blocks the query before the connection returns, so that the first attempt to catch up is bound
  // to fail.
  await page.route('**/chat/channels?*', route => route.abort());
  await connection.restore();
  await expect(failureToast(page)).toBeVisible({ timeout: 30_000 });
  // "Before" and "Missed" make 2. The count is right although the query for the rows is still
  // being aborted, so it must not depend on that query.
  await expect(page.getByLabel('Inbox tab')).toContainText('2');
  // Nothing is clicked after this: the app has to ask again by itself for the row to catch up.
  await page.unroute('**/chat/channels?*');
  await expect(chatRows(page)).toContainText('Missed');
});

test('the inbox recovers from a failure and pages', async ({ page }) => {
  const member = await Member.create();
  const jobIds = Array.from({ length: 25 }, (_, index) => `${index + 1}`);
  await Promise.all(jobIds.map(jobId => addLead(member, jobId)));
  // Said one after the other, so chat 1 is the oldest and stands last in the inbox. The full stop
  // keeps "Chat number 1." from matching chats 10 to 19.
  for (const jobId of jobIds) await say(member, jobId, `Chat number ${jobId}.`);
  await page.route('**/chat/channels?*', route => route.abort());
  await showInbox(page, member);
  await expect(failureToast(page)).toBeVisible();
  await page.unroute('**/chat/channels?*');
  await button(page, 'Refresh page').click();
  // The wheel scrolls whatever lies under the mouse, so the mouse must be over the list.
  await chatRows(page).first().hover();
  // Further rows may load only once the end is reached, so one turn of the wheel isn't enough. The
  // short timeout inside lets the next turn follow soon.
  await expect(async () => {
    await page.mouse.wheel(0, 2000);
    await expect(page.getByText('Chat number 1.')).toBeInViewport({ timeout: 500 });
  }).toPass();
});

test('messages and pictures go both ways, with marks, presence and safe links', async ({
  page,
}) => {
  const { member } = await openChat(page);
  const header = page.getByTestId('channel-header');
  await expect(header).toHaveText(/Jane DoeLast seen at \d\d:\d\d/);
  await expect(page.getByTestId('date-separator')).toHaveText('Today');

  await write(page, 'On my way');
  await expect(bubble(page, 'On my way').getByLabel('Sent')).toBeVisible();
  await expect(field(page)).toHaveValue('');
  await say(member, 'A', '[Map](https://maps.example/a) [Trap](javascript:alert(1))', {
    online: true,
  });
  // Sent becomes Read once the homeowner has written back.
  await expect(bubble(page, 'On my way').getByLabel('Read')).toBeVisible();
  await expect(header).toContainText('Online now');
  // The full list of links: the `javascript:` address must not have become one.
  await expect(list(page).getByRole('link')).toHaveText(['Map']);
  // The link opens a new page, which a route set on `page` would not cover; one on the context
  // does.
  await page.context().route('https://maps.example/**', route => route.fulfill({ body: 'Map' }));
  const opened = page.context().waitForEvent('page');
  await list(page).getByRole('link').click();
  await expect(await opened).toHaveURL('https://maps.example/a');
  await page.bringToFront();

  const addPicture = async (file: Parameters<FileChooser['setFiles']>[0]) => {
    const chooser = page.waitForEvent('filechooser');
    await button(page, 'Add a picture').click();
    await (await chooser).setFiles(file);
  };
  await addPicture(PICTURE);
  await expect(button(page, 'Remove picture')).toBeVisible();
  await write(page, 'The part');
  // Looks for the address of the uploaded file, so a local preview of the picture doesn't count.
  const sent = bubble(page, 'The part').locator('img[src*="/chat/files/"]');
  await expect(sent).toHaveJSProperty('complete', true);
  // `complete` is also true of an image that failed to load; only a width other than 0 shows that
  // it was decoded.
  await expect(sent).not.toHaveJSProperty('naturalWidth', 0);
  await say(member, 'A', 'Like this?', { imageUrl: (await sent.getAttribute('src'))! });
  await bubble(page, 'Like this?').getByRole('button', { name: 'Picture' }).click();
  await page.getByRole('dialog', { name: 'Picture' }).getByLabel('Close').click();
  // A file of no bytes can't be sent: the app must say so and keep no picture attached to the next
  // message.
  await addPicture({ name: 'empty.png', mimeType: 'image/png', buffer: Buffer.alloc(0) });
  await expect(page.getByText('Sorry, something went wrong')).toBeVisible();
  await expect(button(page, 'Remove picture')).toHaveCount(0);

  await button(page, 'Job details').click();
  await expect(page.getByTestId('job-details-card')).toContainText('Job A');
});

test('a failed message waits for its retry, and never arrives twice', async ({ page }) => {
  const { member, id } = await openChat(page);
  // Three failures for three messages, so every later attempt gets through.
  await failNext({ service: 'chat', path: `${id}/message`, status: 500, times: 3 });
  for (const text of ['Kept', 'Mistyped', 'Dropped']) await write(page, text);
  await expect(list(page).getByText('Not sent')).toHaveCount(3);
  // Leaving the chat and coming back shows that unsent messages outlive the screen, and that the
  // row shows the last of them.
  await goBack(page);
  await expect(chatRows(page)).toContainText(/Not sent.*Dropped/);
  await chatRows(page).click();

  // Two quick clicks on Retry must still store "Kept" only once.
  await bubble(page, 'Kept').getByRole('button', { name: 'Retry' }).dblclick();
  await storedTexts(member).toEqual(['Hello', 'Kept']);
  await choose(page, 'Dropped', 'Delete message', 'Delete message');
  await choose(page, 'Mistyped', 'Edit message');
  await write(page, 'Corrected');
  // "Mistyped" never reached the service, so its edit arrives as a new message, after "Kept".
  await storedTexts(member).toEqual(['Hello', 'Kept', 'Corrected']);
  await expect.poll(() => shownTexts(page)).toEqual(['Hello', 'Kept', 'Corrected']);
  await expect(list(page).getByText('Not sent')).toHaveCount(0);
});

test('the actions of a message', async ({ page, context }) => {
  // Triples the time limit, as one test goes through the whole menu.
  test.slow();
  await context.grantPermissions(['clipboard-read', 'clipboard-write']);
  const { member } = await openChat(page);
  await choose(page, 'Hello', 'Reply');
  await write(page, 'Tuesday');
  await expect(bubble(page, 'Tuesday').getByTestId('quoted-message')).toHaveText('Hello');
  await expect(bubble(page, 'Tuesday').getByLabel('Sent')).toBeVisible();

  // An edit borrows the input field. This draft must be back in it once the edit has been sent.
  await field(page).fill('Half written');
  await choose(page, 'Tuesday', 'Edit message');
  await write(page, 'Thursday');
  await expect(bubble(page, 'Thursday')).toContainText('Edited');
  await expect(field(page)).toHaveValue('Half written');
  await storedTexts(member).toEqual(['Hello', 'Thursday']);

  await choose(page, 'Hello', 'Pin message');
  await expect(bubble(page, 'Hello')).toContainText('Pinned');
  // The same menu by keyboard alone: Enter on the message opens it, and Enter on the button
  // unpins.
  await bubble(page, 'Hello').locator('[tabindex="0"]').press('Enter');
  await button(page, 'Unpin message').press('Enter');
  await expect(bubble(page, 'Hello')).not.toContainText('Pinned');
  await choose(page, 'Hello', 'Copy message');
  expect(await page.evaluate(() => navigator.clipboard.readText())).toBe('Hello');
  // It slides over the next message, and would end a press there.
  await expect(page.getByText('Copied to clipboard')).toBeVisible();
  await expect(page.getByText('Copied to clipboard')).toHaveCount(0);
  await choose(page, 'Thursday', 'Delete message', 'Delete message');
  await expect(list(page).getByText('Message deleted')).toBeVisible();

  await choose(page, 'Hello', 'Flag message');
  await expect
    .poll(async () => (await member.received()).map(({ path }) => path))
    .toContainEqual(expect.stringContaining('/moderation/flag'));
  await choose(page, 'Hello', 'Block user', 'Block user');
  // The block has to hold at the service: the homeowner's next message is refused, not merely
  // hidden in the app.
  await expect(say(member, 'A', 'Again')).rejects.toThrow('banned');
});

test('history pages upwards, and a lost connection leaves neither gaps nor doubles', async ({
  page,
}) => {
  const connection = await cuttableConnection(page);
  const numbers = Array.from({ length: 100 }, (_, index) => `Number ${index + 1}`);
  const { member, id } = await openChat(page, accepted(), numbers.slice(0, 30));
  await expect(page.getByTestId('channel-header')).toContainText('Last seen');

  connection.cut();
  // 30 messages were there when the chat opened; the other 70 are said while the connection is
  // cut, so the app has to fetch them later.
  for (const text of numbers.slice(30)) await say(member, 'A', text);
  // The service takes the message, but its answer is lost.
  await page.route(`**/${id}/message?*`, route => route.fetch().then(() => route.abort()), {
    times: 1,
  });
  await write(page, 'Anybody there?');
  await expect(list(page).getByText('Not sent')).toBeVisible();
  await connection.restore();
  await expect(bubble(page, 'Number 100')).toBeVisible({ timeout: 30_000 });
  // No Retry was clicked. The app finds its message among those it catches up on, and must take
  // the mark off instead of showing a second copy.
  await expect(list(page).getByText('Not sent')).toHaveCount(0);

  await list(page).hover();
  await expect(async () => {
    await page.mouse.wheel(0, -1500);
    await expect(bubble(page, 'Number 1')).toBeInViewport({ timeout: 300 });
  }).toPass({ intervals: [100] });
  // One comparison for both risks: a gap or a double anywhere among the 101 texts would break it.
  await expect.poll(() => shownTexts(page)).toEqual([...numbers, 'Anybody there?']);
});

test('a channel whose lead is unreadable or gone still has messages and input; one that is gone itself says so', async ({
  page,
}) => {
  const connection = await cuttableConnection(page);
  // A lead whose postcode is null can't be shown by the app, so the job's header is missing while
  // the chat goes on working.
  const { member, id } = await openChat(page, { postcode: null });
  const job = page.getByTestId('channel-job-details-header');
  await expect(bubble(page, 'Hello')).toBeVisible();
  await expect(job).toHaveCount(0);
  // Written while the chat is open: the header has to follow the lead without a reload, and again
  // when the lead is removed.
  await member.write(leadPath(member, 'A'), { postcode: 'BS1 4DJ' });
  await expect(job).toContainText('Job A');
  await member.remove(leadPath(member, 'A'));
  await expect(job).toHaveCount(0);
  await expect(bubble(page, 'Hello')).toBeVisible();
  await expect(field(page)).toBeVisible();

  // Only the page is told; the connection is never cut in this test and serves just to pass on
  // this event.
  connection.tell({ type: 'channel.deleted', cid: `messaging:${id}` });
  await expect(page.getByText("Sorry, we can't find that page")).toBeVisible();
});

test('a job opens its channel, guide first; the next member cannot reach it', async ({ page }) => {
  const [member, next] = [await Member.create(), await Member.create()];
  await addLead(member, 'A', { ...accepted(), tags: ['chat'] });
  await say(member, 'A', 'Private');
  // Both members get the chat, so that the second can't be kept out merely for lack of the
  // feature.
  await enableChat(page, member, next);
  await signIn(page, member);
  await jobCard(page, 'A').click();
  await button(page, 'Message').click();
  await button(page, 'Skip').click();
  await expect(bubble(page, 'Private')).toBeVisible();
  await goBack(page);
  await goBack(page);

  await tab(page, 'More').click();
  await page.getByText('Log out', { exact: true }).click();
  await page.getByRole('dialog').getByRole('button', { name: 'Log out' }).click();
  await logIn(page, next);
  await page.getByLabel('Inbox tab').waitFor();
  // The link names no channel. If the app still remembered the first member's, it would open here.
  await followLink(next, 'bwktraderapp://channel');
  await expect(page.getByText("Sorry, we can't find that page")).toBeVisible();
  await expect(page.getByText('Private')).toHaveCount(0);
});

test('a way to another chat that the member calls off leaves the open one in place', async ({
  page,
}) => {
  const { member } = await openChat(page);
  // Added only now, because `openChat` expects a single row in the inbox.
  await addLead(member, 'B', { ...accepted(), tags: ['chat'] });
  await say(member, 'B', 'From somebody else');
  await followLink(member, 'bwktraderapp://jobs/B');
  const notes = page.getByRole('textbox', { name: 'Your notes' });
  // An unsaved note makes the app ask before it leaves the job, which is the chance to call the
  // move off.
  await notes.fill('Half');
  await button(page, 'Message').click();
  await button(page, 'No, continue editing').click();
  // With the note empty again, going back is not held up by the same question.
  await notes.fill('');
  await goBack(page);
  // Chat A must be underneath, not B, whose opening was begun and then called off.
  await expect(bubble(page, 'Hello')).toBeVisible();
});
