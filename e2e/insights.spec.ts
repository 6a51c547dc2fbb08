/*
 * Walks members at different stages through the Insights tab: still onboarding, established, or on
 * a plan without statistics. A test first puts a member and their records into the backend, then
 * signs in and goes to the tab. From there it alternates between clicks and writes made behind the
 * app's back, which the open page has to pick up. What the member sees is checked on the page,
 * while records and events are polled, since they arrive some time after the click. Checks that
 * something is absent follow a check that the page has loaded.
 */
import type { Page } from '@playwright/test';
import { logged, logOut } from './account';
import { albumPath, photo, setAlbums } from './albums';
import { ONE_REVIEW, todo } from './insights';
import { addLead, leadPath, minutesAgo } from './leads';
import { denyNextWrite, expect, logIn, Member, setRemoteConfig, signIn, test } from './member';
import { shown } from './profiles';
import { addQuote } from './quotes';
import { button, catchLinks, expectTab, followLink, goBack, tab } from './screen';

/**
 * In minutes, the unit of minutesAgo: 10 * DAY is 14,400 minutes.
 */
const DAY = 24 * 60;
/**
 * Used both to create established members and as the exact record that the first test expects
 * after "OK", so a field added here changes both.
 */
const ONBOARDED = { onboarding: { completed: true, completionMessageSeen: true } };

const company = (member: Member) => `companies/${member.companyId}`;
/**
 * With an array, Playwright looks for the labels in order, each in an element of its own, and
 * tolerates further elements between them.
 */
const expectTodos = (page: Page, labels: string[]) =>
  expect(page.getByTestId('member-todo-todos')).toContainText(labels);
/**
 * Gives a polling expectation, so the caller has to add a matcher and await it. A length check
 * passes as soon as the count fits; it doesn't wait for later events.
 */
const eventsOf = (member: Member, pattern: RegExp) =>
  expect.poll(async () => (await member.events()).filter(name => pattern.test(name ?? '')));

async function openInsights(page: Page, member: Member) {
  await signIn(page, member);
  await tab(page, 'Insights').click();
}

/** Only the description is missing. */
async function nearlyOnboarded() {
  // Review and insurance sit on the company's record, quote and photo in records of their own.
  // With accreditations, of which none are required, that makes five of six steps: 5 / 6 is the
  // 83% below.
  const member = await Member.create({
    companyV2: { metrics: ONE_REVIEW, details: { pli: { active: true } } },
  });
  await addQuote(member, 'first');
  await setAlbums(member, { Kitchens: [photo('a')] });
  return member;
}

const describeBusiness = (member: Member) =>
  member.write(`profile/${member.companyId}`, { profileDescription: '<p>Hello</p>' });

test('a new member finishes the first steps, though the first "OK" is refused', async ({
  page,
}) => {
  const member = await nearlyOnboarded();
  await openInsights(page, member);

  await expect(shown(page, '83% complete')).toBeVisible();
  await expectTodos(page, [
    'Complete your profile description',
    'Collect a review',
    'Create a quote',
    'Upload Public Liability Insurance (PLI)',
    'Upload photos',
    'No required accreditations',
  ]);
  // Quotes are switched off, so this one leads nowhere.
  await todo(page, 'Create a quote').click();
  // Can be clicked only if the click before has left the Insights page in place.
  await todo(page, 'Complete your profile description').click();
  // The anchors keep out the to-do "Complete your profile description", which contains the same
  // words.
  await expect(shown(page, /^Profile description$/)).toBeVisible();
  await goBack(page);

  await describeBusiness(member);
  await expect(shown(page, 'Great job!')).toBeVisible();
  await expect(shown(page, '100% complete')).toBeVisible();

  await denyNextWrite(company(member));
  // Starts listening before the click, because a response that came earlier would be missed.
  const refusal = page.waitForResponse(response => response.status() === 403);
  await button(page, 'OK').click();
  await expect(page.getByText('Great job!')).toHaveCount(0);
  await expect(page.getByText('Getting started')).toHaveCount(0);

  // The refusal is made good at the next start, which opens here again.
  await expect
    .poll(() => page.evaluate('localStorage.shouldShowInsightsAsInitialTab'))
    .toBe('true');
  // Reloading while the write is still under way would cut it off, and the 403 would never be
  // seen.
  await refusal;
  await page.reload();
  await button(page, 'OK').click();
  await expect
    .poll(async () => (await member.read(company(member)))?.achievements)
    .toEqual(ONBOARDED);

  // One for each of the six steps, although the app has started twice by now.
  await eventsOf(member, /^onboarding_todo_.*_completed$/).toHaveLength(6);
  await eventsOf(member, /^onboarding_todo_.*_clicked$/).toEqual([
    'onboarding_todo_quote_clicked',
    'onboarding_todo_descriptions_clicked',
  ]);
  // Once before the refused "OK" and once after the reload.
  await eventsOf(member, /^completionModal_modal_viewed/).toHaveLength(2);
});

