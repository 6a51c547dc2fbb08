import type { Page } from '@playwright/test';
import { expect, type Member, signIn } from './member';

/** The screens beneath the open one are still there, hidden. */
export const shown = (page: Page, text: string) => page.getByText(text).filter({ visible: true });

export const openEntry = (page: Page, name: string) => page.getByRole('menuitem', { name }).click();

/** Signs in and follows one link of the More menu. */
export async function openFromMore(page: Page, member: Member, entry: string) {
  await signIn(page, member);
  await page.getByLabel('More tab').click();
  await openEntry(page, entry);
}

/** The parameters of each analytics event of that name. */
export const logged = (member: Member, name: string) =>
  expect.poll(async () =>
    (await member.received())
      .filter(({ service, record }) => service === 'firebase' && record?.name === name)
      .map(({ record }) => record?.params),
  );
