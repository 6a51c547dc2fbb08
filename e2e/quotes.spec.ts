/*
 * Runs quotes and invoices from end to end: writing, saving, converting, sharing, paying, deleting
 * and listing them. Tests act on the page as the member and write to the database directly as the
 * office would, then compare the screen with the stored record and the PDF requests. Many of them
 * intercept the database's commit requests to hold, refuse or falsify an answer, which fixes the
 * order of events that would otherwise be a race. Such a route has to be registered before the tap
 * that causes the commit.
 */
import { readFile } from 'node:fs/promises';
import type { Locator, Page, Request } from '@playwright/test';
import type { Fields } from '../local/firestore/values';
import { accepted, addLead, jobCard, leadPath, minutesAgo } from './leads';
import { denyNextWrite, expect, failNext, Member, setRemoteConfig, signIn, test } from './member';
import {
  ADDRESS,
  addQuote,
  addTiles,
  customerRow,
  field,
  fillCustomer,
  quotePath,
  saveButton,
  signInForQuotes,
} from './quotes';
import { button, followLink, goBack, openedFully, shownExactly, typeInto } from './screen';

const DAY = 24 * 60 * 60_000;
const CUSTOMER = { Name: 'Zoë Łuczak', ...ADDRESS };
const aDate = expect.any(Date);

const pdf = (page: Page) => page.getByRole('region', { name: 'PDF' });
/**
 * The list stays in the page while another screen covers it, so rows under a hidden ancestor are
 * left out. Without this filter a test could match rows that the member cannot see.
 */
const rows = (page: Page) =>
  page.getByTestId('quote-list-item').and(page.locator(':not([aria-hidden=true] *)'));
/**
 * Answers a polling expectation, which does nothing until a matcher is called on it and awaited.
 * It reads the record again until it matches, as the page may show a change before the database
 * has it.
 */
const stored = (member: Member, quoteId = 'A') =>
  expect.poll(() => member.read(quotePath(member, quoteId)));

/** The id and the type of each PDF that was asked for. */
async function pdfRequests(member: Member) {
  // The last two parts of the path are the quote's id and the document type: "1" for a quote and
  // "2" for an invoice. The newest request comes first.
  const requests = await member.received();
  return requests
    .filter(({ method, path }) => method === 'POST' && path?.includes('/generate-pdf/'))
    .map(({ path }) => path.split('/').slice(-2));
}

/** The push token is stored by a transaction too. */
const commitsQuote = (request: Request) =>
  request.url().includes('documents:commit') && !!request.postData()?.includes('/quotes/');

const failNextPdf = (member: Member) =>
  failNext({ service: 'trades', path: `generate-pdf/${member.companyId}`, status: 500 });
const refuseNextWrite = (member: Member, quoteId = 'A') =>
  denyNextWrite(quotePath(member, quoteId));

async function openList(page: Page, member: Member) {
  await signInForQuotes(page, member);
  await shownExactly(page, 'More').click();
  await shownExactly(page, 'Quoting and invoicing').click();
}

/** The document "A", opened from its list and given its PDF by a retry. */
async function openDocument(page: Page, fields: Fields = {}, member?: Member) {
  // A member is created only when the caller brings none, so a test can pass one whose company is
  // set up differently.
  member ??= await Member.create();
  await addQuote(member, 'A', fields);
  await openList(page, member);
  if (fields.converted) await page.getByRole('tab', { name: 'Invoices' }).click();
  // The click fails unless exactly one row shows, so the member must have no other document under
  // the chosen tab.
  await rows(page).click();
  await button(page, 'Retry generating PDF').click();
  await expect(page.getByTestId('pdf-viewer').locator('canvas')).toContainText('Zoë Łuczak');
  return member;
}

async function share(page: Page, label: string) {
  // The wait starts before the click, as a download that begins at once would otherwise be missed.
  const download = page.waitForEvent('download');
  await button(page, label).click();
  return download;
}

