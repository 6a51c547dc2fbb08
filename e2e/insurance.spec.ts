/*
 * Takes a member's liability insurance through upload, review, renewal and the replacement of
 * files, with saves that fail or arrive late. The form, the stored company record and the file
 * storage are compared at each stage, because a file may be deleted only when no record can name
 * it any more. Failure comes in two kinds: refuseSave makes the server turn a save down, while
 * delayNextSave merely tells the app so and keeps the request for later. In the second case the
 * app's idea of the record is wrong until the request arrives, and the form has to cope with that.
 */
import type { Page, Request } from '@playwright/test';
import { addDays } from 'date-fns';
import { denyNextWrite, expect, failNext, Member, signIn, test } from './member';
import { open, shown } from './profiles';
import { addDocument, chooseExpiry, isFileStored, pdf, review } from './proofs';
import { button, goBack } from './screen';

/**
 * Names just the fields that the tests read. Others, such as `status`, come through the index
 * signature as unknown.
 */
interface StoredPli {
  documents: { reference: string; fileName: string }[];
  policyExpiryDate: Date;
  [field: string]: unknown;
}

const company = (member: Member) => `companies/${member.companyId}`;
/**
 * Throws if the company or its details are missing, so it is meant for members whose insurance has
 * been stored.
 */
const readPli = async (member: Member) =>
  ((await member.read(company(member)))!.details as unknown as { pli: StoredPli }).pli;
const withPli = (pli: object) => Member.create({ companyV2: { details: { pli } } });
const refuseSave = (member: Member) => denyNextWrite(company(member));
const insurer = (page: Page) => page.getByPlaceholder('Insurer');
const pill = (page: Page) => page.getByTestId('doc-status');
/**
 * The Swedish locale writes "2030-07-01 00:00:00", which can be compared as text. The fixed zone
 * matters in summer, when midnight in London is 23:00 UTC of the day before.
 */
const inLondon = (date: Date) => date.toLocaleString('sv', { timeZone: 'Europe/London' });

/** Tells the app that its next save has failed. Answers the call that lets it arrive after all. */
async function delayNextSave(page: Page) {
  let held: Request;
  await page.route(
    request => request.pathname.endsWith('documents:commit'),
    route => {
      // Takes the first commit that carries an insurer. Other writes, and later saves, pass
      // through to the server.
      if (held || !route.request().postData()?.includes('insuredBy')) return route.fallback();
      held = route.request();
      const error = { status: 'PERMISSION_DENIED', message: 'Refused' };
      return route.fulfill({ status: 403, json: { error } });
    },
  );
  // Sends the same request again, body included. Requests made this way don't pass through
  // page.route, so it isn't caught a second time. Call it only after a save has been held.
  return () => page.request.fetch(held);
}

