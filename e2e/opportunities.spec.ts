/*
 * Exercises the jobs board in the browser: finding a job, asking for it, and following the lead
 * that comes of it. Tests write jobs, leads and the trade record through a Board while the app
 * runs, and check what the screen makes of the change. Some routes hold or fake the answer to an
 * interest, which separates the moment of the request, its answer and the arrival of the lead.
 * Such routes and the one-time failures must be registered before the step that triggers the
 * request.
 */
import type { Page } from '@playwright/test';
import { startOfMonth, subMonths } from 'date-fns';
import { PROJECTS } from '../local/addresses';
import type { Fields } from '../local/firestore/values';
import { Board, inDays, openBoard } from './board';
import { addLead, minutesAgo } from './leads';
import {
  denyNext,
  expect,
  failNext,
  logIn,
  pullDown,
  setRemoteConfig,
  signIn,
  test,
} from './member';
import { button, comeBack, doubleTap, followLink, goBack, shownExactly, tab } from './screen';

const link = (page: Page, name: string) => page.getByRole('link', { name, exact: true });
const dialog = (page: Page, name: string) => page.getByRole('dialog', { name });
/**
 * Looks inside the list of new jobs alone, so cards under "Awaiting Response" don't count.
 */
const newJobs = (page: Page) => page.getByTestId('jobs_board-list').getByTestId('job-card-header');
const awaiting = (page: Page) => page.getByTestId('jobs_board-awaiting-response');
const summary = (page: Page) => page.getByTestId('jobs_board-list-header');
const details = (page: Page) => page.getByTestId('jobs_board_job_details');
const openJob = (page: Page, name = 'J1') => shownExactly(page, `Job ${name}`).click();
/**
 * Returns a polling expectation, which does nothing until a matcher is called on it and awaited.
 * Events may reach the log after the step that caused them.
 */
const logged = (board: Board) => expect.poll(() => board.member.events());

const HOMEOWNER = { mobile: '07700900123', email: 'ann@homeowners.example' };

async function enter(page: Page, board: Board) {
  await signIn(page, board.member);
  await openBoard(page);
}

/** A member whose board holds the one job "J1", which is open on the screen. */
async function atJob(page: Page, trade: Fields = {}, job: Fields = {}) {
  const board = await Board.create(trade);
  await board.addJob('J1', job);
  await enter(page, board);
  await openJob(page);
  await expect(details(page)).toBeVisible();
  return board;
}

/**
 * Works for a member who may ask for the job; otherwise the first button opens a dialog of another
 * kind, without "Confirm".
 */
async function confirmInterest(page: Page) {
  await button(page, 'Express Interest').click();
  await button(page, 'Confirm').click();
}

test('a credit buys an interest, and the homeowner’s answer arrives live', async ({ page }) => {
  const board = await Board.create();
  await board.addJob('J1');
  // The count of three below also shows in tests that set up no such lead, so it doesn't come from
  // this one.
  await board.setLead('credit', { status: 'Open', source: 'Extra', expiryDate: inDays(3) });
  await enter(page, board);
  await expect(summary(page)).toHaveText('1 result');
  await expect(page.getByTestId('job-card')).toContainText('Be the first to respond');

  await openJob(page);
  await expect(link(page, '3 leads left')).toBeVisible();
  // The second tap must neither open another dialog nor, at "Confirm", send another request. The
  // exact list of one interest below proves the latter.
  await doubleTap(button(page, 'Express Interest'));
  await expect(dialog(page, 'Confirm your interest')).toContainText('Plumbing in LS1 4AP');
  await doubleTap(button(page, 'Confirm'));
  await expect(details(page)).toContainText('We let Ann Lee know that you are interested');
  await expect(details(page)).toContainText('you will get the extra lead back');
  await expect(button(page, 'Express Interest')).toHaveCount(0);
  expect(await board.interests()).toEqual([
    ['/api/express-interest', { jobId: board.jobId('J1') }],
  ]);

  await goBack(page);
  await expect(shownExactly(page, 'No leads to show')).toBeInViewport();
  await expect(button(page, '2 leads')).toBeVisible();
  await page.getByRole('tab', { name: 'Awaiting Response' }).click();
  await expect(awaiting(page).getByTestId('job-card')).toContainText('Awaiting response');
  await openJob(page);
  await expect(details(page)).toContainText('Awaiting response');

  // Written while the details are open, with no reload in between, so the homeowner's contacts can
  // appear only if the screen listens for changes.
  await board.setLead('credit', { status: 'Accepted', homeowner: HOMEOWNER });
  await expect(details(page)).toContainText("You accepted the job. We've let Ann Lee know");
  // The stored number 07700900123 is shown in groups, as 07700 900 123.
  for (const name of ['07700 900 123', HOMEOWNER.email, 'Message in WhatsApp', 'Send SMS']) {
    await expect(link(page, name)).toBeVisible();
  }
  await goBack(page);
  await expect(shownExactly(page, 'Lead moved to Jobs')).toBeVisible();
  // arrayContaining ignores order and further events, so it asks just that these seven were
  // logged.
  await logged(board).toEqual(
    expect.arrayContaining([
      ...['jb_view', 'jb_open_job', 'jb_interested', 'jb_interest_confirmed'],
      ...['jb_awaiting_response_tab_view', 'jb_customer_details_view', 'jb_job_moved_to_jobs'],
    ]),
  );
});