test('a quote from nothing becomes a paid invoice', async ({ page }) => {
  test.slow();
  const member = await Member.create();
  await setRemoteConfig(page, { enable_quotes_and_invoices_v2: 'true' });
  await signIn(page, member);
  await shownExactly(page, 'More').click();
  await shownExactly(page, 'Quoting and invoicing').click();
  await button(page, 'Skip').click();
  await expect(shownExactly(page, 'No quotes - yet!')).toBeVisible();

  await button(page, 'New quote button').click();
  await expect(page.getByRole('heading', { name: 'Blank Quote' })).toBeFocused();
  await field(page, 'Quote title').fill('Hall / stairs');
  await fillCustomer(page, CUSTOMER);
  await addTiles(page);
  await expect(saveButton(page)).toBeDisabled();
  await field(page, 'VAT registration').fill('GB 123456789');
  // The double click stands for an impatient member. It must save once, which the list of PDF
  // requests further down confirms: it holds a single request of type "1".
  await saveButton(page).dblclick();

  await expect(pdf(page)).toContainText(/14 Orchard Row.*GB123456789.*Zoë Łuczak.*Tiles.*£24\.00/);
  await expect(page.getByTestId('saved-quote').getByText('£24.00', { exact: true })).toBeVisible();
  const [[quoteId]] = (await pdfRequests(member)) as [[string]];
  // The sums hang together: 21 less the discount of 1 is 20, and VAT of 4 on that makes 24.
  await stored(member, quoteId).toMatchObject({
    subtotalAmount: 21,
    discountAmount: 1,
    vatAmount: 4,
    totalAmount: 24,
    status: 'DRAFT',
    converted: false,
    jobId: null,
  });
  // The number was typed as "GB 123456789", is printed without the space and is stored without the
  // prefix. `canAccessJobsBoard` is checked beside it because saving the number must not replace
  // the rest of `details`.
  expect(await member.read(`companies/${member.companyId}`)).toMatchObject({
    details: { vatRegistrationNumber: '123456789', canAccessJobsBoard: false },
    saasTempOnly: { companyAddress: '14 Orchard Row, Brindlewick, BW1 4QT' },
  });

  await button(page, 'Convert to invoice').click();
  await expect(button(page, 'Save')).toBeDisabled();
  await field(page, 'Invoice Number').fill('INV-1');
  // Leaving the conversion asks first, since an invoice number has been typed. Cancel keeps the
  // form open, and the terms written next from outside still have to reach it.
  await page.goBack();
  await expect(shownExactly(page, 'Revert to quote?')).toBeVisible();
  await button(page, 'Cancel').click();
  await member.write(quotePath(member, quoteId), { terms: 'Cash only\nNo cheques' });
  await expect(field(page, 'Terms and conditions')).toHaveValue('Cash only\nNo cheques');
  await button(page, 'Save').click();
  await button(page, 'Yes, convert').click();
  await expect(shownExactly(page, 'Invoice: INV-1')).toBeVisible();
  await expect(pdf(page)).toContainText(/Invoice number\s+INV-1.*Cash only/);
  const invoice = (await member.read(quotePath(member, quoteId)))!;
  // Dates become milliseconds, so the quotient is in days. With no decimals asked for, anything
  // less than half a day from 7 passes, which leaves room for a clock change in between.
  const days = (Number(invoice.invoiceDueDate) - Number(invoice.invoiceCreatedDate)) / DAY;
  expect(days).toBeCloseTo(7, 0);
  expect(await pdfRequests(member)).toEqual([
    [quoteId, '2'],
    [quoteId, '1'],
  ]);

  // The second tap of a double tap, as soon as the button has become another.
  await button(page, 'Share invoice').evaluate(element =>
    new MutationObserver((_, observer) => {
      // Sharing turns this same element into the "Mark as paid" button, so the observer waits for
      // that label and ignores other attribute changes. It disconnects before clicking, so that it
      // clicks once.
      if (element.ariaLabel !== 'Mark as paid') return;
      observer.disconnect();
      (element as HTMLElement).click();
    }).observe(element, { attributes: true }),
  );
  const file = await share(page, 'Share invoice');
  expect(file.suggestedFilename()).toBe('Hall - stairs.pdf');
  expect(await readFile(await file.path(), 'latin1')).toMatch(/^%PDF/);
  // The button still offers payment and is not busy, so the early click from the observer was not
  // taken as one. The next click is the deliberate one.
  await expect(button(page, 'Mark as paid')).toHaveAttribute('aria-busy', 'false');
  await button(page, 'Mark as paid').click();
  await stored(member, quoteId).toMatchObject({ status: 'PAID', invoicePaidDate: aDate });

  // Neither the conversion nor the quote lies beneath the invoice.
  await page.goBack();
  await expect(shownExactly(page, 'No quotes - yet!')).toBeVisible();
  await page.getByRole('tab', { name: 'Invoices' }).click();
  await expect(rows(page)).toHaveText([/Invoice.*Paid.*Hall \/ stairs.*£24\.00/]);
  await expect
    .poll(() => member.events())
    .toEqual(
      expect.arrayContaining([
        'quote_howto_screen0_viewed',
        'quote_howto_skipped',
        'quote_add_line_item',
        'quote_saved',
        'quote_converted_to_invoice',
        'quote_invoice_shared',
        'quote_invoice_mark_as_paid',
      ]),
    );
});

