/*
 * Checks the invoice list, its PDF viewer and the month's spend above it. Invoices are seeded as
 * documents of the company, while spend comes from campaigns in another project, and the tests
 * make one source fail to see that the other still shows. Failures and routes are set up before
 * the screen is opened, because its requests start then.
 */
import type { Page } from '@playwright/test';
import { PROJECTS } from '../local/addresses';
import { campaignPath } from '../local/campaigns/documents';
import { billingInvoice } from '../local/seeds/billing';
import { campaignDocument } from '../local/seeds/campaigns';
import { openEntry, openFromMore, shown } from './account';
import { expect, failNext, Member, type MemberSettings, setRemoteConfig, test } from './member';
import { button, goBack } from './screen';

const SPEND_FLAGS = { enable_ppl_invoice_breakdown_v1: 'true', enable_ppl_experience_v1: 'true' };
const rows = (page: Page) => page.getByTestId('invoice-list-item');
/**
 * The list's address; with an invoice's id after it, as in `/B`, it is the address of one PDF.
 */
const listPath = ({ companyId }: Member) => `/api/zuora/request/${companyId}`;

const PAYS_PER_LEAD = { companyV2: { isPayPerLead: true } };

/**
 * Months count from 0, so these are 1 March, 5 March and 2 February. They are written as A, B, C
 * but must be listed as B, A, C, so the order can't come from the writing.
 */
async function memberWithInvoices(settings?: MemberSettings) {
  const member = await Member.create(settings);
  for (const invoice of [
    billingInvoice('A', new Date(2024, 2, 1, 12), 2000),
    billingInvoice('B', new Date(2024, 2, 5, 12), 1500.75),
    { ...billingInvoice('C', new Date(2024, 1, 2, 12), -12.5), body: '/v1/files/' },
  ]) {
    await member.write(`companies/${member.companyId}/billing/${invoice.id}`, invoice);
  }
  return member;
}

test('invoices are listed newest first and open as PDFs, for their own company only', async ({
  page,
}) => {
  // The neighbour has an invoice B as well, so the refusal at the end can't be due to a missing
  // one.
  const [member, neighbour] = [await memberWithInvoices(), await memberWithInvoices()];
  // Which says nothing to a company that doesn't pay per lead.
  await setRemoteConfig(page, SPEND_FLAGS);
  await openFromMore(page, member, 'View invoices');
  await expect(rows(page)).toContainText([
    '5th March 2024£1500.75',
    '1st March 2024£2000.00',
    '2nd February 2024£-12.50',
  ]);
  await expect(shown(page, 'Spent so far')).toBeHidden();

  // This one has no file yet, so the list stays.
  await rows(page).last().click();
  // Fails one request only, so the same invoice opens at the second try.
  await failNext({ service: 'trades', path: `${listPath(member)}/B`, status: 404 });
  await rows(page).first().click();
  await expect(shown(page, 'Sorry the PDF file failed to load')).toBeVisible();
  await goBack(page);

  // Listening starts before the click, or the request could be over before anyone waits for it.
  // The download below is awaited together with its click for the same reason.
  const asked = page.waitForRequest(`**${listPath(member)}/B`);
  await rows(page).first().click();
  await expect(page.getByTestId('pdf-viewer').locator('canvas')).toBeVisible();
  const [copy] = await Promise.all([
    page.waitForEvent('download'),
    button(page, 'Share invoice').click(),
  ]);
  expect(copy.suggestedFilename()).toBe('B.pdf');

  const request = await asked;
  // The member's own token with only the company in the address exchanged.
  const foreign = await fetch(request.url().replace(listPath(member), listPath(neighbour)), {
    headers: { Authorization: (await request.headerValue('authorization'))! },
  });
  expect(foreign.status).toBe(403);
});