test('failed sources blank nothing else, and are tried again at the next visit', async ({
  page,
}) => {
  const member = await Member.create();
  let failures = 0;
  await page.route('**/accreditations/list', route => {
    failures += 1;
    return route.fulfill({ status: 400 });
  });
  // Stays in force to the end, so the recovery below concerns the accreditations alone.
  await page.route('**/api/dashboard/request/*', route => route.fulfill({ status: 400 }));
  await openInsights(page, member);

  await expect(shown(page, 'Your stats will appear here as your leads come in')).toBeVisible();
  // Without this wait the next check could pass simply because the answer hadn't come yet.
  await expect.poll(() => failures).toBeGreaterThan(0);
  await expect(page.getByText('Getting started')).toHaveCount(0);

  await page.unroute('**/accreditations/list');
  await button(page, 'Open your profile').click();
  await expect(page.getByTestId('profile')).toBeVisible();
  await goBack(page);
  // A new member has one step of six done, 1 / 6 = 17%. That the figure appears at all shows that
  // the accreditations were asked for again.
  await expect(shown(page, '17% complete')).toBeVisible();
});

test("an established member is praised for their own work, not for another's", async ({ page }) => {
  // Triples the time limit, for three logins with two members.
  test.slow();
  // Minus 30 days ago is 30 days ahead, so this policy still runs, while the one Ann starts with
  // ran out a minute ago.
  const insured = {
    canAccessJobsBoard: false,
    canViewJobsBoardPrices: false,
    pli: { policyExpiryDate: minutesAgo(-30 * DAY) },
  };
  async function established(details: object) {
    const member = await Member.create({ companyV2: { achievements: ONBOARDED, details } });
    await setAlbums(member, { Kitchens: [photo('a')] });
    await member.write(albumPath(member, 'Kitchens'), { lastPhotoUploadedDate: new Date() });
    await member.write(`${company(member)}/reviews/one`, { dateCreated: new Date() });
    return member;
  }
  // Both members use the same page in turn, so anything the app keeps from one of them could show
  // up for the other.
  async function switchTo(member: Member) {
    await logOut(page);
    await logIn(page, member);
    await tab(page, 'Insights').click();
  }
  const ann = await established({ pli: { active: true, policyExpiryDate: minutesAgo(1) } });
  const bob = await established(insured);
  await setRemoteConfig(page, { enable_in_life_optimisation_v1: 'true' });
  await openInsights(page, ann);

  await expectTodos(page, [
    'Collect another review',
    'Valid Public Liability Insurance (PLI)',
    'Upload a recent photo',
    'Upload Cover Image',
  ]);
  await expect(todo(page, 'Upload a recent photo')).toBeChecked();
  // Ann's record still says `active: true`; the past expiry date outweighs it.
  await expect(todo(page, 'Valid Public Liability')).not.toBeChecked();
  await eventsOf(ann, /^in_life/).toEqual(['in_life_optimisation_widget_viewed']);

  await switchTo(bob);
  await expect(shown(page, 'Phone Calls')).toBeVisible();
  await expect
    .poll(() => page.evaluate(() => localStorage.getItem('shouldShowInsightsAsInitialTab')))
    .toBe('false');
  // Bob starts out with the insurance that Ann gets only later. He never saw an unfinished list,
  // so there is nothing to praise him for.
  await expect(page.getByText(/Keep it up!|Profile optimisation/)).toHaveCount(0);

  // Written while Ann is logged out: her list becomes complete between two visits, and the praise
  // has to wait for her.
  await ann.write(company(ann), { details: insured });
  await switchTo(ann);
  await expect(shown(page, 'Keep it up!')).toBeVisible();
  await button(page, 'OK').click();
  await tab(page, 'Jobs').click();
  await tab(page, 'Insights').click();
  await expect(shown(page, 'Phone Calls')).toBeVisible();
  await expect(page.getByText('Keep it up!')).toHaveCount(0);
});