// The address is asked for gently at first. The "required" message appears only after the customer
// sheet has been opened and closed without filling it in.
test('a quote from a lead asks for the address and keeps what was typed', async ({ page }) => {
  const member = await Member.create();
  await addLead(member, 'L', { ...accepted(), consumerDetails: { phone: '+353 87 123 4567' } });
  await signInForQuotes(page, member);
  await jobCard(page, 'L').click();
  await shownExactly(page, 'Create quote').click();
  await expect(shownExactly(page, 'Add billing address')).toBeVisible();
  await expect(shownExactly(page, 'Billing address required')).toBeHidden();

  await customerRow(page).click();
  await expect(field(page, 'Post code')).toHaveValue('PO1 2AB');
  await page.getByTestId('customer-bottom-sheet-close-button').click();
  await expect(shownExactly(page, 'Billing address required')).toBeVisible();
  await expect(page.getByTestId('customer-bottom-sheet')).toBeHidden();

  await field(page, 'Quote title').fill('New tap');
  // The lead changes while the editor is open. The PDF below must still show "New tap" and Jane
  // Doe, so neither the new title nor the new name may overwrite the form.
  await member.write(leadPath(member, 'L'), { title: 'Renamed', consumerName: 'John' });
  await fillCustomer(page, ADDRESS);

  // A link opens another screen before the save is answered.
  await page.route(/documents:commit/, async route => {
    // Only the quote's commit is held until the membership screen is up, so the save is certain to
    // finish after the member has left the editor. Its PDF must be requested all the same.
    if (commitsQuote(route.request())) await page.getByTestId('my-membership').waitFor();
    await route.continue();
  });
  await saveButton(page).click();
  await followLink(member, 'bwktraderapp://membership');
  await expect.poll(() => pdfRequests(member)).toHaveLength(1);
  await page.goBack();
  await expect(pdf(page)).toContainText(/Jane Doe.*New tap/);
  const [[quoteId]] = (await pdfRequests(member)) as [[string]];
  await stored(member, quoteId).toMatchObject({ jobId: 'L' });
  await shownExactly(page, 'Done').click();
  await expect(rows(page)).toHaveText([/New tap/]);
});

test('the editor asks before it loses a new quote', async ({ page }) => {
  const member = await Member.create();
  await addLead(member, 'L', accepted());
  await signInForQuotes(page, member);
  await jobCard(page, 'L').click();
  await shownExactly(page, 'Create quote').click();

  // Closing asks even before anything is typed, because the form was already filled from the lead.
  // The browser's Back has to ask in the same way as the editor's own button.
  await page.getByTestId('quote-details-cross-nav-button').click();
  await button(page, 'Cancel').click();
  await expect(shownExactly(page, 'Discard quote?')).toBeHidden();
  await field(page, 'Reference number').fill('R-7');
  await page.goBack();
  await expect(shownExactly(page, 'Discard quote?')).toBeVisible();
  await button(page, 'Discard').click();

  // Back led to the job. The editor's own button leads to the list.
  await shownExactly(page, 'Create quote').click();
  await page.getByTestId('quote-details-cross-nav-button').click();
  await button(page, 'Discard').click();
  await expect(jobCard(page, 'L')).toBeVisible();
});