test('however slow the answer and the lead, a job is asked for once', async ({ page }) => {
  const board = await atJob(page);
  // Collects one function per request. A request stays pending until the test calls its function,
  // and the length of the list is the number of requests made.
  const answers: (() => Promise<void>)[] = [];
  await page.route('**/api/express-interest', route => {
    // The header lets the browser hand a cross-origin answer to the app; without it the app would
    // see a failed request.
    answers.push(() =>
      route.fulfill({ status: 204, headers: { 'Access-Control-Allow-Origin': '*' } }),
    );
  });
  await confirmInterest(page);
  await expect.poll(() => answers.length).toBe(1);

  await goBack(page);
  await openJob(page);
  // While the request is pending, opening the job again shows a loader in place of an offer to ask
  // once more.
  await expect(page.getByTestId('loader')).toBeVisible();
  await answers[0]!();
  // The answer alone doesn't finish the matter. The button stays busy until the lead itself
  // arrives.
  await expect(button(page, 'Express Interest')).toHaveAttribute('aria-busy', 'true');

  await goBack(page);
  await openJob(page);
  // Pressing the busy button must open no dialog, since confirming there would ask for the same
  // job twice.
  await button(page, 'Express Interest').click();
  await expect(button(page, 'Express Interest')).toHaveAttribute('aria-busy', 'true');
  await expect(page.getByRole('dialog')).toHaveCount(0);
  await board.setLead('late', { jobId: board.jobId('J1'), status: 'Pending' });
  await expect(details(page)).toContainText('Awaiting response');
  expect(answers).toHaveLength(1);
});

test('an interest under way holds its credit until its lead has come', async ({ page }) => {
  const board = await Board.create({ leadsRemaining: 1 });
  await board.addJob('J1');
  await board.addJob('J2');
  // Does nothing until the request arrives and the route puts the real answer here, which is why
  // isAsked is awaited before it is called.
  let answer = () => {};
  const isAsked = new Promise<void>(asked =>
    page.route('**/api/express-interest', route => {
      answer = () =>
        route.fulfill({ status: 204, headers: { 'Access-Control-Allow-Origin': '*' } });
      asked();
    }),
  );
  await enter(page, board);
  await openJob(page);
  await confirmInterest(page);
  await isAsked;
  await goBack(page);

  await openJob(page, 'J2');
  // The trade record still says 1, but the pending interest in J1 holds that credit: 1 - 1 = 0 for
  // J2.
  await expect(link(page, 'No leads left')).toBeVisible();
  answer();
  await button(page, 'Express Interest').click();
  // The answer has come but the lead hasn't, so the credit is still held.
  await expect(dialog(page, 'You have no more extra leads')).toBeVisible();
  // The lead ends the hold. The faked answer has not lowered leadsRemaining, so the count is 1
  // again and the open dialog turns into the one to confirm.
  await board.setLead('late', { jobId: board.jobId('J1'), status: 'Pending' });
  await expect(dialog(page, 'Confirm your interest')).toBeVisible();
});