test('the figures follow the period, and lead to what needs doing', async ({ page }) => {
  const member = await Member.create({ companyV2: { achievements: ONBOARDED } });
  // Within 30 days fall "waiting", "older", "closed" and "neither", against "too-old" in the 30
  // days before: from 1 to 4 is +300%. Within 7 days "older" moves to the week before: from 1 to 3
  // is +200%.
  await addLead(member, 'waiting');
  await addLead(member, 'older', { dateOffered: minutesAgo(10 * DAY) });
  await addLead(member, 'too-old', { dateOffered: minutesAgo(40 * DAY) });
  await addLead(member, 'closed', { closed: true });
  await member.write(leadPath(member, 'neither'), { status: 'OFFERED', dateOffered: new Date() });
  await member.write(`availability/${member.companyId}`, {
    companyId: member.companyId,
    tradeId: member.companyId * 10,
    tradeAvailable: false,
  });
  await openInsights(page, member);

  const jobs = page.getByTestId('metric-card').last();
  await expect(page.getByRole('radio')).toHaveText(['7d', '14d', '30d', '90d', '1yr']);
  await expect(jobs).toContainText(/4Up \+300% in last 30 days/);
  await page.getByRole('radio', { name: '7d' }).press('Space');
  await expect(jobs).toContainText(/3Up \+200% in last week/);

  const explanation = page.getByTestId('metric-card-query-label');
  await button(page, 'About Jobs').click();
  await shown(page, 'Jobs is your Direct messages and Request a quotes combined').click();
  await expect(explanation).toHaveCount(0);
  await button(page, 'About Jobs').click();
  await expect(explanation).toBeVisible();
  // Turns the phone on its side. The explanation has to close then, just as it does on a tap and
  // when a link leads away, so it is reopened in between.
  await page.setViewportSize({ width: 844, height: 390 });
  await expect(explanation).toHaveCount(0);
  await page.setViewportSize({ width: 390, height: 844 });
  await button(page, 'About Jobs').click();
  await expect(explanation).toBeVisible();
  await followLink(member, 'bwktraderapp://jobs');
  await expectTab(page, 'Jobs');
  await expect(explanation).toHaveCount(0);
  await tab(page, 'Insights').click();

  await shown(page, 'Turn your availability back on').click();
  await expect(shown(page, /^Availability$/)).toBeVisible();
  await goBack(page);
  await shown(page, '2 New homeowners waiting on your response').click();
  await expectTab(page, 'Jobs');

  await member.write(leadPath(member, 'older'), { closed: true });
  await tab(page, 'Insights').click();
  await expect(shown(page, '1 New homeowner waiting on your response')).toBeVisible();
  await eventsOf(member, /^lead_channel/).toEqual([
    'lead_channel_time_period_selected',
    'lead_channel_unread_jobs_clicked',
  ]);
  // Four arrivals: at the start, after the link to Jobs, back from Availability, and from the Jobs
  // tab. Opening explanations and turning the phone add none.
  await eventsOf(member, /^channel_performance_widget_viewed$/).toHaveLength(4);
  await logged(member, 'lead_channel_time_period_selected').toMatchObject([
    { time_period: 'sevenDays' },
  ]);

  await member.write(`availability/${member.companyId}`, { reasons: ['Availability', 'Debt'] });
  // Has to be in place before the click. The poll below reads the same array again until the link
  // turns up in it.
  const handedOver = await catchLinks(page);
  await page.getByRole('link', { name: 'advice@brindlewick.example' }).click();
  await expect
    .poll(() => handedOver)
    .toEqual(['mailto:advice@brindlewick.example?subject=Query%20about%20my%20account%20status']);
  await expect(page.getByText('Turn your availability back on')).toHaveCount(0);
});

test('the review to-do opens the request form every time', async ({ page }) => {
  const member = await Member.create();
  await member.write(`${company(member)}/reviews/one`, {
    id: 'one',
    companyId: member.companyId,
    dateCreated: new Date(),
    rating: 9,
    title: 'A tidy job',
    review: 'On time, quick and friendly.',
    reviewer: { firstName: 'Ann', lastName: 'Lee', postcode: 'BS6' },
  });
  const topTab = (name: string) => page.getByRole('tab', { name, exact: true });
  await signIn(page, member);

  for (const visit of ['first', 'second']) {
    await tab(page, 'Insights').click();
    await todo(page, 'Collect a review').click();
    await expect(topTab('Request'), `${visit} visit`).toHaveAttribute('aria-selected', 'true');
    // Leaves the other tab selected, so on the second visit the to-do has to switch an already
    // used page back to "Request".
    await topTab('Overview').click();
    await expect(topTab('Overview')).toHaveAttribute('aria-selected', 'true');
  }
});

test('a plan without statistics invites an upgrade', async ({ page }) => {
  const member = await Member.create({ company: { membershipType: 'Approved' } });
  await openInsights(page, member);

  await todo(page, 'Collect a review').click();
  await expectTab(page, 'Reviews');
  await tab(page, 'Insights').click();
  await expect(shown(page, 'exclusive to members who pay for leads')).toBeVisible();
  await button(page, 'Upgrade Membership').click();
  await expect(shown(page, /^My membership$/)).toBeVisible();
  // The invitation is viewed twice, at the first arrival and on the way back from Reviews.
  await eventsOf(member, /^lead_channel/).toEqual([
    'lead_channel_fomo_widget_viewed',
    'lead_channel_fomo_widget_viewed',
    'lead_channel_fomo_upgrade_clicked',
  ]);
});
