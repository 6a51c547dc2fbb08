/*
 * Drives the accreditation screens in a browser and compares both what the page shows and what the
 * company's stored record holds afterwards. `hold` and `member.write` play the back office by
 * writing records past the app, while the page makes its own changes, and `member.read` fetches
 * the outcome. Refusals and failures are queued just before the step that should meet them,
 * because they apply to a request still to come. Each test creates its own member, and the
 * record's path contains the company, so ids such as 1 and 6 can be fixed.
 */
import type { Page } from '@playwright/test';
import { addDays } from 'date-fns';
import { denyNextWrite, expect, failNext, Member, setRemoteConfig, signIn, test } from './member';
import { open, shown } from './profiles';
import { addDocument, chooseExpiry, pdf, review } from './proofs';
import { button, buttons, goBack } from './screen';

const FLAGS = ['enable_accreditations_v1'];
const GAS = 'Gas engineer registration';
/**
 * Accepts whatever date the app stamps: the comparisons demand that one is there, not which.
 */
const aDate = expect.any(Date);
/**
 * Noon in UTC is still 1 May from UTC-12 up to just below UTC+12, which the "Active from 1 May
 * 2024" check below needs.
 */
const longAgo = new Date('2024-05-01T12:00:00Z');

const path = (member: Member, id: number) =>
  `companies/${member.companyId}/companyAccreditations/${id}`;
const refuseNext = (member: Member, id: number) => denyNextWrite(path(member, id));
const failNextUpload = ({ companyId }: Member) =>
  failNext({ service: 'storage', path: `${companyId}/accreditations`, status: 403 });
const badge = (page: Page) => page.getByTestId('doc-status');
const byApp = (type: string) => ({ type, platform: 'TRADE_APP', updatedDate: aDate });

/** With values that only the back office knows. */
const audit = { type: 'AUDITED', platform: 'LEDGER', caseNumber: 77, updatedDate: longAgo };

/**
 * Writes an approved record with one history entry. `fields` is spread last, so it can replace a
 * default as well as add to the record; there is no proof or expiry date unless it gives them.
 */
const hold = (member: Member, accreditationId: number, fields: object = {}) =>
  member.write(path(member, accreditationId), {
    accreditationId,
    isDeleted: false,
    status: 'APPROVED',
    approvedDate: longAgo,
    modifiedDate: longAgo,
    history: [audit],
    ...fields,
  });

/**
 * With a search term it waits until one option is left, so that the click can't land on a list
 * that is still being filtered. The last wait makes sure that the list is gone before the caller
 * goes on.
 */
async function choose(page: Page, name: string, search?: string) {
  await page.getByTestId('accreditations-dropdown-trigger').click();
  const options = page.getByTestId('accreditation-dropdown-item');
  // A term from an earlier choice must not linger, or it would hide options from this one.
  await expect(page.getByPlaceholder('Search...')).toHaveValue('');
  if (search) {
    await page.getByPlaceholder('Search...').pressSequentially(search);
    await expect(options).toHaveCount(1);
  }
  await options.filter({ hasText: name }).click();
  await expect(options).toHaveCount(0);
}

