/*
 * Drives the profile screens in a browser with a new member for each test, whose records the test
 * can also write and read directly. A write during a test plays a change made elsewhere, while a
 * denied, delayed or broken request shows what becomes of unsaved input. The screen, the stored
 * record and the logged events are then compared. The denials and delays work on the next request,
 * so they are set right before the action they are meant for.
 */
import type { Page } from '@playwright/test';
import { denyNext, denyNextWrite, expect, failNext, Member, test } from './member';
import { card, open, shown } from './profiles';
import { button, goBack, typeInto } from './screen';

const box = (page: Page, name: string) => page.getByRole('checkbox', { name, exact: true });
const company = (member: Member) => `companies/${member.companyId}`;
/**
 * Polls, because a save reaches the store some time after the click. The caller adds the matcher
 * and must await it, or the check is lost.
 */
const stored = (member: Member, path = company(member)) => expect.poll(() => member.read(path));
const aDate = expect.any(Date);

test('the hub sums up each part of the profile', async ({ page }) => {
  const member = await Member.create({
    company: { membershipType: 'Pro', memberPromise: true, workDistance: 1, workLocations: '' },
  });
  // The card shows this markup as plain text: the paragraphs are joined by a space and the entity
  // is turned back into an ampersand.
  await member.write(`profile/${member.companyId}`, {
    profileDescription: '<p>Hello</p><p>Tiles &amp; grout</p>',
  });
  await open(page, member, 'profile', ['enable_member_promise_v1', 'enable_profile_services_v1']);

  await expect(shown(page, 'You are in Hypercare')).toBeVisible();
  // Compared as whole texts, so a distance of 1 has to read "1 mile" and can't pass as "1 miles".
  for (const [title, summary] of Object.entries({
    'Profile description': 'Hello Tiles & grout',
    Services: 'None selected',
    Availability: 'Available for work',
    'Work Radius': '1 mile',
    'Search categories': 'Plumber, Bathroom plumbing',
    'Work locations': 'None added',
  })) {
    await expect(card(page, title).getByText(summary, { exact: true })).toBeVisible();
  }
  await card(page, 'Work Radius').click();
  await expect(shown(page, 'Dynamic Work Radius')).toBeVisible();
  await goBack(page);
  await shown(page, 'Pro Membership').click();
  await expect
    .poll(async () => (await member.events()).filter(name => name?.startsWith('profile_landing')))
    .toEqual(['profile_landing_viewed', 'profile_landing_member_type_clicked']);
});

test('a pay-per-lead member has no radius, categories or membership link', async ({ page }) => {
  const member = await Member.create({ companyV2: { isPayPerLead: true } });
  await open(page, member, 'profile', ['enable_ppl_experience_v1']);

  // A list of texts must match in number and order, so this also checks that radius and search
  // categories are absent. It waits for the page too, without which the count of zero below could
  // pass too early.
  await expect(page.getByTestId('profile_section-header')).toHaveText([
    'Profile description',
    'Availability',
    'Work locations',
  ]);
  await expect(page.getByTestId('profile-membership-link')).toHaveCount(0);

  await member.tapPush('m1', { screen: 'where-you-work' });
  await expect.poll(() => member.events()).toContain('bwk_notification_opened');
  await card(page, 'Work locations').click();
  await expect(shown(page, 'Tell consumers where you work')).toBeVisible();
});

test('work locations survive a failed save, and keep the radius', async ({ page }) => {
  const member = await Member.create({ company: { workDistance: 7 } });
  await open(page, member, 'profile');
  await card(page, 'Work locations').click();
  const field = page.getByRole('textbox', { name: 'Work locations' });
  await expect(field).toHaveValue('BW1, BW2');

  await field.fill('');
  await expect(button(page, 'Save')).toBeDisabled();
  await field.fill('Within the M25');
  // 14 of 200 characters are used, which leaves 186.
  await expect(shown(page, '186 characters remaining')).toBeVisible();
  await page.route('**/locations/work/update', route => route.fulfill({ status: 400 }));
  await button(page, 'Save').click();
  await expect(shown(page, 'Sorry, something went wrong')).toBeVisible();
  await goBack(page);
  await button(page, 'No, continue editing').click();
  await expect.poll(() => member.events()).toContain('work_locations_change_modal_continued');
  expect(await member.events()).not.toContain('work_location_saved');

  await page.unroute('**/locations/work/update');
  // The radius changes elsewhere while the text is unsaved. The save must leave 40 and not write
  // back the 7 that was there when the screen opened.
  await member.write(`company/${member.companyId}`, { workDistance: 40 });
  await button(page, 'Save').click();
  await expect.poll(() => member.events()).toContain('work_location_saved');
  await stored(member, `company/${member.companyId}`).toMatchObject({
    workLocations: 'Within the M25',
    workDistance: 40,
  });

  // A save that arrives, but whose answer is lost: the old text is no longer the stored one.
  await page.route('**/locations/work/update', async route => {
    // The request does reach the server, so "Everywhere" is stored, but the page sees only a
    // broken connection.
    await route.fetch();
    await route.abort();
  });
  // The toast of the first failure would pass for this one's.
  await expect(page.getByText('Sorry, something went wrong')).toHaveCount(0);
  await field.fill('Everywhere');
  await button(page, 'Save').click();
  await expect(shown(page, 'Sorry, something went wrong')).toBeVisible();
  await page.unroute('**/locations/work/update');
  // This is the last text whose save was confirmed, yet the store now holds "Everywhere". Save has
  // to be enabled all the same; a comparison with the last confirmed text alone would block it.
  await field.fill('Within the M25');
  await button(page, 'Save').click();
  await stored(member, `company/${member.companyId}`).toMatchObject({
    workLocations: 'Within the M25',
  });
  await goBack(page);
  await expect(card(page, 'Work locations')).toContainText('Within the M25');
});

