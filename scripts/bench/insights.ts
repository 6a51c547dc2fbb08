// The Insights tab uses the hooks of other features, and must not bring their screens along.
import type { Browser, Page } from '@playwright/test';
import { Member, signIn } from '../../e2e/member';
import { APP_PORT } from '../ports';
import { PHONE } from './measure';

/** Test ids that stand only in screens of the profile, quotes, photos and insurance. */
const OTHER_SCREENS =
  /["'](profile-descr|search-categories-timeout|availability-bottom-sheet-content|quotes-and-invoices-tabs|album-overview|self-certify)["']/;

/**
 * Counts the modules that run, not the scripts that arrive: what two screens share comes with the
 * browser's one shared script whatever is opened, and a phone has a single bundle anyway.
 */
async function countModules(page: Page, pattern: RegExp) {
  await page.addInitScript(`{
    let define;
    window.modulesRun = 0;
    const counting = (factory, ...rest) => define((...args) => {
      if (${pattern}.test(factory)) window.modulesRun += 1;
      factory(...args);
    }, ...rest);
    Object.defineProperty(window, '__d', { get: () => counting, set: value => { define = value; } });
  }`);
  return () => page.evaluate<number>('window.modulesRun');
}

export async function openInsights(browser: Browser) {
  const context = await browser.newContext({ ...PHONE, baseURL: `http://localhost:${APP_PORT}` });
  const page = await context.newPage();
  const screenModules = await countModules(page, OTHER_SCREENS);
  await signIn(page, await Member.create());
  await page.getByLabel('Insights tab').click();
  await page.getByText('Phone Calls').waitFor();
  const todo = page.getByText('Complete your profile description');
  await todo.waitFor();
  const loaded = await screenModules();

  await todo.click();
  await page.getByTestId('profile-descr').waitFor();
  if ((await screenModules()) === loaded) throw new Error('The counter saw nothing.');
  await context.close();
  return loaded;
}