test('a lead that comes and goes while only the board is open gives its credit back', async ({
  page,
}) => {
  const board = await atJob(page);
  await board.addJob('J2');
  await page.route('**/api/express-interest', route =>
    route.fulfill({ status: 204, headers: { 'Access-Control-Allow-Origin': '*' } }),
  );
  await confirmInterest(page);
  await expect(button(page, 'Express Interest')).toHaveAttribute('aria-busy', 'true');
  await goBack(page);
  // Leaves the board and returns, so that the lead comes while no job is open.
  await tab(page, 'Jobs').click();
  await openBoard(page);

  // The app may miss a lead that is there for a moment only.
  await expect(async () => {
    await expect(details(page)).toHaveCount(0);
    await board.setLead('late', { jobId: board.jobId('J1'), status: 'Pending' });
    await board.setLead('late', { jobId: '', status: 'Open' });
    await openJob(page, 'J2');
    const leadsLeft = await link(page, '3 leads left').or(link(page, '2 leads left')).textContent();
    // Goes back before the comparison, so that a round with the wrong count leaves the board ready
    // for the next one.
    await goBack(page);
    expect(leadsLeft).toBe('3 leads left');
  }).toPass();
});

test('a failed request says so and can be made again; a refused one says why', async ({ page }) => {
  const board = await atJob(page);
  // Aborts a single request; the later ones reach the local service.
  await page.route('**/api/express-interest', route => route.abort(), { times: 1 });
  await confirmInterest(page);
  await expect(shownExactly(page, 'Sorry, something went wrong')).toBeVisible();
  await goBack(page);

  // Undoes any of the three changes below, so that the job is open to interest again at the start
  // of the next round.
  const asBefore = { closedByHomeowner: false, expiryDate: inDays(6), interestedTradesCount: 0 };
  for (const [change, title] of [
    [{ closedByHomeowner: true }, 'Job closed'],
    [{ expiryDate: minutesAgo(1) }, 'Lead expired'],
    [{ interestedTradesCount: 3 }, 'Lead no longer available'],
  ] as const) {
    await openJob(page);
    await expect(details(page)).toBeVisible();
    // Changed after the job has opened, so the member confirms an interest in a job that has just
    // become unavailable.
    await board.setJob('J1', change);
    await confirmInterest(page);
    await expect(dialog(page, title)).toBeVisible();
    await board.setJob('J1', asBefore);
    await button(page, 'Go to Opportunities').click();
    await expect(details(page)).toHaveCount(0);
  }
  // Still three after one failed request and three refusals: none of them has used up a credit.
  await expect(button(page, '3 leads')).toBeVisible();

  // Here the job is closed before it is opened, so the notice comes without a request and the
  // member remains on the board.
  await board.setJob('J1', { closedByHomeowner: true });
  await openJob(page);
  await expect(shownExactly(page, 'Lead no longer available')).toBeVisible();
  await logged(board).toContain('jb_error_job_not_available');
  await expect(summary(page)).toBeVisible();
});

test('an open dialog follows the member’s entitlement, and nothing is sent', async ({ page }) => {
  const board = await atJob(page);
  await button(page, 'Express Interest').click();
  await expect(dialog(page, 'Confirm your interest')).toBeVisible();
  // The browser's back step closes the dialog and not the job, whose button is used again right
  // after it.
  await page.goBack();
  await expect(page.getByRole('dialog')).toHaveCount(0);
  await button(page, 'Express Interest').click();
  await expect(dialog(page, 'Confirm your interest')).toBeVisible();
  for (const [change, title] of [
    [{ leadsRemaining: 0 }, 'You have no more extra leads'],
    [{ canExpressInterest: false }, 'Discuss your membership'],
    [{ canExpressInterestByDefault: false }, 'Upgrade your membership'],
  ] as const) {
    // The dialog stays open through the loop, and a change to the trade record is enough to swap
    // its content.
    await board.setTrade(change);
    await expect(dialog(page, title)).toBeVisible();
  }
  await expect(button(page, 'Call us')).toBeVisible();
  await page.setViewportSize({ width: 800, height: 844 });
  // The wide window shows the number itself where the narrow one has "Call us".
  await expect(button(page, '020 7946 0103')).toBeVisible();
  expect(await board.interests()).toEqual([]);
});