test('search categories: removing, a failed save, a missing accreditation', async ({ page }) => {
  const primary = [100, 120].map(webCatId => ({ postcode: 'BW1', webCatId }));
  const member = await Member.create({
    companyV2: { categories: { primary, subCategories: [100, 101] } },
  });
  await open(page, member, 'profile');
  await card(page, 'Search categories').click();

  await page.getByRole('button', { name: /^Plumber.*2 categories/ }).click();
  await box(page, 'Bathroom plumbing').click();
  await expect(shown(page, 'Remove category?')).toBeVisible();
  await button(page, 'Yes, turn off category').click();
  await expect(shown(page, 'You must have at least one category selected')).toBeVisible();
  await expect(box(page, 'Plumber')).toBeDisabled();
  await expect(shown(page, 'Your changes have been saved')).toBeVisible();
  // Arrays match only at equal length: 101 must be gone, 100 must stay and both primary entries
  // must be unchanged.
  await stored(member).toMatchObject({ categories: { primary, subCategories: [100] } });

  // The refused write must also take the tick back, or the screen would show a category that isn't
  // stored.
  await denyNextWrite(company(member));
  await box(page, 'Toilets').click();
  await expect(shown(page, 'Unable to save changes')).toBeVisible();
  await expect(box(page, 'Toilets')).not.toBeChecked();

  await page.getByRole('button', { name: /^Heating engineer/ }).click();
  // A forced click waits neither for the list to unfold nor for the toast to go.
  await box(page, 'Boiler repair').hover();
  await box(page, 'Boiler repair').click({ force: true });
  await expect(shown(page, 'Accreditation required')).toBeVisible();
  await button(page, 'Close').click();

  // Off and on again, without a second question, and the screen is left before the batch is due.
  for (let press = 0; press < 3; press++) await box(page, 'Showers').click();
  await goBack(page);
  // Three presses on an empty box end with it ticked, which adds 105. The exact list also shows
  // that neither the refused Toilets nor the unaccredited Boiler repair was stored.
  await stored(member).toMatchObject({ categories: { subCategories: [100, 105] } });
  await expect(card(page, 'Search categories')).toContainText('Plumber, Showers');
});

test('unsaved ticks of services outlast deliveries and a refused save', async ({ page }) => {
  const long = new Date('2020-01-01');
  const retired = { id: 'retired', name: 'Lead work', dateCreated: long, dateModified: long };
  const member = await Member.create({ companyV2: { services: [retired] } });
  await open(page, member, 'profile/services');
  await expect(button(page, 'Save')).toBeDisabled();

  await box(page, 'Free quotes').click();
  // A delivery while "Free quotes" is ticked but unsaved. Its new service has to appear without
  // undoing that tick, and both go into the next save.
  await member.write(company(member), {
    services: [retired, { id: 'service-3', name: 'Weekend work' }],
  });
  await expect(box(page, 'Weekend work')).toBeChecked();
  await denyNextWrite(company(member));
  await button(page, 'Save').click();
  await expect(shown(page, 'Error occurred on save attempt')).toBeVisible();
  await expect(box(page, 'Free quotes')).toBeChecked();

  await button(page, 'Save').click();
  // All three entries must get a dateModified other than the old one, also those the member didn't
  // touch. The dateCreated of the first stays as it was.
  const renewed = expect.not.objectContaining({ dateModified: long });
  await stored(member).toMatchObject({
    services: [
      { id: 'retired', dateCreated: long },
      { id: 'service-3', dateModified: aDate },
      { id: 'service-2', name: 'Free quotes', dateCreated: aDate, dateModified: aDate },
    ],
  });
  await stored(member).toMatchObject({ services: [renewed, renewed, renewed] });
  await expect(button(page, 'Save')).toBeDisabled();
});

