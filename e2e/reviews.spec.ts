/*
 * Runs the reviews section end to end: reading, answering and reporting reviews, reaching
 * reviewers, and asking customers for a review or reminding them. Each test creates its own
 * member, writes reviews, leads or requests below that member's company where it needs them, and
 * then works the app through the browser. Results are read from the screen and, in several tests,
 * also from the bodies the services received, the stored documents and the recorded events.
 * Refusals and failures apply to a coming call, so they are set up ahead of the tap or page load
 * that they should meet.
 */
import type { Locator, Page, Request } from '@playwright/test';
import type { Fields } from '../local/firestore/values';
import { accepted, addLead, minutesAgo } from './leads';
import {
  denyNext,
  denyNextWrite,
  expect,
  failNext,
  Member,
  setRemoteConfig,
  signIn,
  test,
} from './member';
import { button, buttons, doubleTap, followLink, goBack } from './screen';

/**
 * Fractions are allowed: 1.9 days are 2,736 minutes, which is slightly more recent than 2 days at
 * 2,880.
 */
const daysAgo = (days: number) => minutesAgo(days * 24 * 60);
const text = (page: Page, words: string) => page.getByText(words, { exact: true });
const card = (page: Page, id: string) => page.getByTestId(`reviews-item-${id}`);
const pathOf = (member: Member, below: string) => `companies/${member.companyId}/${below}`;

/**
 * `fields` is spread last and replaces whole top-level values: a test that passes `reviewer` has
 * to give all of its parts, and null removes the default reviewer.
 */
const addReview = (member: Member, id: string, fields: Fields = {}) =>
  member.write(pathOf(member, `reviews/${id}`), {
    id,
    companyId: member.companyId,
    dateCreated: daysAgo(1),
    rating: 9,
    title: `Review ${id}`,
    review: 'On time, quick and friendly.',
    reviewer: { firstName: 'Ann', lastName: 'Lee', postcode: 'BS6' },
    ...fields,
  });

const addRequest = (member: Member, id: string, fields: Fields = {}) =>
  member.write(pathOf(member, `reviewRequests/${id}`), {
    id,
    fullName: `Customer ${id}`,
    email: 'customer@homeowners.example',
    sent: false,
    dateCreated: daysAgo(2),
    ...fields,
  });

/**
 * Starts the calls together and waits for the last of them. The index runs from 0 to `count - 1`,
 * so 12 gives the ids "0" to "11". The writes may finish in any order, so tests give each document
 * its own date.
 */
const times = (count: number, add: (index: number) => Promise<void>) =>
  Promise.all(Array.from({ length: count }, (_, index) => add(index)));

async function openReviews(page: Page, member: Member, tab?: string) {
  await signIn(page, member);
  await button(page, 'Reviews tab').click();
  if (tab) await page.getByRole('tab', { name: tab, exact: true }).click();
}

/**
 * Rows are loaded as the list is scrolled, so one jump to the bottom may not reach the wanted row.
 * Each attempt jumps to what is the bottom by then and looks for the row for half a second; a
 * longer wait there would delay the next jump.
 */
const scrollUntil = (list: Locator, row: Locator) =>
  expect(async () => {
    await list.evaluate(element => {
      element.scrollTop = element.scrollHeight;
    });
    await expect(row).toBeVisible({ timeout: 500 });
  }).toPass();

/**
 * Stops on the page behind "Continue" with nothing submitted yet. The options button is looked up
 * inside the card, because other cards can have a button of the same name.
 */
async function chooseReason(page: Page, id: string, reason: string) {
  await button(card(page, id), 'Review options').click();
  await button(page, 'Report review').click();
  await page.getByRole('radio', { name: reason }).click();
  await button(page, 'Continue').click();
}

async function bodies(member: Member, pathEnd: string) {
  const received = await member.received();
  return received.filter(({ path }) => path?.endsWith(pathEnd)).map(({ body }) => body);
}

/**
 * Follows the ids that were posted to the service to the documents stored under them. There is one
 * entry for each post, so a request posted twice gives two entries even if both name the same
 * document.
 */
async function storedRequests(member: Member) {
  const contacts = (await bodies(member, '/review-requests')) as { requestId: string }[];
  return Promise.all(
    contacts.map(({ requestId }) => member.read(pathOf(member, `reviewRequests/${requestId}`))),
  );
}

