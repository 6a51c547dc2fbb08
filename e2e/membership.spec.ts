/*
 * Drives the membership screen and the members' pages in a browser, while the tests change the
 * company's stored documents from outside and expect the open screen to follow. Each test makes
 * its own member, and both the documents and the recorded events are looked up by that company's
 * id. Failures are ordered before the step that should meet them, because they apply to the next
 * matching request. An upgrade ends in a stored request, a downgrade in a phone call alone.
 */
import { logged, openEntry, openFromMore, shown } from './account';
import { denyNextWrite, expect, failNext, Member, test } from './member';
import { button, closeTab, goBack, openedFully } from './screen';

test('an upgrade is confirmed only once the server has the request', async ({ page }) => {
  const member = await Member.create({ company: { membershipType: 'ORVLLite' } });
  const path = `membershipSwitch/${member.companyId}`;
  const tradeId = member.companyId * 10;
  // An earlier pause is stored first, so that the upgrade has a document to merge into.
  await member.write(path, {
    action: 'Pause',
    reason: 'HOLIDAY',
    requestedAt: new Date(),
    tradeId,
  });
  await openFromMore(page, member, 'My membership');
  // The card's parts run together without spaces, and the trade id is ten times the company id:
  // company 1234 would end in 12340.
  await expect(page.getByTestId('membership-card-card')).toHaveText(
    `Lite MembershipFlexible Contract${tradeId}`,
  );

  await button(page, 'View our plans').click();
  await expect(page.getByRole('button', { name: /^Learn more/ })).toHaveText([
    /Standard/,
    /Pro/,
    /Approved/,
  ]);
  await button(page, 'Learn more about Standard').click();
  await expect(shown(page, 'To upgrade to Standard, our')).toBeVisible();

  // The first press uses the refusal up, so the second sends its request unhindered.
  await denyNextWrite(path);
  await button(page, 'Request switch').click();
  await expect(shown(page, 'Sorry, something went wrong')).toBeVisible();
  // This also counts hidden matches, so a confirmation waiting out of view would fail the test
  // too.
  await expect(page.getByText("You've requested")).toHaveCount(0);

  // A press made while the first request is still under way might not start another.
  await expect(button(page, 'Request switch')).toHaveAttribute('aria-busy', 'false');
  await button(page, 'Request switch').click();
  await expect(
    shown(page, "You've requested to switch your plan to Standard Membership"),
  ).toBeVisible();
  // The action and its date are replaced and the two plans added, while the reason remains from
  // the pause, as the upgrade doesn't name it.
  expect(await member.read(path)).toEqual({
    action: 'Upgrade',
    from: 'ORVLLite',
    to: 'ORVLStandard',
    requestedAt: expect.any(Date),
    tradeId,
    reason: 'HOLIDAY',
  });
  const params = { currentTier: 'ORVLLite', newTier: 'ORVLStandard', action: 'upgrade' };
  await logged(member, 'orvl_switch_plan_request_submitted').toMatchObject([params]);
  await logged(member, 'orvl_switch_plan_request_viewed').toMatchObject([params]);

  // The plan changes as if by the back end, and the open screen has to offer the plans again
  // without a reload.
  await member.write(`company/${member.companyId}`, { membershipType: 'ORVLStandard' });
  await expect(button(page, 'View our plans')).toBeVisible();
});

test('a downgrade is asked for by phone', async ({ page }) => {
  const member = await Member.create({ company: { membershipType: 'ORVLPro' } });
  const path = `membershipSwitch/${member.companyId}`;
  await openFromMore(page, member, 'My membership');
  await button(page, 'View our plans').click();
  await expect(shown(page, 'Looking for even more work?')).toBeVisible();

  await button(page, 'Learn more about Lite').click();
  await expect(shown(page, 'By switching to Lite, you')).toBeVisible();
  await page.getByTestId('membership-bottom-sheet-dismiss-button').click();
  await button(page, 'Learn more about Approved').click();
  await expect(shown(page, 'Switch to Approved')).toBeVisible();
  await page.getByTestId('membership-bottom-sheet-call-button').last().click();

  await logged(member, 'membership_retention_phone_clicked').toMatchObject([
    { currentTier: 'ORVLPro', newTier: 'Approved', action: 'downgrade' },
  ]);
  // read() gives undefined for a document that doesn't exist, so asking by phone has stored no
  // request.
  expect(await member.read(path)).toBeUndefined();
});