test('an accreditation is found, proved with its own files, and reviewed', async ({ page }) => {
  const member = await Member.create();
  await open(page, member, 'accreditations', FLAGS);
  await button(page, 'Add new accreditation').click();

  // This choice is given up for another one below. Its file must not follow: the stored proof
  // holds `gas.pdf` alone.
  await choose(page, 'Working at height');
  await addDocument(page, pdf('ladders.pdf'));
  // A test file has 40,000 bytes, as the record below shows, and 40,000 / 1024 = 39.06.
  await expect(shown(page, /^39KB - Uploaded at/)).toBeVisible();

  // The term is misspelt and must still leave exactly one option.
  await choose(page, GAS, 'gas enginer');
  // Must be queued before the file is added, since the upload starts at once and doesn't wait for
  // "Save".
  await failNextUpload(member);
  await addDocument(page, pdf('gas.pdf'));
  await expect(shown(page, 'Document upload failed. Please try again.')).toBeVisible();
  await chooseExpiry(page, 200);
  // The accreditation and the expiry date are both chosen by now, so it is the failed upload that
  // keeps the button disabled.
  await expect(button(page, 'Save')).toBeDisabled();
  await button(page, 'Retry').click();

  await refuseNext(member, 1);
  await button(page, 'Save').click();
  await expect(shown(page, 'Sorry, something went wrong')).toBeVisible();
  await expect(shown(page, 'Add an accreditation')).toBeVisible();

  // Nothing is filled in again: the form must have kept its input through the refused write.
  await button(page, 'Save').click();
  await expect(shown(page, 'Accreditation submitted')).toBeVisible();
  await expect(badge(page)).toContainText('Pending review');
  // `toEqual` allows no further fields, and the single history entry shows that the refused
  // attempt left no trace.
  expect(await member.read(path(member, 1))).toEqual({
    accreditationId: 1,
    isDeleted: false,
    status: 'PENDING',
    expiryDate: aDate,
    modifiedDate: aDate,
    history: [byApp('SUBMITTED')],
    proof: [
      {
        fileName: 'gas.pdf',
        fileSize: 40_000,
        mimeType: 'application/pdf',
        reference: expect.stringContaining(`${member.companyId}/accreditations/1/`),
        uploadedDate: aDate,
      },
    ],
  });

  // The page isn't reloaded for either review, so it has to follow the record as it changes.
  await review(member, 'reject', { accreditationId: 1 });
  await expect(shown(page, 'Updated proof required')).toBeVisible();
  await expect(button(page, 'Save')).toBeDisabled();
  await review(member, 'approve', { accreditationId: 1 });
  await expect(shown(page, /^Expiry date: /)).toBeVisible();
  await goBack(page);
  await expect(page.getByTestId('accreditations-list-item-1')).toContainText('Active from');

  // One that the company holds opens in place of the form.
  await button(page, 'Add new accreditation').click();
  await choose(page, GAS);
  await expect(badge(page)).toContainText('Active');
  await goBack(page);
  await expect(button(page, 'Add new accreditation')).toBeVisible();
});

test('a renewal keeps what the back office wrote meanwhile', async ({ page }) => {
  const member = await Member.create();
  const proof = { fileName: 'old.pdf', fileSize: 9, mimeType: 'application/pdf', reference: 'old' };
  // Both proofs have the same name, size and date. Only `reference` tells them apart, so removing
  // the first must not take the second, whose `checkedBy` has to survive too.
  await hold(member, 1, {
    expiryDate: addDays(new Date(), -2),
    proof: [
      { ...proof, uploadedDate: longAgo },
      { ...proof, reference: 'kept', uploadedDate: longAgo, checkedBy: 'audit' },
    ],
  });
  await open(page, member, 'accreditations/1', FLAGS);
  // The stored status is still APPROVED; the badge follows from an expiry date two days back.
  await expect(badge(page)).toContainText('Expired');
  await expect(button(page, 'Save')).toBeDisabled();

  await chooseExpiry(page, 300);
  await expect(button(page, 'Save')).toBeEnabled();
  await buttons(page, 'Remove').first().click();
  // Both uploads fail and only the first is retried, so `left-out.pdf` must be missing from the
  // saved proof.
  for (const name of ['new.pdf', 'left-out.pdf']) {
    await failNextUpload(member);
    await addDocument(page, pdf(name));
  }
  await expect(buttons(page, 'Retry')).toHaveCount(2);
  await buttons(page, 'Retry').first().click();

  // The back office adds an entry while the form is open. A save that wrote back the history the
  // form had loaded would drop number 78.
  const history = [audit, { ...audit, caseNumber: 78 }];
  const meanwhile = { history, registrationNumber: '604218', approvalType: 'PANEL' };
  await member.write(path(member, 1), {
    ...meanwhile,
    status: 'PENDING',
    withFurtherAction: true,
  });
  // Shows that the page has received the write. Without this wait, "Save" could run before the
  // change it has to respect.
  await expect(badge(page)).toContainText('Pending review');
  await refuseNext(member, 1);
  await button(page, 'Save').click();
  await expect(shown(page, 'Sorry, something went wrong')).toBeVisible();
  await button(page, 'Save').click();

  await expect(button(page, 'Save')).toHaveCount(0);
  // `approvedDate` was seeded but isn't expected here, so the submission must clear it, just as it
  // turns `withFurtherAction` back to false.
  expect(await member.read(path(member, 1))).toEqual({
    ...meanwhile,
    accreditationId: 1,
    isDeleted: false,
    status: 'PENDING',
    withFurtherAction: false,
    expiryDate: aDate,
    modifiedDate: aDate,
    proof: [
      expect.objectContaining({ reference: 'kept', checkedBy: 'audit' }),
      expect.objectContaining({ fileName: 'new.pdf' }),
    ],
    history: [...history, byApp('SUBMITTED')],
  });
});