test('saving again after a failure stores one quote, and a failed PDF is no failed save', async ({
  page,
}) => {
  const member = await Member.create();
  await openList(page, member);
  await button(page, 'New quote button').click();
  await fillCustomer(page, CUSTOMER);
  await addTiles(page);
  await field(page, 'VAT registration').fill('123456789');

  // The quote is let through, the company's VAT number behind it is not.
  const company = `companies/${member.companyId}`;
  // The company's path is also the beginning of the quotes' path, so the quotes get a rule of
  // their own. It names a delay of 1 ms and no status, so it slows those requests without refusing
  // them.
  await failNext({ service: 'firestore', path: `${company}/quotes`, delayMs: 1, times: 50 });
  await denyNextWrite(company);
  await saveButton(page).click();
  await expect(shownExactly(page, 'Unable to save, please try again')).toBeVisible();
  // The list beneath the editor already has its row, although the save was reported as failed.
  // Saving again has to write to that same quote and not add another.
  await expect(page.getByTestId('quote-list-item')).toHaveCount(1);

  await page.getByTestId('line-item-list-item').click();
  await page.getByTestId('line-item-bottom-sheet-delete-button').click();
  // From here the save succeeds and only the PDF fails, so the page must offer a retry of the PDF
  // alone. With its one line deleted, the quote ends as a single row of £0.00.
  await failNextPdf(member);
  await saveButton(page).click();
  await expect(shownExactly(page, 'Generating your PDF failed, please retry.')).toBeVisible();
  await expect.poll(() => member.events()).toContain('quote_saved');
  await button(page, 'Retry generating PDF').click();
  await expect(pdf(page)).toContainText('Untitled quote');
  await shownExactly(page, 'Done').click();
  await expect(rows(page)).toHaveText([/£0\.00/]);
});

// Terms from the office flow into the open editor while the member has not touched that field.
// Once a title is half written, a conversion may not close the editor by itself: it asks, and
// Cancel keeps the text.
test('what the office converts is left only by the member', async ({ page }) => {
  const member = await Member.create();
  await addQuote(member, 'A');
  await signInForQuotes(page, member);
  await followLink(member, 'bwktraderapp://quotes/quote/A');
  await button(page, 'Add terms').click();
  await member.write(quotePath(member, 'A'), { terms: 'Cash only' });
  await expect(field(page, 'Terms and conditions')).toHaveValue('Cash only');
  await page.keyboard.press('Escape');
  await field(page, 'Quote title').fill('Half written');
  await member.write(quotePath(member, 'A'), { converted: true });
  await button(page, 'Cancel').click();
  await expect(field(page, 'Quote title')).toHaveValue('Half written');
  // The quote is an invoice by now, so saving brings the question back instead of storing the
  // draft. Discard then leads to the invoice.
  await saveButton(page).click();
  await button(page, 'Discard').click();
  await expect(page.getByTestId('saved-invoice')).toBeVisible();
});

test('a save closes no half-written line, and can be left though its answer was lost', async ({
  page,
}) => {
  test.slow();
  const member = await Member.create();
  await addQuote(member, 'A');
  await signInForQuotes(page, member);
  await followLink(member, 'bwktraderapp://quotes/quote/A');
  let answer = () => {};
  // The promise runs its callback at once, so `answer` is already the real resolver when the route
  // is set up. Commits wait until it is called, and later ones pass straight through.
  const isHeld = new Promise<void>(resolve => (answer = resolve));
  await page.route(/documents:commit/, async route => {
    await isHeld;
    await route.continue();
  });
  await field(page, 'Quote title').fill('Roof');
  await saveButton(page).click();
  // The item sheet is opened while the save is still waiting. When the answer arrives, the sheet
  // must stay open with "Slates" in it, ready to take a price.
  await button(page, 'Add item').click();
  await field(page, 'Name').fill('Slates');
  answer();
  await expect(saveButton(page)).toHaveAttribute('aria-busy', 'false');
  await field(page, 'Price per unit').fill('5');
  await page.getByTestId('line-item-bottom-sheet-save-button').click();

  // The newest matching route is asked first, so this one takes over from the route above. It lets
  // each write reach the database and then tells the page that it was refused, as when an answer
  // is lost.
  await page.route(/documents:commit/, async route => {
    await route.fetch();
    const json = { error: { code: 403, status: 'PERMISSION_DENIED' } };
    await route.fulfill({ status: 403, json });
  });
  const save = async () => {
    await saveButton(page).click();
    await expect(shownExactly(page, 'Unable to save, please try again')).toBeVisible();
  };
  await save();
  // A change from outside brings the stored record to the editor, and with it the roof line that
  // the failed save had in fact written. Nothing is left unsaved, so closing goes to the jobs
  // without a question.
  await member.write(quotePath(member, 'A'), { referenceNumber: 'R-2' });
  await expect(field(page, 'Reference number')).toHaveValue('R-2');
  await page.getByTestId('quote-details-cross-nav-button').click();
  await expect(page.getByTestId('jobs')).toBeVisible();

  await followLink(member, 'bwktraderapp://quotes/quote/new');
  await fillCustomer(page, CUSTOMER);
  await save();
  await page.getByTestId('quote-details-cross-nav-button').click();
  // Discarding has to delete a new quote that may have been stored despite the error. That delete
  // also takes effect while its answer says 403, so the page reports a failure, yet the list below
  // holds only "Roof".
  await button(page, 'Discard').click();
  await expect(shownExactly(page, 'Unable to delete quote. Try again')).toBeVisible();
  await followLink(member, 'bwktraderapp://quotes');
  await expect(rows(page)).toHaveText([/Roof/]);
});

