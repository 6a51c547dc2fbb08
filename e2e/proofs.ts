/*
 * Takes a proof document through its life for other tests: builds a file, uploads it through the
 * page, picks its expiry date, has it approved or rejected, and asks the storage emulator whether
 * it is there.
 */
import fs from 'node:fs';
import type { Page } from '@playwright/test';
import { addDays, format } from 'date-fns';
import { STORAGE_BUCKET } from '../local/addresses';
import { controlDesk, expect, type Member, test } from './member';
import { button } from './screen';

/**
 * The four characters repeat to fill the size, 10,000 times by default, so the file opens with the
 * PDF signature but holds no real pages.
 */
export const pdf = (name: string, bytes = 40_000) => ({
  name,
  buffer: Buffer.alloc(bytes, '%PDF'),
});

/** Through the menu, which the web edition's insurance page does without. */
export async function addDocument(page: Page, file: ReturnType<typeof pdf>, hasMenu = true) {
  // From the disk: a busy page takes long to decode a large buffer.
  const path = test.info().outputPath(file.name);
  fs.writeFileSync(path, file.buffer);
  const chooser = page.waitForEvent('filechooser');
  await page.getByRole('button', { name: /^Add (another )?document$/ }).click();
  if (hasMenu) await button(page, 'Choose file').click();
  await (await chooser).setFiles(path);
}

/** Answers the day, as "2025-03-05". */
export async function chooseExpiry(page: Page, daysFromNow: number) {
  const date = addDays(new Date(), daysFromNow);
  const day = format(date, 'yyyy-MM-dd');
  await page.getByRole('button', { name: /^Expiry Date/ }).click();
  const dialog = page.getByRole('dialog', { name: 'Choose a date' });
  await dialog.getByLabel('Date', { exact: true }).fill(day);
  // The dialog spells the day out once it has taken it, so OK is not pressed on an earlier choice.
  await expect(dialog.getByRole('status')).toHaveText(format(date, 'EEEE, d MMMM yyyy'));
  await dialog.getByRole('button', { name: 'OK' }).click();
  return day;
}

export const review = (
  { companyId }: Member,
  verdict: 'approve' | 'reject',
  subject: { pli: true } | { accreditationId: number },
) => controlDesk('POST', '/review', { companyId, verdict, ...subject });

/**
 * The reference's slashes are escaped because the whole name is one segment of the address. Any
 * refusal answers false, not only a missing file.
 */
export async function isFileStored(reference: string) {
  const address = `http://localhost:9199/v0/b/${STORAGE_BUCKET}/o/${encodeURIComponent(reference)}`;
  const response = await fetch(address, { headers: { Authorization: 'Bearer owner' } });
  return response.ok;
}