test('the viewer reads its file before its worker runs, when the file may be gone', async ({
  page,
}) => {
  await openFromMore(page, await memberWithInvoices(), 'View invoices');
  // Keeps the address of the file that the viewer creates, so that it can be revoked from outside.
  await page.evaluate(`{
    const create = URL.createObjectURL;
    URL.createObjectURL = file => (window.fileAddress = create(file));
  }`);
  // The address is revoked while the worker's script is still held back. A viewer that left the
  // reading to the worker would find nothing there.
  await page.route('**/pdf.worker.*', async route => {
    await page.evaluate('URL.revokeObjectURL(window.fileAddress)');
    await route.continue();
  });
  await rows(page).first().click();
  await expect(page.getByTestId('pdf-viewer').locator('canvas')).toBeVisible();
});

test('a company that billing does not know is told where its invoices are', async ({ page }) => {
  const member = await Member.create();
  // Enough failures to outlast the retries; one answer that got through would show the list
  // instead.
  await failNext({ service: 'trades', path: listPath(member), status: 404, times: 20 });
  await openFromMore(page, member, 'View invoices');
  // The retries take seven seconds.
  await expect(shown(page, 'Invoices unavailable')).toBeVisible({ timeout: 30_000 });
});

test("this month's spend stands above the list, also when the answer holds none", async ({
  page,
}) => {
  const member = await Member.create(PAYS_PER_LEAD);
  // Spend counts the removed campaign too: 20 + 15 = 35. Its whole budget doesn't count, as 35 of
  // 270 would be 13%, not 42%.
  for (const [id, seed] of Object.entries({
    running: { categoryId: 100, budget: 70, spent: 20 },
    removed: { categoryId: 120, budget: 200, spent: 15, isActive: false },
  })) {
    await member
      .inProject(PROJECTS.campaigns)
      .write(campaignPath(member.companyId, id), campaignDocument(seed));
  }
  // Fetches the real answer and replaces only its body, so the status and headers stay real while
  // the invoices are absent.
  await page.route(`**${listPath(member)}`, async route =>
    route.fulfill({ response: await route.fetch(), json: {} }),
  );
  await setRemoteConfig(page, { ...SPEND_FLAGS, enable_campaigns_v1: 'true' });
  await openFromMore(page, member, 'View invoices');

  await expect(shown(page, '£35.00')).toBeVisible();
  await expect(shown(page, '42% budget used')).toBeVisible();
  await expect(shown(page, 'You have no invoices')).toBeVisible();
  await button(page, 'View details').click();
  await expect(shown(page, 'My campaigns')).toBeVisible();
});

test('spend is not waited for after a failed sign-in, which the next visit tries again', async ({
  page,
}) => {
  const member = await memberWithInvoices(PAYS_PER_LEAD);
  const SIGN_IN = '**/v1/auth/tradeApp';
  // Without this header the browser would hide the 400 from the page, which would see a network
  // error instead.
  await page.route(SIGN_IN, route =>
    route.fulfill({ status: 400, headers: { 'Access-Control-Allow-Origin': '*' } }),
  );
  await setRemoteConfig(page, SPEND_FLAGS);
  await openFromMore(page, member, 'View invoices');
  await expect(shown(page, 'Sorry, something went wrong')).toBeVisible();
  await expect(rows(page)).toHaveCount(3);

  await page.unroute(SIGN_IN);
  await goBack(page);
  await openEntry(page, 'View invoices');
  await expect(shown(page, 'Spent so far')).toBeVisible();
  // `enable_campaigns_v1` isn't set here, unlike in the test above that follows this button.
  await expect(button(page, 'View details')).toBeHidden();
});

test('spend that cannot be read is not shown as nothing spent', async ({ page }) => {
  const member = await memberWithInvoices(PAYS_PER_LEAD);
  await failNext({
    service: 'firestore',
    path: `trades/${member.companyId}/campaigns`,
    status: 403,
    times: 50,
  });
  await setRemoteConfig(page, SPEND_FLAGS);
  await openFromMore(page, member, 'View invoices');

  await expect(shown(page, 'Sorry, something went wrong')).toBeVisible({ timeout: 30_000 });
  // Checked after the error has appeared; earlier, the text could be absent just because the spend
  // was still loading.
  await expect(shown(page, 'Spent so far')).toBeHidden();
  await expect(rows(page)).toHaveCount(3);
});