test('a policy is uploaded, refused once, submitted, rejected', async ({ page }) => {
  const member = await Member.create();
  await open(page, member, 'insurance');
  await expect(shown(page, 'Add your PLI')).toBeVisible();

  // One byte over 10 MiB: 10,485,761.
  await addDocument(page, pdf('huge.pdf', 10 * 1024 * 1024 + 1));
  await expect(shown(page, 'File size too large')).toBeVisible();
  await failNext({ service: 'storage', path: `${member.companyId}/pliDocuments`, status: 403 });
  await addDocument(page, pdf('policy.pdf'));
  // The spaces are there on purpose: the form keeps them after a failed save, the record gets the
  // name without them.
  await insurer(page).fill(' Severn Mutual ');
  const day = await chooseExpiry(page, 200);
  await expect(page.getByText('Upload failed', { exact: true })).toBeVisible();
  // Insurer and date are filled in, so it is the failed upload that blocks saving.
  await expect(button(page, 'Save')).toBeDisabled();
  await button(page, 'Retry').click();
  await expect(button(page, 'Remove')).toBeVisible();

  await refuseSave(member);
  await button(page, 'Save').click();
  await expect(shown(page, 'Unable to save changes')).toBeVisible();
  await expect(insurer(page)).toHaveValue(' Severn Mutual ');
  // Leaving with unsaved entries raises a question. After "No" the same entries are saved below
  // without being typed again.
  await goBack(page);
  await button(page, 'No, continue editing').click();

  await button(page, 'Save').click();
  await expect(shown(page, 'PLI submitted successfully')).toBeVisible();
  await expect(pill(page)).toContainText('Pending review');
  await expect(shown(page, /^Uploaded at \w+ \d+\w\w, 20/)).toBeVisible();
  await expect(button(page, 'Save')).toHaveCount(0);
  const pli = await readPli(member);
  expect(pli).toMatchObject({
    active: true,
    status: 'AWAITING_UPLOAD_REVIEW',
    insuredBy: 'Severn Mutual',
    dateModified: expect.any(Date),
    documents: [{ fileName: 'policy.pdf', fileSizeBytes: 40_000, uploadedAt: expect.any(Date) }],
  });
  // The chosen day is stored as its midnight in London, wherever the test runs.
  expect(inLondon(pli.policyExpiryDate)).toBe(`${day} 00:00:00`);
  expect(await isFileStored(pli.documents[0]!.reference)).toBe(true);

  await review(member, 'reject', { pli: true });
  await expect(shown(page, 'Your PLI was rejected')).toBeVisible();
  await expect(insurer(page)).toHaveValue('');
  await expect(page.getByText('policy.pdf')).toHaveCount(0);
  // One view is logged per state, in order; the refused save and the failed upload add none.
  await expect
    .poll(async () =>
      (await member.received())
        .filter(
          ({ service, record }) => service === 'firebase' && record?.name === 'pli_upload_viewed',
        )
        .map(({ record }) => record?.params?.pliStatus),
    )
    .toEqual(['no-active-policy', 'pending-review', 'upload-rejected']);

  // What the member has begun outlasts a change of mind in the back office.
  const typed = page.getByRole('textbox', { name: 'Insurer' });
  await typed.fill('Avon Assurance');
  await review(member, 'approve', { pli: true });
  await expect(pill(page)).toContainText('Active');
  await expect(typed).toHaveValue('Avon Assurance');
});

test('an upload that a late submission overtakes is not shown as submitted', async ({ page }) => {
  const member = await Member.create();
  await open(page, member, 'insurance');
  await addDocument(page, pdf('policy.pdf'));
  await insurer(page).fill('Severn Mutual');
  await chooseExpiry(page, 200);
  const letArrive = await delayNextSave(page);
  await button(page, 'Save').click();
  await expect(shown(page, 'Unable to save changes')).toBeVisible();

  await page.route(/pliDocuments/, async route => {
    // Holds back the second file until the first submission has reached the record, so the upload
    // is certain to end after it.
    await expect(pill(page)).toContainText('Pending review');
    await route.fallback();
  });
  await addDocument(page, pdf('extra.pdf'));
  await expect(shown(page, 'extra.pdf')).toBeVisible();
  await letArrive();
  const uploads = async () =>
    (await member.events()).filter(name => name === 'pli_upload_doc_added').length;
  // Wait for the second upload to finish before looking at the list, or "extra.pdf" would be
  // missing merely because it was early.
  await expect.poll(uploads).toBe(2);
  await expect(page.getByTestId('kernwell-native-file-upload')).toHaveText([/policy\.pdf/]);
});