test('a shared quote that is edited is a draft with a new PDF', async ({ page }) => {
  const member = await openDocument(page);
  let answer = () => {};
  const isAnswered = new Promise<void>(resolve => (answer = resolve));
  await page.route(/documents:commit/, async route => {
    // The write is stored first and only its answer is held back. This is the moment in which
    // "Reshare" already shows but must not be usable.
    const response = await route.fetch();
    if (commitsQuote(route.request())) await isAnswered;
    await route.fulfill({ response });
  });
  await share(page, 'Share quote');
  // It shows before the first share has had its answer.
  await expect(button(page, 'Reshare')).toBeDisabled();
  answer();
  await stored(member).toMatchObject({ status: 'SHARED', lastSharedDate: aDate });
  const { lastSharedDate } = (await member.read(quotePath(member, 'A')))!;
  await share(page, 'Reshare');

  await button(page, 'Edit quote').click();
  await expect(saveButton(page)).toBeDisabled();
  // Sharing again leaves the first date alone, and so does opening the editor. Only the changed
  // save below clears it.
  await stored(member).toMatchObject({ lastSharedDate });
  await page.getByTestId('line-item-list-item').click();
  await field(page, 'No. of units').fill('5000');
  await page.getByTestId('line-item-bottom-sheet-save-button').click();
  await expect(page.getByTestId('line-item-bottom-sheet')).toBeHidden();
  await field(page, 'VAT registration').fill('987654321');
  await saveButton(page).click();

  await expect(pdf(page)).toContainText('£12,000.00');
  // The label is "Share quote" again and not "Reshare", as the new version has not been sent to
  // anyone.
  await expect(button(page, 'Share quote')).toBeEnabled();
  const quote = await member.read(quotePath(member, 'A'));
  expect(quote).toMatchObject({ status: 'DRAFT', totalAmount: 12_000 });
  // The field has to be gone altogether, since a key left with null would still count as a
  // property. The VAT number of this edit likewise stays off the company's record.
  expect(quote).not.toHaveProperty('lastSharedDate');
  const company = await member.read(`companies/${member.companyId}`);
  expect(company).not.toHaveProperty('details.vatRegistrationNumber');
});

test('a failed share or delete says so and changes nothing', async ({ page }) => {
  const member = await openDocument(page);
  // The upload is what fails here, so the quote must not be marked as shared for a file that never
  // arrived.
  await failNext({ service: 'storage', path: `${member.companyId}/quotes`, status: 403 });
  await button(page, 'Share quote').click();
  await expect(shownExactly(page, 'Sorry, something went wrong')).toBeVisible();
  await stored(member).toMatchObject({ status: 'DRAFT' });

  const confirmDelete = async () => {
    await page.getByTestId('saved-quote-menu-content-delete-button').click();
    await page.getByTestId('delete-confirmation-delete').click();
    await expect(page.getByTestId('delete-confirmation-delete')).toBeHidden();
  };
  await refuseNextWrite(member);
  // The client would keep a plain delete, and send it whenever the line is back.
  const refused = page.waitForRequest(commitsQuote);
  await confirmDelete();
  await refused;
  await expect(shownExactly(page, 'Unable to delete quote. Try again')).toBeVisible();

  // A link opens a job before the next one is answered.
  await addLead(member, 'L');
  await page.route(/documents:commit/, async route => {
    // The delete is answered only once the job from the link is on screen. Its message therefore
    // has to appear there, and going back must find the list and not the deleted quote.
    if (commitsQuote(route.request())) await page.getByTestId('job-details-card').waitFor();
    await route.continue();
  });
  await page.getByTestId('saved-quote-menu-content-delete-button').click();
  await page.getByTestId('delete-confirmation-delete').click();
  await followLink(member, 'bwktraderapp://jobs/L');
  await expect(shownExactly(page, 'Quote deleted')).toBeVisible();
  await goBack(page);
  await expect(shownExactly(page, 'No quotes - yet!')).toBeVisible();
  // A record that does not exist reads as undefined, which tells a real delete from a quote that
  // is merely hidden.
  await stored(member).toBeUndefined();
});