test('a pay-per-lead member sees the price, and the spend month by month', async ({ page }) => {
  // No credits are left, yet the member can ask: with a price on the job, the lead is paid for and
  // not taken from the credits.
  const board = await atJob(page, { canViewPrices: true, leadsRemaining: 0 }, { price: 12.5 });
  await expect(shownExactly(page, '£12.50')).toHaveCount(2);
  await board.setJob('J1', { price: 15.5 });
  await button(page, 'Express Interest').click();
  await expect(dialog(page, 'Confirm your interest')).toContainText('£15.50');
  // The price rises while the dialog is open. The first "Confirm" then sends nothing and shows
  // £45; the second one, given at the new price, sends the request.
  await board.setJob('J1', { price: 45 });
  await button(page, 'Confirm').click();
  await expect(dialog(page, 'Confirm your interest')).toContainText('£45');
  expect(await board.interests()).toEqual([]);
  await button(page, 'Confirm').click();
  await expect(details(page)).toContainText("you won't be charged");
  // Label and amount are neighbouring elements, so their texts join without a space.
  await expect(details(page)).toContainText('Lead price£45');
  expect((await board.interests()).map(([path]) => path)).toEqual(['/api/express-interest-ppl']);
  await goBack(page);
  await expect(page.getByTestId('jobs_board-leads-info-button')).toHaveCount(0);
  await button(page, 'Opportunities help').click();
  // The help has four sections here; the member with credits in a later test gets seven.
  await expect(link(page, 'Back to top')).toHaveCount(4);
  await goBack(page);

  const billed = { source: 'Billed', status: 'Accepted', dateLeadAccepted: new Date() };
  // setDate returns a timestamp, which is why it is wrapped in a Date below. The 15th lies far
  // enough from both ends of the month for time zones not to matter.
  const lastMonth = subMonths(startOfMonth(new Date()), 1).setDate(15);
  await board.setLead('a', { ...billed, price: 20 });
  await board.setLead('b', { ...billed, price: 25.5 });
  // Has a price but isn't billed, so it must stay out of the sum: 20 + 25.5 = 45.50, not 144.50.
  // The £45 shown beside it belongs to the interest made above, which is still pending.
  await board.setLead('credit', { ...billed, source: 'Extra', price: 99 });
  await board.setLead('old', { ...billed, price: 30, dateLeadAccepted: new Date(lastMonth) });
  await tab(page, 'More').click();
  await shownExactly(page, 'Opportunities leads spend').click();
  await expect(shownExactly(page, '£45.50')).toBeVisible();
  await expect(shownExactly(page, '£45')).toBeVisible();
  await expect(button(page, 'Next month')).toBeDisabled();

  // Holds back the month's query until the test lets it go. Just the listen requests that mention
  // dateLeadAccepted wait; other Firestore traffic goes on.
  let release = () => {};
  const released = new Promise<void>(resolve => {
    release = resolve;
  });
  await page.route(/Listen\/channel/, async route => {
    if (route.request().postData()?.includes('dateLeadAccepted')) await released;
    await route.continue();
  });
  await button(page, 'Previous month').click();
  await expect(page.getByTestId('spinner')).toBeVisible();
  // Counted once, without retries, while the query is held: an amount left over from the month
  // before would be caught here.
  expect(
    await page
      .getByText(/£|No spend/)
      .filter({ visible: true })
      .count(),
  ).toBe(0);
  release();
  await expect(shownExactly(page, '£30')).toBeVisible();
  await expect(shownExactly(page, 'Pending spend')).toHaveCount(0);
  await button(page, 'Previous month').click();
  await expect(shownExactly(page, 'No spend to display for this month')).toBeVisible();
  // Denied before the click, because the next month shown starts its own query at once.
  await denyNext(`${board.tradePath}/leads`);
  await button(page, 'Previous month').click();
  await expect(shownExactly(page, 'Sorry, something went wrong')).toBeVisible();
});

