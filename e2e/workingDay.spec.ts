import type { Page } from '@playwright/test';
import { logOut } from './account';
import { albumTile, jpegFile, tiles } from './albums';
import { channelsOf, chatRows, say, skipGuide } from './chats';
import { ONE_REVIEW, todo } from './insights';
import { addLead, jobCard, leadPath } from './leads';
import { expect, logIn, Member, setRemoteConfig, signIn, test } from './member';
import { editor, shown } from './profiles';
import { addDocument, chooseExpiry, pdf } from './proofs';
import { ADDRESS, addTiles, field, fillCustomer, saveButton } from './quotes';
import { button, comeBack, followLink, goBack, tab } from './screen';

const sees = (page: Page, text: string | RegExp) => expect(shown(page, text)).toBeVisible();

/** What the day leaves behind, of which the next member must find nothing. */
const TRACES =
  /Jane Doe|jane\.doe|Job [AB]|Tuesday suits|No parking|INV-1|Kitchen taps|family firm|Severn|policy\.pdf/;

/** The figures are renewed when the app is opened again, five minutes or more after the last time. */
async function comeBackLater(page: Page) {
  await page.evaluate(() => {
    const longAgo = new Date(Date.now() - 10 * 60_000).toISOString();
    localStorage.setItem('@BWK_TRADE_DASHBOARD_LAST_FETCHED_AT', longAgo);
  });
  await comeBack(page);
}