// The form can be saved and confirmed before the missing address is noticed, so the stored quote
// is checked too: a refused conversion must not leave it half converted.
test('a company without an address cannot convert', async ({ page }) => {
  const member = await Member.create({ company: { displayAddress: '' } });
  await openDocument(page, {}, member);
  await button(page, 'Convert to invoice').click();
  await button(page, 'Save').click();
  await button(page, 'Yes, convert').click();
  await expect(shownExactly(page, "Could not find company's address")).toBeVisible();
  await stored(member).toMatchObject({ converted: false });
});

test('an invoice past its date turns overdue and asks whether it is paid', async ({ page }) => {
  const member = await openDocument(page, { converted: true });
  let refusals = 0;
  await page.route(/documents:commit/, route => {
    // Only commits that touch a quote are counted and refused. Others go on as usual, or they
    // would raise the count that the test relies on.
    if (!commitsQuote(route.request())) return route.continue();
    refusals += 1;
    const json = { error: { code: 403, status: 'PERMISSION_DENIED', message: 'Refused' } };
    return route.fulfill({ status: 403, json });
  });
  // With its due date two days back, the open invoice tries to mark itself overdue without a tap.
  // That single attempt is refused.
  await member.write(quotePath(member, 'A'), {
    status: 'SHARED',
    lastSharedDate: minutesAgo(5),
    invoiceDueDate: new Date(Date.now() - 2 * DAY),
  });
  await expect.poll(() => refusals).toBe(1);
  // Refused, it is not tried again before the next opening.
  await member.write(quotePath(member, 'A'), { referenceNumber: 'R-2' });
  await expect(shownExactly(page, 'Invoice: R-2')).toBeVisible();
  await shownExactly(page, 'Done').click();
  await expect(rows(page)).toHaveText([/Shared/]);
  expect(refusals).toBe(1);
  await page.unroute(/documents:commit/);

  // Opening the invoice again allows a second attempt, which succeeds because the route has been
  // removed. Only then is the question about payment followed through.
  await rows(page).click();
  await expect(shownExactly(page, 'Mark as paid?')).toBeVisible();
  await stored(member).toMatchObject({ status: 'OVERDUE' });
  // The first "Yes" is refused, so the page must report it and free the button for another try.
  await refuseNextWrite(member);
  await button(page, 'Yes').click();
  await expect(shownExactly(page, 'Sorry, something went wrong')).toBeVisible();
  await expect(button(page, 'Mark as paid')).toHaveAttribute('aria-busy', 'false');
  await button(page, 'Mark as paid').click();
  await stored(member).toMatchObject({ status: 'PAID', invoicePaidDate: aDate });
});

test('links lead to no form for an invoice, or for what is not there', async ({ page }) => {
  test.slow();
  const member = await Member.create();
  await addQuote(member, 'A', { converted: true, status: 'PAID' });
  await signInForQuotes(page, member);

  // Whichever form the link names, a converted quote opens as its invoice. One step back must
  // reach the jobs, so no redirecting screen may be left in the history.
  for (const path of ['quote/A', 'saved/A', 'invoice/A']) {
    await followLink(member, `bwktraderapp://quotes/${path}`);
    await expect(page.getByTestId('saved-invoice')).toBeVisible();
    await page.goBack();
    await expect(page.getByTestId('jobs')).toBeVisible();
  }
  for (const path of ['quote/x', 'lead/x', 'saved/x', 'invoice/x', 'invoice/saved/x']) {
    await followLink(member, `bwktraderapp://quotes/${path}`);
    await expect(shownExactly(page, "Sorry, we can't find that page")).toBeVisible();
    await page.goBack();
    await expect(page.getByTestId('jobs')).toBeVisible();
  }
});