test('filters narrow the list, and a job that was read stays in its place', async ({ page }) => {
  const board = await Board.create();
  // The three dates differ so that the order of the list is fixed, with the roof as the newest
  // job.
  await board.addJob('roof', { categoryId: 7, category: 'Roofing', dateCreated: minutesAgo(1) });
  await board.addJob('tap', { dateCreated: minutesAgo(2) });
  await board.addJob('bath', { dateCreated: minutesAgo(3) });
  await enter(page, board);

  await link(page, 'Filter').click();
  const rows = page.getByRole('checkbox');
  await expect(rows).toContainText(['Plumbing (2)', 'Roofing (1)', 'Within a week (3)']);
  await expect(link(page, 'Clear all')).toBeDisabled();
  await rows.nth(1).click();
  // A count takes the filters of other groups into account but not those of its own: with Roofing
  // ticked, one job remains within a week, while Plumbing still says 2.
  await expect(rows).toContainText(['Plumbing (2)', 'Roofing (1)', 'Within a week (1)']);
  await button(page, 'Show 1 result').click();
  await expect(summary(page)).toHaveText('1 of 3 results');

  await link(page, 'Filter (1)').click();
  await link(page, 'Clear all').click();
  // Leaves the filters without the "Show" button, so clearing them has no effect and the list
  // keeps its one job.
  await page.goBack();
  await expect(newJobs(page)).toHaveText(['Job roof']);

  await link(page, 'Filter (1)').click();
  await page.getByRole('switch', { name: 'Unread' }).click();
  await button(page, 'Show 1 result').click();
  await openJob(page, 'roof');
  await goBack(page);
  // The job is read by now and no longer fits "Unread", but it stays listed until the filters are
  // applied again.
  await expect(newJobs(page)).toHaveText(['Job roof']);
  await expect(page.getByTestId('job-card-header-unread')).toHaveCount(0);
  await link(page, 'Filter (2)').click();
  // An empty filter that is ticked stays enabled so that it can be unticked; an empty one that
  // isn't ticked can't be chosen.
  await expect(page.getByRole('checkbox', { name: 'Roofing (0)' })).toBeEnabled();
  await expect(page.getByRole('checkbox', { name: 'Within a week (0)' })).toBeDisabled();
  await button(page, 'No results to show').click();
  await expect(summary(page)).toHaveText('0 of 3 results');
});

test('new jobs enter on a pull or a return from another tab or app, not sooner', async ({
  page,
}) => {
  const board = await atJob(page);
  await board.addJob('J2', { dateCreated: minutesAgo(2) });
  await goBack(page);
  await expect(summary(page)).toHaveText('2 results');
  // The summary counts J2 at once, while the list keeps what it showed, so that cards don't move
  // under the member's finger.
  await expect(newJobs(page)).toHaveText(['Job J1']);

  await tab(page, 'Jobs').click();
  await openBoard(page);
  await expect(shownExactly(page, 'Job J2')).toBeInViewport();

  await board.addJob('J3', { dateCreated: minutesAgo(1) });
  // A job that is no longer active also leaves on the pull, together with the entry of J3.
  await board.setJob('J1', { active: false });
  await pullDown(summary(page));
  await expect(shownExactly(page, 'Job J3')).toBeInViewport();
  await expect(shownExactly(page, 'Job J1')).toHaveCount(0);

  await board.addJob('J4');
  await comeBack(page);
  await expect(shownExactly(page, 'Job J4')).toBeInViewport();
  await openJob(page, 'J4');
  await board.addJob('J5');
  // Returning to the app refreshes the board even while a job covers it, so J5 is there on the way
  // back.
  await comeBack(page);
  await goBack(page);
  await expect(shownExactly(page, 'Job J5')).toBeInViewport();
});