/** The id of the review request that is on its way to Firestore in this request, if any. */
const writtenId = (sent: Request) => /reviewRequests\/(\w+)/.exec(sent.postData() ?? '')?.[1];

/**
 * Polls, because events may be recorded later than the screen changes. The whole list of
 * `reviews_` events is compared in order, so a repeated or missing one doesn't match.
 */
const reviewEvents = (member: Member) =>
  expect.poll(async () => (await member.events()).filter(name => name?.startsWith('reviews_')));

test('a member reads all reviews and replies to one beyond the first page', async ({ page }) => {
  const yearly = {
    ratingAverage: 8.666666666666666,
    qualityAverage: 8.25,
    timekeepingAverage: 9,
    tidinessAverage: null,
    courtesyAverage: 10,
    reviewCount: 12,
  };
  const member = await Member.create({ companyV2: { metrics: { yearly } } });
  // Each review is a day older than the one before, which makes "11" the oldest and puts it at the
  // far end of the list.
  await times(12, age => addReview(member, `${age}`, { dateCreated: daysAgo(age) }));
  await openReviews(page, member);

  // A string given to `toHaveText` has to match the whole text, so this also shows that tidiness,
  // whose average is null, is left out. The other parts get one decimal, 8.25 becoming 8.3 and 9
  // becoming 9.0, while the overall rating keeps all its digits.
  await expect(page.getByTestId('overall-rating')).toHaveText(
    'Overall ratingin last 12 months8.666666666666666Workmanship8.3Timekeeping9.0Courtesy10.0',
  );
  await expect(text(page, '8.666666666666666')).toBeInViewport({ ratio: 1 });
  await scrollUntil(page.getByTestId('reviews-list'), card(page, '11'));
  await expect(button(page, 'Request more reviews')).toBeInViewport();

  await chooseReason(page, '11', "I'd like to reply to this review");
  await expect(button(page, 'Submit')).toBeDisabled();
  await page.getByPlaceholder('Add reply').fill('Thanks');
  // It arrives, but its answer is lost.
  await page.route('**/report', route => route.fetch().then(() => route.abort()), { times: 1 });
  await button(page, 'Submit').click();
  await expect(text(page, 'Unable to submit reply, please try again')).toBeVisible();
  // The service did receive the reply, so the card shows it as being processed even though the
  // form reports a failure and stays open for another try.
  await expect(card(page, '11')).toContainText("We're processing your reply");
  // A link leads elsewhere before the next one is answered.
  await addLead(member, 'A');
  // The real answer is fetched at once but handed over only when the job is on screen, so it is
  // certain to arrive while the member is elsewhere.
  await page.route('**/report', async route => {
    const response = await route.fetch();
    await page.getByTestId('job-details-card').waitFor();
    await route.fulfill({ response });
  });
  // The wait begins before the tap so that the response can't be missed. It is awaited only after
  // the link is followed, because the route above holds the answer until the job shows; awaiting
  // it earlier would block the test.
  const answer = page.waitForResponse('**/report');
  await doubleTap(button(page, 'Submit'));
  await followLink(member, 'bwktraderapp://jobs/A');
  await answer;
  await goBack(page);
  await expect(text(page, 'Reply submitted')).toBeVisible();
  await button(page, 'Close').click();
  const reply = { type: 'Reply', message: 'Thanks', companyId: member.companyId };
  // Three taps give two bodies: one from the submission whose answer was lost, and one from the
  // double tap, which has to count once.
  expect(await bodies(member, '/api/reviews/11/report')).toEqual([reply, reply]);
  // Nothing is reloaded between this write and the check, so the card has to pick up the change by
  // itself.
  await member.write(pathOf(member, 'reviews/11'), { tradeReplyStatus: 'PUBLISHED' });
  await expect(card(page, '11')).toContainText('Your reply');

  await button(page, 'Request more reviews').click();
  await expect(text(page, 'Request A Review')).toBeInViewport();
  await page
    .getByRole('tab', { name: 'Request', exact: true })
    .evaluate(tab => tab.scrollIntoView({ inline: 'start' }));
  await expect(page.getByRole('tab', { name: 'Overview' })).toBeInViewport({ ratio: 0.9 });
  // The reply reached the service twice, but the submission is recorded once: the attempt that
  // looked like a failure to the page adds no event.
  await reviewEvents(member).toEqual([
    'reviews_open_review_overflow',
    'reviews_report_review_clicked',
    'reviews_review_report_submitted',
    'reviews_request_more_reviews_clicked',
  ]);
});