test('the list loads further pages, and a failed one is not shown as empty', async ({ page }) => {
  const member = await Member.create();
  // Quote "0" is the newest and "24" the oldest, and the list runs from new to old. Reaching "Job
  // 24" therefore means that every page was loaded.
  await Promise.all(
    Array.from({ length: 25 }, (_, age) =>
      addQuote(member, `${age}`, { createdDate: minutesAgo(age) }),
    ),
  );
  await openList(page, member);
  const scrollTo = (place: Locator) =>
    expect(async () => {
      await page.getByTestId('quote-list-list').hover();
      await page.mouse.wheel(0, 2000);
      await expect(place).toBeInViewport({ timeout: 300 });
    }).toPass();
  const path = `companies/${member.companyId}/quotes`;
  await expect(shownExactly(page, 'Job 0')).toBeVisible();
  // Set only after the first rows show, so that the refusal falls on a later page. The rows
  // already loaded stay, with a retry at their end.
  await failNext({ service: 'firestore', path, status: 403 });
  await scrollTo(button(page, 'Retry'));
  await button(page, 'Retry').click();
  await scrollTo(shownExactly(page, 'Job 24'));

  await failNext({ service: 'firestore', path, status: 403, times: 5 });
  await page.getByRole('tab', { name: 'Invoices' }).click();
  await expect(shownExactly(page, 'Sorry, something went wrong')).toBeInViewport();
});