test('the trial notice, the credits and the help page explain the board', async ({ page }) => {
  // The half days are shown rounded up: 2.5 reads as 3 days here, and the credit's 4.5 as 5. They
  // also leave hours to spare, so the time the test takes doesn't change the text.
  const board = await Board.create({ currentSubscriptionEndDate: inDays(2.5) });
  await board.setLead('credit', { status: 'Open', source: 'Extra', expiryDate: inDays(4.5) });
  // A comma-separated list of company ids; the trial notice depends on this member's id being
  // among them.
  const pool = `1,${board.member.companyId}`;
  await setRemoteConfig(page, { opportunities_carpenter_trial_end_companies: pool });
  await enter(page, board);

  await link(page, 'Learn more').click();
  await expect(dialog(page, 'Opportunities trial end')).toContainText('March 12th');
  await button(page, 'Close').click();

  const credits = dialog(page, 'Extra leads information');
  await denyNext(`${board.tradePath}/leads`);
  await button(page, '3 leads').click();
  await expect(credits).toContainText('Sorry, something went wrong');
  // When the leads can't be read, the dialog must not pass the failure off as a count of zero.
  await expect(credits).not.toContainText('0 extra leads');
  await credits.getByLabel('Close').click();

  // Opening the dialog again reads the leads anew, and the denial applied to one read alone.
  await button(page, '3 leads').click();
  await expect(credits).toContainText(/0 extra leadsRenew in 3 days .*1 extra leadEnd in 5 days/);
  await link(page, 'Learn more about Opportunities').click();
  await expect(link(page, 'Back to top')).toHaveCount(7);
  const last = 'How do I make the most of my extra leads?';
  await link(page, last).click();
  await expect(page.getByRole('heading', { name: last })).toBeInViewport();
  await link(page, 'Back to top').last().click();
  await expect(link(page, 'What are Opportunities?')).toBeInViewport();
});

test('a board that failed recovers on return, and leaving it early is no failure', async ({
  page,
}) => {
  const board = await Board.create();
  await board.addJob('J1');
  // Leaving for another tab and coming back is what makes the board load again.
  const returnToBoard = async () => {
    await tab(page, 'Jobs').click();
    await openBoard(page);
  };
  // The route hands the first query to the promise and never answers it, so that query hangs. With
  // times set to 1, the query made on return goes through.
  const isAsked = new Promise(asked => page.route(/documents:runQuery$/, asked, { times: 1 }));
  await enter(page, board);
  await isAsked;
  await returnToBoard();
  await expect(summary(page)).toHaveText('1 result');
  await logged(board).toContain('jb_view');
  // Checked once jb_view has arrived, so the log has had time to show an error from the abandoned
  // query.
  expect(await board.member.events()).not.toContain('jb_generic_error');

  await failNext({ service: 'firestore', path: `${board.tradePath}/leads`, status: 500 });
  await returnToBoard();
  await expect(page.getByText('Something went wrong')).toBeVisible();
  // The failed read concerns the leads; the list of jobs remains usable beside the message.
  await expect(summary(page)).toBeVisible();
  await expect(page.getByTestId('refresh-indicator')).toHaveCount(0);

  // The trade's listener is refused, and so ends. The lists wait until it has been.
  await denyNext(board.tradePath);
  await page.route(/documents:runQuery$/, () => {});
  await page.reload();
  await openBoard(page);
  await expect(page.getByTestId('jobs_board-error-screen')).toBeVisible();
  await page.unroute(/documents:runQuery$/);
  await returnToBoard();
  // The count comes from the trade record, so its listener, which ended with the refusal, has been
  // started again by the return.
  await expect(button(page, '3 leads')).toBeVisible();
});

test('the question about a job leaves with its screen', async ({ page }) => {
  const { member } = await atJob(page);
  await addLead(member, 'lead');
  await button(page, 'Express Interest').click();
  await expect(dialog(page, 'Confirm your interest')).toBeVisible();

  await followLink(member, 'bwktraderapp://jobs/lead');
  // A trial click runs Playwright's checks without pressing. It passes only if nothing covers the
  // button, so the dialog of the screen beneath can't be in the way.
  await button(page, "I'm interested").click({ trial: true });
  await expect(dialog(page, 'Confirm your interest')).toBeHidden();
  await goBack(page);
  // The dialog did not come back with its screen: the button can be pressed and opens it afresh.
  await button(page, 'Express Interest').click();
  await expect(dialog(page, 'Confirm your interest')).toBeVisible();
});

test('a link to a job of a member without a trade record ends in the error screen', async ({
  page,
}) => {
  const board = await Board.create();
  await board.addJob('J1');
  await board.documents.remove(board.tradePath);
  await signIn(page, board.member);
  // Waits until the app is up, so that the link reaches a running app and not its start.
  await expect(page.getByLabel('Opportunities tab')).toBeVisible();
  await followLink(board.member, `bwktraderapp://opportunities/${board.jobId('J1')}`);
  await expect(page.getByTestId('jobs_board_job_details-error_screen')).toBeVisible();
});