test('a failed report keeps its comment; once reported, only a reply is offered', async ({
  page,
}) => {
  const member = await Member.create();
  // The failures below are chosen by service and path without naming a member, so the company id
  // in the review's id ties them to this test.
  const id = `of-${member.companyId}`;
  await addReview(member, id);
  await openReviews(page, member);
  const comment = page.getByPlaceholder('Add comments');

  await chooseReason(page, id, 'Other');
  await comment.fill('Wrong reason');
  await page.goBack();
  // "Submit" comes to lie there.
  await doubleTap(button(page, 'Continue'));
  // Going back and straight on again keeps the text. That the field is still there also shows that
  // the second tap didn't submit the report.
  await expect(comment).toHaveValue('Wrong reason');
  // This time a reason is picked again on the way, and that empties the comment even though it is
  // the same reason as before.
  await page.getByTestId('review-report-header-back').click();
  await page.getByRole('radio', { name: 'Other' }).click();
  await button(page, 'Continue').click();
  await expect(comment).toHaveValue('');

  await comment.fill('Not our customer');
  // With text typed, closing asks first, and declining has to leave the form open for the
  // submissions that follow.
  await button(page, 'Close').click();
  await button(page, 'No, continue editing').click();
  await failNext({ service: 'trades', path: `/api/reviews/${id}/report`, status: 400 });
  await button(page, 'Submit').click();
  await expect(text(page, 'Unable to submit report, please try again')).toBeVisible();
  await expect(comment).toHaveValue('Not our customer');
  // The delay keeps the report under way long enough for "Close" to be pressed before the answer
  // comes.
  await failNext({ service: 'trades', path: `/api/reviews/${id}/report`, delayMs: 1500 });
  await button(page, 'Submit').click();
  // Whoever closes it while it is being sent has no confirmation to close.
  await button(page, 'Close').click();
  await expect(page.getByTestId('review-report')).toHaveCount(0);

  await expect(card(page, id)).toContainText("We're processing your report");
  await button(card(page, id), 'Review options').click();
  await button(page, 'Report review').click();
  // An array makes `toHaveText` check the number of matches too, so no other reason may be left.
  await expect(page.getByRole('radio')).toHaveText(["I'd like to reply to this review"]);
  await page.goBack();
  await expect(page.getByTestId('review-report')).toHaveCount(0);
  await expect(card(page, id)).toBeInViewport();
});

test('cards show what a review has, and fold only long replies', async ({ page }) => {
  const member = await Member.create();
  const reply = (tradeReply: string) => ({ tradeReply, tradeReplyStatus: 'PUBLISHED' });
  await addReview(member, 'bare', { rating: 0, reviewer: null, ...reply('Thank you') });
  // Here the rating is an object of separate marks instead of a number, with one mark null. The
  // sentence has 35 characters including its last space, so seven of them make a reply of 245
  // characters, long enough to be folded.
  await addReview(member, 'full', {
    type: 'WORK_CARRIED_OUT',
    rating: { qualityOfWorkmanship: 9, tidiness: 8, reliabilityAndTimekeeping: null, courtesy: 10 },
    ...reply('It was a pleasure to work for you. '.repeat(7)),
  });
  await openReviews(page, member);

  // This member was created without metrics, so there are no averages to show, although reviews
  // exist.
  await expect(page.getByTestId('overall-rating')).toHaveCount(0);
  await expect(card(page, 'bare')).toContainText('N/A');
  await expect(card(page, 'full')).toContainText('By Ann Lee in BS6');
  await button(page, 'See breakdown').click();
  // The marks have to follow each other without a gap: the null one for timekeeping is skipped,
  // not shown as empty or zero.
  await expect(card(page, 'full')).toContainText('Workmanship9Tidiness8Courtesy10');

  // A function, so that each poll measures again; the height changes some time after the tap, and
  // a single reading could catch the old layout.
  const replyHeight = async () =>
    (await card(page, 'full').getByTestId('right-of-reply-reply-text-wrapper').boundingBox())
      ?.height;
  // Both cards have a published reply, so a count of one shows that the short "Thank you" gets no
  // such button.
  await expect(text(page, 'See more')).toHaveCount(1);
  await expect.poll(replyHeight).toBeCloseTo(48);
  await text(page, 'See more').click();
  await expect.poll(replyHeight).toBeGreaterThan(100);
  await text(page, 'See less').click();
  await expect.poll(replyHeight).toBeCloseTo(48);
});