test.describe('in the web edition', () => {
  test.use({ edition: 'web', viewport: { width: 1280, height: 800 } });

  test('a reload keeps the lead, and Back does not return to the editor', async ({ page }) => {
    test.slow();
    const member = await Member.create();
    await addLead(member, 'L', accepted());
    await signInForQuotes(page, member);
    await jobCard(page, 'L').click();
    await shownExactly(page, 'Create quote').click();
    await expect(field(page, 'Quote title')).toHaveValue('Job L');
    await page.reload();
    await expect(field(page, 'Quote title')).toHaveValue('Job L');

    await fillCustomer(page, ADDRESS);
    // Opened by keyboard and closed with Escape, the sheet must give the focus back to the button
    // that opened it, or a keyboard user would lose their place.
    await button(page, 'Add item').press('Enter');
    await expect(field(page, 'Price per unit')).toBeVisible();
    await page.keyboard.press('Escape');
    await expect(page.getByTestId('line-item-list-add-item-button')).toBeFocused();
    await addTiles(page);
    await field(page, 'VAT registration').fill('123456789');
    // On a slow line the grey page stands in until the viewer can draw.
    await page.route(/pdf\.worker/, async route => {
      await page.getByTestId('pdf-viewer').getByTestId('document-skeleton').waitFor();
      await route.continue();
    });
    await saveButton(page).click();
    await expect(pdf(page)).toContainText('£24.00');
    await expect(page.getByTestId('document-skeleton')).toHaveCount(0);

    // On a slow line a browser blocks a tab that waits for any answer.
    await page.route(/:9199\//, () => {});
    // The listener is on the context and not the page, because the request for the file comes from
    // the tab that the click opens.
    const opened = page
      .context()
      .waitForEvent('request', request => /alt=media/.test(request.url()));
    await button(page, 'Download as PDF').click();
    await opened;
    await expect(shownExactly(page, 'Shared')).toBeVisible();

    await goBack(page);
    await expect(page).toHaveURL(/\/all-quotes$/);
  });
});

test('what closes still takes the second tap of a double tap', async ({ page }) => {
  const member = await Member.create();
  await addQuote(member, 'A');
  await signInForQuotes(page, member);
  await followLink(member, 'bwktraderapp://quotes/quote/A');

  /** Whether a place that is pressed leads to one of these 300 ms later, by the page's clock. */
  async function pressUncovers(target: Locator, others: string) {
    await openedFully(page);
    // This is not awaited here, since it resolves only 300 ms after the click that follows.
    // Awaiting it first would wait for ever.
    const isUncovered = target.evaluate(
      (element, selector) =>
        new Promise(resolve => {
          // Looks up what lies at the pressed spot after the delay. A result of false means that a
          // second tap there would not reach the named surface.
          const look = ({ clientX, clientY }: MouseEvent) =>
            resolve(!!document.elementFromPoint(clientX, clientY)?.closest(selector));
          element.addEventListener('click', press => setTimeout(look, 300, press), { once: true });
        }),
      others,
    );
    await target.click();
    return isUncovered;
  }

  await button(page, 'Add item').click();
  await field(page, 'Name').fill('Labour');
  await field(page, 'Price per unit').fill('40');
  await page.getByText('0%', { exact: true }).filter({ visible: true }).click();
  const vatRate = page.getByRole('radio', { name: '20%' });
  // The menu, the item sheet and the date dialog are each tried in turn, against whatever lies
  // directly beneath them.
  expect(await pressUncovers(vatRate, '[data-testid=line-item-bottom-sheet]')).toBe(false);
  const save = page.getByTestId('line-item-bottom-sheet-save-button');
  const editor = '[data-testid=quote-details]';
  expect(await pressUncovers(save, editor)).toBe(false);
  await page.getByTestId('quote-details-date-picker').click();
  expect(await pressUncovers(page.getByText('OK', { exact: true }), editor)).toBe(false);
});

test('a line is stored as it was shown, and a picked day keeps its time', async ({ page }) => {
  const member = await Member.create();
  await addQuote(member, 'A', { createdDate: new Date('2026-03-05T14:30:00Z') });
  await signInForQuotes(page, member);
  await followLink(member, 'bwktraderapp://quotes/quote/A');

  await button(page, 'Add item').click();
  await field(page, 'Name').fill('Labour');
  const price = field(page, 'Price per unit');
  // The two prices are read differently: "1,250" is 1250, with the comma between thousands, while
  // "£0,500" is stored as 0.5, with the comma as a decimal point.
  await typeInto(price, '1,250');
  await field(page, 'No. of units').fill('1.5');
  await expect(price).toHaveValue('1250.00');
  await typeInto(price, '£0,500');

  const vatRate = page.getByRole('button', { name: /^VAT/ });
  // The exact name matters, as "0%" is also part of "20%".
  const noVat = page.getByRole('radio', { name: '0%', exact: true });
  await vatRate.press('Enter');
  // The menu takes the focus a moment after it shows.
  await expect(page.locator(':focus').filter({ has: noVat })).toBeVisible();
  await page.keyboard.press('Tab');
  await expect(noVat).toBeFocused();
  await page.keyboard.press('Space');
  await expect(vatRate).toBeFocused();
  await page.getByTestId('line-item-bottom-sheet-save-button').click();

  const dialog = page.getByRole('dialog', { name: 'Choose a date' });
  await page.getByTestId('quote-details-date-picker').click();
  await expect(dialog).toBeVisible();
  // A link that opens another screen must take the date dialog away with it, as it would otherwise
  // lie over the membership page.
  await followLink(member, 'bwktraderapp://membership');
  await expect(page.getByTestId('my-membership')).toBeVisible();
  await expect(dialog).toHaveCount(0);
  await page.goBack();
  await page.getByTestId('quote-details-date-picker').click();
  const pick = async (day: string) => {
    // The value is set without an input event, so the dialog has to read the field when OK is
    // pressed.
    await dialog.getByLabel('Date').evaluate((input: HTMLInputElement, value) => {
      input.value = value;
    }, day);
    await button(dialog, 'OK').click();
  };
  // A year of five digits and the year 26 are both well-formed dates, but each must be turned
  // down, which leaves the dialog open for the third try.
  await pick('20260-03-10');
  await pick('0026-03-10');
  await expect(dialog).toBeVisible();
  await pick('2026-03-10');
  await saveButton(page).click();

  // Only the day moves from the 5th to the 10th, and 14:30 stays. The new line adds 0.5 × 1.5 =
  // 0.75 without VAT to the 24 that was there, hence 24.75. The empty object stands for the
  // existing line, whatever its fields.
  await expect
    .poll(() => member.read(quotePath(member, 'A')))
    .toMatchObject({
      createdDate: new Date('2026-03-10T14:30:00Z'),
      totalAmount: 24.75,
      lineItems: [{}, { pricePerUnit: 0.5, numberOfUnits: 1.5 }],
    });
});