test('availability is renewed, flipped, turned back and locked', async ({ page }) => {
  const member = await Member.create();
  const path = `availability/${member.companyId}`;
  await member.write(path, {
    companyId: member.companyId,
    tradeId: 1,
    tradeAvailable: true,
    lastFetchedAt: new Date(Date.now() - 60_000),
  });
  await open(page, member, 'profile/availability');
  const toggle = page.getByRole('switch', { name: 'Availability toggle' });
  await expect(shown(page, "You're currently open for new work.")).toBeVisible();

  await toggle.click();
  await stored(member, path).toMatchObject({ reasons: ['Availability'], tradeAvailable: false });
  const events = async () =>
    (await member.events()).filter(name => name?.startsWith('availability_'));
  await expect.poll(events).toEqual(['availability_toggle_off']);

  // The next write is held for 1.5 seconds, so the second press comes while the first is still on
  // its way. The last press, to off, has to win.
  await failNext({ service: 'firestore', path, only: 'write', delayMs: 1500 });
  await toggle.click();
  await toggle.click();
  const turns = ['off', 'on', 'off'].map(turn => `availability_toggle_${turn}`);
  await expect.poll(events).toEqual(turns);
  await stored(member, path).toMatchObject({ tradeAvailable: false });

  await denyNext(path);
  await toggle.click();
  await expect(shown(page, 'Could not update availability, try again')).toBeVisible();
  await expect(toggle).not.toBeChecked();
  await expect(shown(page, 'Your profile is still visible but')).toBeVisible();

  await member.write(path, { reasons: ['Credit Control'] });
  await expect(shown(page, "You're hidden from search")).toBeVisible();
  // Credit Control hides the member from search. Once On Break replaces it, the way back must
  // clear the notice.
  await member.write(path, { reasons: ['On Break'] });
  await button(page, 'Go back').click();
  await expect(page.getByText("You're hidden from search")).toHaveCount(0);
  // The whole list is compared: off, on, off, then the lock once. The refused turn logged no event
  // with this prefix.
  await expect.poll(events).toEqual([...turns, 'availability_toggle_unavailable']);
});

test.describe('subcontracting', () => {
  const flags = ['enable_subcontracting_availability_v1'];
  const rate = (page: Page) => page.getByRole('textbox', { name: 'Daily Rate' });

  test('a first offer is made after a refusal, then changed', async ({ page }) => {
    const member = await Member.create();
    const path = `subcontracting/${member.companyId}`;
    await open(page, member, 'subcontracting', flags);
    // Without a stored offer, "not available" can be saved as it stands. Switching on needs a rate
    // first, so Save is disabled below.
    await expect(button(page, 'Save')).toBeEnabled();

    await page.getByRole('switch').click();
    await expect(button(page, 'Save')).toBeDisabled();
    await typeInto(rate(page), '150');
    await rate(page).blur();
    await typeInto(rate(page), '£200');
    await expect(rate(page)).toHaveValue('200');
    await rate(page).blur();
    // The point is refused with a message and the last digit isn't taken, so 2.5009 leaves 2500.
    // In the same way £200 left 200, and each entry replaced the one before.
    await typeInto(rate(page), '2.5009');
    await expect(shown(page, 'Please only enter whole numbers')).toBeVisible();
    await expect(rate(page)).toHaveValue('2500');

    await denyNext(path);
    await button(page, 'Save').click();
    await expect(shown(page, 'Error occurred on save attempt')).toBeVisible();
    // A refused save must leave the form unsaved: going back still asks, and the second save sends
    // the same offer.
    await goBack(page);
    await button(page, 'No, continue editing').click();
    await button(page, 'Save').click();
    await expect(shown(page, 'Your availability has been saved')).toBeVisible();
    await expect(button(page, 'Save')).toBeDisabled();
    const first = await member.read(path);
    expect(first).toMatchObject({ available: true, dailyRate: 2500, dateCreated: aDate });

    await page.getByRole('switch').click();
    // The rate arrives from elsewhere while the switch is turned but unsaved. The two are merged
    // by field: the save writes the member's false with the new 300 and keeps the first
    // dateCreated.
    await member.write(path, { dailyRate: 300 });
    await expect(rate(page)).toHaveValue('300');
    await button(page, 'Save').click();
    await stored(member, path).toMatchObject({
      available: false,
      dailyRate: 300,
      dateCreated: first?.dateCreated,
    });
  });

  test('an offer that could not be read does not show as none, a damaged one does', async ({
    page,
  }) => {
    const member = await Member.create();
    const path = `subcontracting/${member.companyId}`;
    await member.write(path, { companyId: member.companyId, available: true, dailyRate: 1.5 });
    // The failed read has to show an error and no form. A form with blank values could be saved
    // over an offer that exists.
    await denyNext(path);
    await open(page, member, 'subcontracting', flags);
    await expect(shown(page, 'Sorry, something went wrong')).toBeVisible();
    await expect(rate(page)).toHaveCount(0);
    await button(page, 'Refresh page').click();
    await button(page, 'Save').click();
    // 1.5 isn't a whole number, so the record counts as no offer. The form starts from off and 0,
    // and saving writes these over true and 1.5.
    await stored(member, path).toMatchObject({ available: false, dailyRate: 0 });
  });
});
