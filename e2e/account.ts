import type { Page } from '@playwright/test';
import { expect, type Member, signIn } from './member';
import { button, tab } from './screen';

/** The screens beneath the open one are still there, hidden. */
export const shown = (page: Page, text: string) => page.getByText(text).filter({ visible: true });

export const openEntry = (page: Page, name: string) => page.getByRole('menuitem', { name }).click();

/** Signs in and follows one link of the More menu. */
export async function openFromMore(page: Page, member: Member, entry: string) {
  await signIn(page, member);
  await tab(page, 'More').click();
  await openEntry(page, entry);
}

/** From any of the bottom tabs. */
export async function logOut(page: Page) {
  await tab(page, 'More').click();
  await openEntry(page, 'Log out');
  await button(page.getByRole('dialog'), 'Log out').click();
}

/** The parameters of each analytics event of that name. */
export const logged = (member: Member, name: string) =>
  expect.poll(async () =>
    (await member.received())
      .filter(({ service, record }) => service === 'firebase' && record?.name === name)
      .map(({ record }) => record?.params),
  );