test('an older plan shows without its availability, and follows a break and its contract', async ({
  page,
}) => {
  const member = await Member.create({ company: { membershipType: 'Lite' } });
  const { companyId } = member;
  // The plan has to show even though the availability request is answered with an error.
  await failNext({ service: 'trades', path: `availability/${companyId}/`, status: 400 });
  await openFromMore(page, member, 'My membership');
  await expect(button(page, 'Email us')).toBeVisible();

  await member.write(`availability/${companyId}`, {
    companyId,
    tradeId: companyId * 10,
    tradeAvailable: false,
    reasons: ['On Break'],
    lastFetchedAt: new Date(),
  });
  await expect(shown(page, "You're on a break")).toBeVisible();
  await expect(shown(page, 'Extending your break')).toBeVisible();

  // The stored break is unchanged, yet its notice has to go once the contract is fixed.
  await member.write(`company/${companyId}`, { membershipFlexible: false });
  await expect(shown(page, '12 month Fixed Contract')).toBeVisible();
  await expect(shown(page, "You're on a break")).toBeHidden();
  await button(page, 'Call now').click();
  await logged(member, 'membership_sales_phone_clicked').toMatchObject([{ currentTier: 'Lite' }]);

  // A plan that the app doesn't know hides the card but leaves the way to call.
  await member.write(`company/${companyId}`, { membershipType: 'unknown to the app' });
  await expect(page.getByTestId('membership-card')).toBeHidden();
  await expect(button(page, 'Call now')).toBeVisible();
});

test("the members' pages open as the member, whose token is told to nobody else", async ({
  page,
  context,
}) => {
  const member = await Member.create();
  // Outside pages are answered with an empty body, so the journey needs no network beyond the
  // local servers.
  await context.route(/^https:/, route => route.fulfill({ body: '' }));
  const frame = page.frameLocator('iframe');
  const told: string[] = [];
  page.on('console', message => told.push(message.text()));
  await openFromMore(page, member, 'Offers & discounts');
  await expect(frame.getByText(`${member.companyId} Home Services`)).toBeVisible();
  const token = new URL((await page.locator('iframe').getAttribute('src'))!).searchParams.get(
    'tok',
  );
  // Watched here, as the services' own records leave tokens out.
  page.on('request', request => {
    // Requests of the frame itself are left out, since its own address carries the token.
    if (request.frame() === page.mainFrame()) told.push(`${request.url()} ${request.postData()}`);
  });
  await openedFully(page);
  // The wait starts together with the click, as a page opened before anyone listens would be
  // missed.
  const [offer] = await Promise.all([
    context.waitForEvent('page'),
    frame.getByText('Van insurance').click(),
  ]);
  await expect(offer).toHaveURL('https://insurance.example/brindlewick');
  await closeTab(offer);

  // Menu entry on the left, heading of the opened page on the right; they differ only for the
  // last.
  for (const [entry, heading] of Object.entries({
    'Login details': 'Login details',
    'Order marketing materials': 'Order marketing materials',
    'Useful documents': 'Useful documents',
    Whistleblower: 'Whistleblowing',
  })) {
    // Going back comes first because the page opened before is still showing, on the first round
    // the offers.
    await goBack(page);
    await openEntry(page, entry);
    await expect(frame.getByRole('heading', { name: heading })).toBeVisible();
  }

  await goBack(page);
  await openEntry(page, 'Advertise in a directory');
  const [form] = await Promise.all([
    context.waitForEvent('page'),
    button(page, 'Book a call back').click(),
  ]);
  await expect(form).toHaveURL('https://forms.example/directory-callback');
  await logged(member, 'directories_callback_request_clicked').toHaveLength(1);
  // This proves that the listeners did record the app's traffic; without it, an empty record would
  // pass the check for the token.
  expect(told.join()).toContain('directories_callback_request_clicked');
  expect(told.join()).not.toContain(token);
});