test('an expired policy is confirmed again, and only a stored save is counted', async ({
  page,
}) => {
  const member = await withPli({
    status: 'SELF_CERTIFIED',
    active: true,
    insuredBy: 'Severn Mutual',
    policyExpiryDate: addDays(new Date(), -3),
    dateModified: addDays(new Date(), -300),
  });
  await open(page, member, 'insurance');
  await expect(pill(page)).toContainText('Expired');
  await expect(insurer(page)).toHaveCount(0);

  await button(page, 'Yes').click();
  await expect(button(page, 'Save')).toBeDisabled();
  await insurer(page).fill('Avon Assurance');
  await chooseExpiry(page, 100);
  const letArrive = await delayNextSave(page);
  await button(page, 'Save').click();
  await expect(shown(page, 'Unable to save changes')).toBeVisible();
  const typed = page.getByRole('textbox', { name: 'Insurer' });
  await expect(typed).toHaveValue('Avon Assurance');
  await typed.fill('Avon Assurance plc');
  // The earlier save lands with "Avon Assurance" while a longer name is already typed. The status
  // may change, the typing may not.
  await letArrive();
  await expect(pill(page)).toContainText('Active');
  await expect(typed).toHaveValue('Avon Assurance plc');

  await button(page, 'Save').click();
  await expect(shown(page, 'PLI status saved')).toBeVisible();
  await expect(pill(page)).toContainText('Active');
  await expect(button(page, 'Save')).toBeDisabled();
  expect(await readPli(member)).toMatchObject({
    status: 'SELF_CERTIFIED',
    insuredBy: 'Avon Assurance plc',
  });

  await insurer(page).fill('Another');
  await goBack(page);
  await button(page, 'Yes, ignore changes').click();
  // Waits for the last event, so that the single reading below is complete. One "saved" is
  // expected from two attempts, as the first was reported as failed.
  await expect.poll(() => member.events()).toContain('self_certify_change_modal_discarded');
  expect((await member.events()).filter(name => name?.startsWith('pli_self_certify'))).toEqual([
    'pli_self_certify_viewed',
    'pli_self_certify_saved',
  ]);
});

test.describe('in the web edition', () => {
  // Set inside its own describe block, so the tests above keep their edition.
  test.use({ edition: 'web' });

  test('a file stays for as long as the record names it', async ({ page }) => {
    const member = await Member.create();
    const remove = (name: string) =>
      page
        .getByTestId('kernwell-native-file-upload')
        .filter({ hasText: name })
        .getByRole('button', { name: 'Remove' })
        .click();
    // Counts the deletions that the page itself asks for.
    const deletions: string[] = [];
    page.on('request', request => {
      if (request.method() === 'DELETE') deletions.push(decodeURIComponent(request.url()));
    });

    await signIn(page, member);
    await page.getByLabel('More tab').click();
    await shown(page, 'Insurance (PLI)').click();
    for (const name of ['old.pdf', 'new.pdf', 'wrong.pdf']) {
      await addDocument(page, pdf(name), false);
      await expect(page.getByTestId('pli-add-document')).toContainText(name);
    }
    // No saved record has named this file yet, so it can be deleted at once.
    await remove('wrong.pdf');
    await expect.poll(() => deletions.length).toBe(1);
    await insurer(page).fill('Severn Mutual');
    await chooseExpiry(page, 200);
    await button(page, 'Save').click();
    await expect(pill(page)).toContainText('Pending review');

    // A record from before there were reviews: its documents can be changed.
    const { status: _status, ...pli } = await readPli(member);
    // In the order of upload: "old.pdf", then "new.pdf".
    const [old, kept] = pli.documents;
    await member.write(company(member), { details: { pli } } as never);
    await addDocument(page, pdf('late.pdf'), false);
    const letArrive = await delayNextSave(page);
    await button(page, 'Save').click();
    await expect(shown(page, 'Unable to save changes')).toBeVisible();

    // The held save names both of these files. Until a later save succeeds, it could still arrive
    // and need them.
    await remove('late.pdf');
    await remove('old.pdf');
    await refuseSave(member);
    await button(page, 'Save').click();
    const failures = async () =>
      (await member.events()).filter(name => name === 'pli_upload_saved_failed').length;
    // One failure from the held save, one from the refused one. The single deletion is still that
    // of "wrong.pdf".
    await expect.poll(failures).toBe(2);
    expect(deletions).toHaveLength(1);

    await expect(insurer(page)).toBeEnabled();
    await button(page, 'Save').click();
    await expect.poll(() => isFileStored(old!.reference)).toBe(false);
    // The first attempt names files that are gone by now.
    await letArrive();
    // The record has to stay as the last successful save left it, with "new.pdf" alone, and that
    // file must still be there.
    expect((await readPli(member)).documents).toEqual([kept]);
    expect(await isFileStored(kept!.reference)).toBe(true);

    await review(member, 'approve', { pli: true });
    await expect(shown(page, 'You have confirmed you have active PLI')).toBeVisible();
  });
});