test('a failed first read says so, and is tried again when the member comes back', async ({
  page,
}) => {
  const member = await Member.create();
  await addReview(member, 'A');
  // The banner's count of reviews is held back, so that the refusal meets the list.
  await page.route(/:runAggregationQuery/, () => {});
  // Set before the sign-in, so that the refusal is in place when the reviews are first read.
  await denyNext(pathOf(member, 'reviews'));
  await openReviews(page, member);
  await expect(text(page, 'Sorry, something went wrong')).toBeVisible();
  // A refused read must not be taken for an empty result, which would tell the member something
  // untrue.
  await expect(page.getByText("You haven't received any reviews yet")).toHaveCount(0);

  // Switching tabs is enough to read again; the page isn't reloaded. The refusal was for one read,
  // so this one succeeds.
  await button(page, 'Jobs tab').click();
  await button(page, 'Reviews tab').click();
  await expect(card(page, 'A')).toBeVisible();
});

test('reviewers are found behind pages that give no row, and can be reached', async ({ page }) => {
  const member = await Member.create();
  const ann = { firstName: 'Ann', lastName: 'Lee', postcode: 'BS6', phoneNumber: '01174960123' };
  // These 64 reviewers have no phone number or email address and so give no row. B, at 70 days, is
  // older than all of them, so the list has to go on loading past pages that add nothing visible.
  await times(64, age => addReview(member, `${age}`, { dateCreated: daysAgo(age) }));
  await addReview(member, 'A', { dateCreated: daysAgo(25), reviewer: ann });
  await addReview(member, 'B', {
    dateCreated: daysAgo(70),
    reviewer: { ...ann, mobileNumber: '07700900123' },
  });
  await addReview(member, 'old', { dateCreated: new Date('2021-01-24'), reviewer: ann });
  await openReviews(page, member, 'Reviewers');

  await expect(page.getByTestId('reviewer-item-B')).toBeVisible();
  // The two are A and B. "old" stays out although its reviewer has the same contact details as
  // A's; apart from its id, it differs only in its date.
  await expect(page.getByTestId(/^reviewer-item-/)).toHaveCount(2);
  await page.getByTestId('reviewer-item-B').click();
  await expect(text(page, 'Customer details')).toBeVisible();
  // B's reviewer has both a phone and a mobile number, and the button has to show the mobile one.
  await expect(page.getByTestId('reviewer-details-screen-phone-button')).toContainText(
    '07700900123',
  );
  // The reviewer has no email address, so the button answers with a message.
  await page.getByTestId('reviewer-details-screen-email-button').click();
  await expect(text(page, 'Not a valid email')).toBeVisible();

  await chooseReason(page, 'B', "I'd like to reply to this review");
  await page.getByPlaceholder('Add reply').fill('Thanks');
  await addLead(member, 'A');
  await followLink(member, 'bwktraderapp://jobs/A');
  await expect(page.getByTestId('job-details-card')).toBeVisible();
  // The reply waits beneath the job, and is asked about before it goes.
  await followLink(member, 'bwktraderapp://reviews/reviewer/nobody');
  await button(page, 'Yes, ignore changes').click();
  await expect(text(page, 'Reviewer could not be loaded')).toBeVisible();
});

