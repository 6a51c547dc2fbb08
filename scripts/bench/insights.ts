// The Insights tab uses the hooks of other features, and must not bring their screens along.
import type { Browser } from '@playwright/test';
import { Member, signIn } from '../../e2e/member';
import { APP_PORT } from '../ports';
import { countScripts, PHONE } from './measure';

/** Test ids that stand only in screens of the profile, quotes, photos and insurance. */
const OTHER_SCREENS =
  /["'](profile-descr|search-categories-timeout|availability-bottom-sheet-content|quotes-and-invoices-tabs|album-overview|self-certify)["']/;

export async function openInsights(browser: Browser) {
  const context = await browser.newContext({ ...PHONE, baseURL: `http://localhost:${APP_PORT}` });
  const page = await context.newPage();
  const scriptsWithScreens = countScripts(page, OTHER_SCREENS);
  await signIn(page, await Member.create());
  await page.getByLabel('Insights tab').click();
  await page.getByText('Phone Calls').waitFor();
  const todo = page.getByText('Complete your profile description');
  await todo.waitFor();
  const loaded = await scriptsWithScreens();

  await todo.click();
  await page.getByTestId('profile-descr').waitFor();
  if ((await scriptsWithScreens()) === loaded) throw new Error('The counter saw nothing.');
  await context.close();
  return loaded;
}