test('the board’s own sign-in is made once, renewed, and ended by a log-out', async ({ page }) => {
  // Triples the time limit, for three log-ins and two log-outs.
  test.slow();
  // From the start: a clock that is put in later can't cancel the timers that run already.
  await page.clock.install();
  const [first, next] = [await Board.create(), await Board.create({ leadsRemaining: 7 })];
  await Promise.all([first.addJob('J1'), next.addJob('J2')]);
  // Keeps the claims of the tokens sent, grouped by the step they were sent to. The middle part of
  // a JWT is its payload, as JSON in base64url.
  const bearers: Record<string, { aud: string; sub: string; jti: string }[]> = {};
  page.on('request', request => {
    const step = /(api\/auth|documents:runQuery|express-interest)$/.exec(request.url())?.[0];
    const claims = request.headers().authorization?.split('.')[1];
    // Skips other addresses and requests that carry no token, such as a browser's preflight.
    if (!step || !claims) return;
    bearers[step] = [
      ...(bearers[step] ?? []),
      JSON.parse(Buffer.from(claims, 'base64url').toString()),
    ];
  });

  await enter(page, first);
  await openJob(page);
  await expect(details(page)).toBeVisible();
  const own = { aud: PROJECTS.jobsBoard, sub: first.member.uid };
  // The board's sign-in is asked for with a token of the main project, and the queries then carry
  // one of the board's own project. toMatchObject also compares the length of an array, so each
  // was sent once.
  expect(bearers['api/auth']).toMatchObject([{ ...own, aud: PROJECTS.main }]);
  expect(bearers['documents:runQuery']).toMatchObject([own]);

  // Minus 120 minutes ago is two hours ahead, past the one hour that a Firebase ID token lasts.
  await page.clock.setSystemTime(minutesAgo(-120));
  await confirmInterest(page);
  await expect(details(page)).toContainText('Awaiting response');
  expect(bearers['express-interest']).toMatchObject([own]);
  // Another token id shows that the token was renewed, and the single call to api/auth below shows
  // that this needed no new sign-in.
  expect(bearers['express-interest']![0]!.jti).not.toBe(bearers['documents:runQuery']![0]!.jti);
  expect(bearers['api/auth']).toHaveLength(1);
  await page.clock.setSystemTime(new Date());

  await goBack(page);
  await tab(page, 'More').click();
  await shownExactly(page, 'Log out').click();
  await dialog(page, 'Are you sure?').getByRole('button', { name: 'Log out' }).click();

  // Only a sign-in that has ended is made again for the same member.
  await logIn(page, first.member);
  await openBoard(page);
  await expect(button(page, '2 leads')).toBeVisible();
  // The log-out has ended the first sign-in, so the same member needs a second one.
  expect(bearers['api/auth']).toHaveLength(2);
  await tab(page, 'More').click();
  await shownExactly(page, 'Log out').click();
  await dialog(page, 'Are you sure?').getByRole('button', { name: 'Log out' }).click();

  await logIn(page, next.member);
  await openBoard(page);
  await expect(newJobs(page)).toHaveText(['Job J2']);
  await expect(button(page, '7 leads')).toBeVisible();
  // The latest query carries the next member's id, so nothing of the former member's sign-in is
  // used for it.
  expect(bearers['documents:runQuery']!.at(-1)).toMatchObject({ sub: next.member.uid });
});

test.describe('in the web edition', () => {
  test.use({ edition: 'web', viewport: { width: 1280, height: 800 } });

  test('leaving an accepted lead through the menu says where it went', async ({ page }) => {
    const board = await Board.create();
    await board.addJob('J1');
    // The lead is accepted before the job is opened, so the details show it as won from the start.
    await board.setLead('won', { jobId: board.jobId('J1'), status: 'Accepted' });
    await signIn(page, board.member);
    await shownExactly(page, 'Opportunities').click();
    await openJob(page);
    await expect(details(page)).toContainText('LS1 4AP');
    // Leaves by the menu instead of a step back; the notice about the moved lead has to appear on
    // this way out too.
    await shownExactly(page, 'Jobs').click();
    await expect(shownExactly(page, 'Lead moved to Jobs')).toBeVisible();
  });
});