test('adding does not take the proof from a record that is unreadable', async ({ page }) => {
  const member = await Member.create();
  // The size is text instead of a number, which makes the record unreadable to the app. Its
  // reference is the only one to that file, so a new record written over it would lose the proof.
  await hold(member, 6, { proof: [{ reference: 'only-copy', fileSize: 'damaged' }] });
  const before = await member.read(path(member, 6));
  await open(page, member, 'accreditations/create', FLAGS);

  await choose(page, 'First aid at work');
  await button(page, 'Save').click();
  await expect(shown(page, 'Sorry, something went wrong')).toBeVisible();
  // Even `modifiedDate` must be as before, so nothing at all may have been written.
  expect(await member.read(path(member, 6))).toEqual(before);
});

test('without the flag the older page shows, and its token stays out of the records', async ({
  page,
}) => {
  const member = await Member.create();
  await open(page, member, 'accreditations');
  const frame = page.locator('iframe');
  await expect(frame).toHaveAttribute('src', /\/vetting-information\?viewapp=true&tok=./);
  // Waits until something has been recorded; an empty list would pass the check for the token
  // without proving anything.
  await expect.poll(() => member.events()).toContain('Accreditations');
  const records = (await member.received()).map(({ record }) => record);
  expect(JSON.stringify(records)).not.toContain('tok=');
});

test.describe('beside the drawer', () => {
  test.use({ edition: 'web', viewport: { width: 1280, height: 800 } });

  test('a deleted accreditation comes back with its history', async ({ page }) => {
    // The app starts three times.
    test.slow();
    const member = await Member.create();
    await hold(member, 6, { registrationNumber: 'FA-1' });
    await setRemoteConfig(page, { enable_accreditations_v1: 'true' });
    await signIn(page, member);
    // `goto` loads the app anew, so the sign-in has to be finished first.
    await expect(shown(page, 'No jobs to show')).toBeVisible();
    await page.goto('/accreditations');
    const row = page.getByTestId('accreditations-list-item-6');
    await expect(row).toContainText('Active from 1 May 2024');
    await row.click();

    // Waits for the question to close, so that the second call can't press the button of the
    // first.
    async function remove() {
      await page.getByRole('link', { name: 'Delete accreditation' }).click();
      await button(page, 'Yes, delete').click();
      await expect(button(page, 'Yes, delete')).toHaveCount(0);
    }
    await expect(badge(page)).toContainText('Active');
    await refuseNext(member, 6);
    await remove();
    await expect(shown(page, 'Sorry, something went wrong')).toBeVisible();
    await remove();
    await expect(button(page, 'Add new accreditation')).toBeVisible();
    await expect(row).toHaveCount(0);

    await button(page, 'Add new accreditation').click();
    await choose(page, 'First aid at work');
    await button(page, 'Save').click();
    await expect(badge(page)).toContainText('Active');
    // The two attempts leave one DELETED entry, as the first was refused. This accreditation is
    // approved on saving without any proof, and the old registration number stays.
    expect(await member.read(path(member, 6))).toMatchObject({
      isDeleted: false,
      status: 'APPROVED',
      approvalType: 'NOT_REQUIRED',
      registrationNumber: 'FA-1',
      history: [audit, byApp('DELETED'), byApp('APPROVED')],
    });
    await goBack(page);
    await expect(button(page, 'Add new accreditation')).toBeVisible();

    await page.goto('/accreditations/2');
    await expect(shown(page, "Sorry, we can't find that page")).toBeVisible();
  });
});
