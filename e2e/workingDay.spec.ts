import type { Page } from '@playwright/test';
import { albumTile, jpegFile, tiles } from './albums';
import { channelsOf, chatRows, say, skipGuide } from './chats';
import { addLead, jobCard, leadPath } from './leads';
import { expect, logIn, Member, setRemoteConfig, signIn, test } from './member';
import { editor } from './profiles';
import { ADDRESS, addTiles, field, fillCustomer, saveButton } from './quotes';
import { button, goBack, tab } from './screen';

const sees = (page: Page, text: string | RegExp) =>
  expect(page.getByText(text).filter({ visible: true }).last()).toBeVisible();
const todo = (page: Page, name: string) => page.getByRole('checkbox', { name });

/** What the day leaves behind, of which the next member must find nothing. */
const TRACES = /Jane Doe|jane\.doe|Job A|Tuesday suits|INV-1|Kitchen taps|family firm/;

test('a working day, from a first step to an invoice that is paid', async ({ page }) => {
  test.setTimeout(240_000);
  const [member, next] = [await Member.create(), await Member.create()];
  await setRemoteConfig(page, {
    enable_quotes_and_invoices_v2: 'true',
    chat_test_companies: `${member.companyId},${next.companyId}`,
  });
  await skipGuide(page);
  await signIn(page, member);

  await test.step('the first steps lead to the description', async () => {
    await tab(page, 'Insights').click();
    await sees(page, '17% complete');
    await todo(page, 'Complete your profile description').click();
    await editor(page).fill('We are a family firm.');
    await button(page, 'Save').click();
    await button(page, 'OK').click();
    await expect
      .poll(() => member.openLink('bwktraderapp://insights'))
      .toEqual({ delivered: true });
    await sees(page, '33% complete');
  });

  await test.step('a lead arrives by push; the member chats and accepts', async () => {
    await addLead(member, 'A', { tags: ['chat'] });
    await say(member, 'A', 'When could you come?');
    await member.tapPush('lead', { url: 'bwktraderapp://jobs/A' });
    await expect(page.getByTestId('job-details-card')).toContainText('Job A');
    await goBack(page);
    await tab(page, 'Inbox').click();
    await chatRows(page).click();
    await page.getByLabel('Write a message').fill('Tuesday suits me');
    await button(page, 'Send').click();
    await button(page, "I'm interested").click();
    await expect
      .poll(() => member.read(leadPath(member, 'A')))
      .toMatchObject({ status: 'ACCEPTED' });
    expect((await channelsOf(member))[0]?.messages.map(({ text }) => text)).toContain(
      'Tuesday suits me',
    );
    await goBack(page);
  });

  await test.step('a quote becomes an invoice, and is paid', async () => {
    await tab(page, 'Jobs').click();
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
    await sees(page, '67% complete');
    await expect(todo(page, 'Create a quote')).toBeChecked();
    await expect(todo(page, 'Upload photos')).toBeChecked();
  });

  await test.step('the next member finds nothing of it', async () => {
    await tab(page, 'More').click();
    await page.getByRole('menuitem', { name: 'Log out' }).click();
    await button(page.getByRole('dialog'), 'Log out').click();
    await logIn(page, next);

    await sees(page, 'No jobs to show');
    await tab(page, 'Insights').click();
    await sees(page, '17% complete');
    await tab(page, 'Photos').click();
    await expect(button(page, 'Create new album')).toBeVisible();
    await tab(page, 'Inbox').click();
    await expect(chatRows(page)).toHaveCount(0);
    for (const [path, loaded] of [
      ['jobs/A', "Sorry, we can't find that page"],
      ['profile', 'Profile description'],
      ['reviews', /any reviews yet/],
    ] as const) {
      await next.openLink(`bwktraderapp://${path}`);
      await sees(page, loaded);
    }
    await next.openLink('bwktraderapp://quotes');
    await button(page, 'Skip').click();
    await sees(page, 'No quotes - yet!');

    // Every screen that was opened is still mounted.
    await expect(page.locator('body')).not.toContainText(TRACES);
    expect(await page.evaluate(() => JSON.stringify(localStorage))).not.toMatch(TRACES);
  });
});