test('a working day, from a first step to an invoice that is paid', async ({ page }) => {
  test.setTimeout(240_000);
  const [member, next] = [await Member.create(), await Member.create()];
  await setRemoteConfig(page, {
    enable_quotes_and_invoices_v2: 'true',
    chat_test_companies: `${member.companyId},${next.companyId}`,
  });
  const errors: Error[] = [];
  page.on('pageerror', error => errors.push(error));
  await skipGuide(page);
  await signIn(page, member);

  await test.step('the first steps lead to the description and the insurance', async () => {
    await tab(page, 'Insights').click();
    await sees(page, '17% complete');
    await todo(page, 'Complete your profile description').click();
    await editor(page).fill('We are a family firm.');
    await button(page, 'Save').click();
    await button(page, 'OK').click();
    await followLink(member, 'bwktraderapp://insights');
    await sees(page, '33% complete');

    await todo(page, 'Upload Public Liability Insurance').click();
    await addDocument(page, pdf('policy.pdf'));
    await page.getByPlaceholder('Insurer').fill('Severn Mutual');
    await chooseExpiry(page, 200);
    await button(page, 'Save').click();
    await sees(page, 'PLI submitted successfully');
    await goBack(page);
    await sees(page, '50% complete');
  });

  await test.step('a lead arrives by push; the member chats and accepts', async () => {
    await addLead(member, 'A', { tags: ['chat'] });
    await say(member, 'A', 'When could you come?');
    await member.tapPush('lead', { url: 'bwktraderapp://jobs/A' });
    await expect(page.getByTestId('job-details-card')).toContainText('Job A');
    await goBack(page);
    await tab(page, 'Inbox').click();
    await expect(chatRows(page)).toContainText('Job A.');
    await chatRows(page).click();
    await page.getByLabel('Write a message').fill('Tuesday suits me');
    await button(page, 'Send').click();
    await button(page, "I'm interested").click();
    await expect
      .poll(() => member.read(leadPath(member, 'A')))
      .toMatchObject({ status: 'ACCEPTED' });
    await expect
      .poll(async () => (await channelsOf(member))[0]?.messages.map(({ text }) => text))
      .toContain('Tuesday suits me');
    await goBack(page);
  });

  await test.step('another is declined, and the reason left unsent', async () => {
    await addLead(member, 'B');
    await tab(page, 'Jobs').click();
    await jobCard(page, 'B').click();
    await button(page, 'Not for me').click();
    await button(page, 'Yes, decline this job').click();
    await page.getByRole('radio', { name: 'Other' }).click();
    await page.getByPlaceholder('Tell us why...').fill('No parking');
    await expect.poll(() => page.evaluate(() => JSON.stringify(localStorage))).toMatch(TRACES);
    await goBack(page);
  });

  await test.step('a quote becomes an invoice, and is paid', async () => {
    await jobCard(page, 'A').click();
    await button(page, 'Create quote').click();
    await fillCustomer(page, ADDRESS);
    await addTiles(page);
    await field(page, 'VAT registration').fill('123456789');
    await saveButton(page).click();
    await expect(page.getByRole('region', { name: 'PDF' })).toContainText(/Jane Doe.*£24\.00/);

    await button(page, 'Convert to invoice').click();
    await field(page, 'Invoice Number').fill('INV-1');
    await button(page, 'Save').click();
    await button(page, 'Yes, convert').click();
    await expect(page.getByRole('region', { name: 'PDF' })).toContainText('INV-1');
    await button(page, 'Share invoice').click();
    await button(page, 'Mark as paid').click();
    await expect.poll(() => member.events()).toContain('quote_invoice_mark_as_paid');
    await sees(page, /^Paid$/);
    await page.goBack();
  });

  await test.step('the member asks for a review, and shows the work', async () => {
    await button(page, 'Request review').click();
    await sees(page, /The request has been sent/);
    await goBack(page);

    await tab(page, 'Photos').click();
    await button(page, 'Create new album').click();
    await field(page, 'Album title').fill('Kitchen taps');
    await field(page, 'Enter description').fill('Fitted today');
    await button(page, 'Create album').click();
    const chooser = page.waitForEvent('filechooser');
    await button(page, 'Add photos').click();
    await (await chooser).setFiles(jpegFile('tap.jpg'));
    await sees(page, '1 out of 1 uploaded');
    await expect(tiles(page)).toHaveCount(1);
    await goBack(page);
    await expect(albumTile(page, 'Kitchen taps')).toBeVisible();
  });

  await test.step('Insights shows it', async () => {
    await tab(page, 'Insights').click();
    await sees(page, '83% complete');
    await comeBackLater(page);
    await expect(page.getByTestId('metric-card').last()).toContainText('2Up +100%');

    await member.write(`companies/${member.companyId}`, { metrics: ONE_REVIEW });
    await sees(page, 'Great job!');
    await button(page, 'OK').click();
    await expect(page.getByText('Getting started')).toHaveCount(0);
  });

  await test.step('the next member finds nothing of it', async () => {
    await logOut(page);
    await logIn(page, next);

    await sees(page, 'No jobs to show');
    await tab(page, 'Insights').click();
    await sees(page, '17% complete');
    await expect(page.getByTestId('metric-card').last()).toContainText('0Same as last week');
    for (const [path, loaded] of [
      ['photos', 'Create new album'],
      ['inbox', 'No messages yet'],
      ['reviews', /any reviews yet/],
      ['jobs/A', "Sorry, we can't find that page"],
      ['insurance', 'Add your PLI'],
      ['profile', 'Profile description'],
      ['quotes', 'No quotes - yet!'],
    ] as const) {
      await followLink(next, `bwktraderapp://${path}`);
      if (path === 'quotes') await button(page, 'Skip').click();
      await sees(page, loaded);
      await expect(page.locator('body')).not.toContainText(TRACES);
    }

    // Only the checklists' markers stay, under the company's number.
    const stored = await page.evaluate(() =>
      Object.entries({ ...localStorage, ...sessionStorage }),
    );
    const names = new RegExp(`${member.email}|${member.uid}|\\b${member.companyId}\\b`);
    const left = stored
      .map(entry => entry.join('='))
      .filter(entry => TRACES.test(entry) || names.test(entry));
    expect(left.filter(entry => !/^(onboardingItem|inLife)/.test(entry))).toEqual([]);
  });

  expect(errors).toEqual([]);
});