test('a member without reviews asks a customer through the form, once', async ({ page }) => {
  const member = await Member.create();
  await openReviews(page, member);
  await expect(page.getByText("You haven't received any reviews yet")).toBeVisible();

  await page.getByPlaceholder('Full name').fill('Ann Lee');
  // Three digits are too few: the message appears while typing, and "Send" stays disabled until
  // the number is completed below.
  await page.getByPlaceholder('Phone number').fill('077');
  await expect(text(page, 'Provided phone number is incorrect.')).toBeVisible();
  await expect(button(page, 'Send')).toBeDisabled();
  await page.getByPlaceholder('Phone number').fill('07700900123');

  // The refused write has to leave the form filled in, so that the same details can be sent again
  // without retyping.
  await denyNextWrite(pathOf(member, 'reviewRequests/'));
  await button(page, 'Send').click();
  await expect(text(page, 'Unable to send a request, please try again')).toBeVisible();
  await expect(page.getByPlaceholder('Full name')).toHaveValue('Ann Lee');
  await doubleTap(button(page, 'Send'));
  await expect(text(page, 'The request has been sent successfully')).toBeVisible();
  await expect(page.getByPlaceholder('Full name')).toHaveValue('');
  await expect(text(page, 'Requested via phone')).toBeVisible();
  await expect(button(page, 'Send reminder')).toBeDisabled();

  // One entry after a refused attempt and a double tap: the refused one was never passed on to the
  // service, and the two taps count as one. In this form, values that weren't given are stored as
  // null.
  expect(await storedRequests(member)).toEqual([
    {
      id: expect.any(String),
      fullName: 'Ann Lee',
      email: null,
      phone: '07700900123',
      sent: false,
      dateCreated: expect.any(Date),
      jobId: null,
      categoryId: null,
      uniqueName: null,
    },
  ]);
  await reviewEvents(member).toEqual(['reviews_send_request']);

  // Text is left in the form before the first review arrives, since that arrival would otherwise
  // replace the form with the tabs.
  await page.getByPlaceholder('Full name').fill('Half typed');
  await addReview(member, 'first');
  // The page waits for the form, or for the member to leave.
  await button(page, 'Jobs tab').click();
  await expect(page.getByTestId('reviews-screen-top-tabs-Request')).toBeAttached();
  await button(page, 'Reviews tab').click();
  await page.getByRole('tab', { name: 'Request', exact: true }).click();
  await expect(page.getByPlaceholder('Full name')).toHaveValue('Half typed');
});

test('the review link is copied', async ({ page, context }) => {
  // The test reads the clipboard itself further down, and the browser allows that only with this
  // permission.
  await context.grantPermissions(['clipboard-read', 'clipboard-write']);
  await openReviews(page, await Member.create({ company: { tradeId: 42 } }));
  // Types key by key because `fill` waits for an editable field. The last check shows that the
  // keys left the link unchanged.
  await page.getByLabel('Your review link').pressSequentially('typed');
  await button(page, 'Copy').click();
  await expect(text(page, 'Link copied to clipboard')).toBeVisible();

  const link =
    'https://www.brindlewick.example/give-feedback/42?utm_source=members_area&utm_medium=link&utm_campaign=review_reminder&utm_content=ttr_id';
  expect(await page.evaluate('navigator.clipboard.readText()')).toBe(link);
  await expect(page.getByLabel('Your review link')).toHaveValue(link);
});

test.describe('with the list of leads', () => {
  test.beforeEach(({ page }) => setRemoteConfig(page, { enable_request_review_list: 'true' }));

  test('a lead is asked once, also when the first attempt fails', async ({ page }) => {
    const member = await Member.create();
    // The date is set back by two days because a lead accepted just now, like "fresh" below, can't
    // be asked yet.
    const old = { ...accepted(), dateCreated: daysAgo(2) };
    await addReview(member, 'A');
    await addLead(member, 'A', { ...old, categoryId: 20, uniqueName: 'taps' });
    // It comes to lie where A was, and must not be asked by the second tap.
    await addLead(member, 'next', { ...old, dateCreated: daysAgo(1.9) });
    await addLead(member, 'unreachable', {
      ...old,
      dateCreated: daysAgo(3),
      consumerDetails: null,
    });
    await addLead(member, 'fresh', accepted());
    await addLead(member, 'unanswered');
    await openReviews(page, member, 'Request');
    const request = (jobId: string) => page.getByTestId(`request-list-lead-item-button-${jobId}`);

    // A, next, unreachable and fresh have a button. The lead "unanswered", which lacks the
    // accepted fields, has none.
    await expect(buttons(page, 'Request')).toHaveCount(4);
    await expect(request('fresh')).toBeInViewport({ ratio: 1 });
    await expect(request('fresh')).toBeDisabled();
    await request('unreachable').click();
    await expect(text(page, 'No contact details to send review request')).toBeVisible();

    await page.getByPlaceholder('Full name').fill('Half typed');
    const path = pathOf(member, 'reviewRequests/');
    await denyNextWrite(path);
    // Begins listening before the tap to catch the first write, the one that is refused. Its id is
    // compared with the stored request at the end, which shows that the retry uses the same id
    // instead of making a second request.
    const attempt = page.waitForRequest(sent => writtenId(sent) !== undefined);
    await request('A').click();
    await expect(text(page, 'Unable to send review request, please try again')).toBeVisible();

    await doubleTap(request('A'));
    await expect(text(page, 'The review request has been sent')).toBeVisible();
    // The lead leaves the list once it is asked, and its place is taken by a request whose
    // reminder can't be sent yet.
    await expect(request('A')).toHaveCount(0);
    await expect(button(page, 'Send reminder')).toBeDisabled();
    // The form shares the page with the list, so sending from the list must not clear what was
    // typed there.
    await expect(page.getByPlaceholder('Full name')).toHaveValue('Half typed');
    expect(await storedRequests(member)).toEqual([
      {
        id: writtenId(await attempt),
        fullName: 'Jane Doe',
        email: 'jane@homeowners.example',
        phone: '07700900123',
        sent: false,
        dateCreated: expect.any(Date),
        jobId: 'A',
        categoryId: 20,
        uniqueName: 'taps',
      },
    ]);
    await reviewEvents(member).toEqual(['reviews_list_send_request']);
  });

  test('a request of a further page gets one reminder', async ({ page }) => {
    const member = await Member.create();
    // The requests are 2 to 12 days old, and "10" is the oldest of them. With ten to a page it is
    // the one that "Show more" brings in.
    await times(11, age => addRequest(member, `${age}`, { dateCreated: daysAgo(age + 2) }));
    await addRequest(member, 'old', { dateCreated: daysAgo(100) });
    // Kept for comparison, to show that the reminder changes `sent` and leaves the other fields as
    // they were.
    const before = await member.read(pathOf(member, 'reviewRequests/10'));
    await openReviews(page, member);

    await expect(buttons(page, 'Send reminder')).toHaveCount(10);
    // Waits until the button is no longer loading, so that the click isn't made while it is busy.
    await expect(button(page, 'Show more')).toHaveAttribute('aria-busy', 'false');
    await button(page, 'Show more').click();
    // Eleven, not twelve: the request from 100 days ago doesn't appear even on the further page.
    await expect(buttons(page, 'Send reminder')).toHaveCount(11);

    // Found by its id because the button's text changes to "Reminder sent", after which a search
    // by the old name would no longer find it.
    const reminder = page.getByTestId('request-list-review-item-button-10');
    await doubleTap(reminder);
    await expect(text(page, 'The reminder has been sent')).toBeVisible();
    await expect(reminder).toHaveText('Reminder sent');
    await expect(reminder).toBeDisabled();
    expect(await member.read(pathOf(member, 'reviewRequests/10'))).toEqual({
      ...before,
      sent: true,
    });
    await reviewEvents(member).toEqual(['reviews_list_send_request_reminder']);
  });

  test('a request from the form leaves out what is absent', async ({ page }) => {
    const member = await Member.create();
    await openReviews(page, member);
    await page.getByPlaceholder('Full name').fill('Ann Lee');
    await page.getByPlaceholder('Email address').fill('ann@homeowners.example');
    await button(page, 'Send').click();
    await expect(text(page, 'The request has been sent successfully')).toBeVisible();
    // Compares the keys themselves, since absent values must have no key here, whereas the form
    // without the list stores them as null. Sorting makes the order of the keys irrelevant.
    expect((await storedRequests(member)).map(stored => Object.keys(stored!).sort())).toEqual([
      ['dateCreated', 'email', 'fullName', 'id', 'sent'],
    ]);
    // The form that was sent doesn't hold the first review back.
    await addReview(member, 'first');
    await expect(card(page, 'first')).toBeVisible();
  });
});

test.describe('in the web edition', () => {
  test.use({ edition: 'web', viewport: { width: 1280, height: 800 } });

  test('a review is answered by keyboard', async ({ page }) => {
    const member = await Member.create();
    await addReview(member, 'A');
    await signIn(page, member);
    await text(page, 'Reviews').click();
    const options = button(card(page, 'A'), 'Review options');
    await options.press('Enter');
    await button(page, 'Report review').press('Enter');
    await page.getByRole('radio', { name: "I'd like to reply to this review" }).press('Space');
    await button(page, 'Continue').press('Enter');
    // The field has to take the focus by itself: the text below goes to whatever is focused, with
    // no click beforehand.
    await expect(page.getByPlaceholder('Add reply')).toBeFocused();
    await page.keyboard.type('Thanks');
    await button(page, 'Submit').press('Enter');
    await expect(text(page, 'Reply submitted')).toBeVisible();
    await button(page, 'Close').press('Enter');
    // Closing has to return the focus to the button that started the reply, so that a keyboard
    // user goes on from the same card.
    await expect(options).toBeFocused();
  });
});
