/*
 * Checks what an open page does when scripts it has yet to load are gone from the server. A test
 * first brings the page to the wanted state, then calls release, and then takes a step that needs
 * more code. From there on release answers requests for unknown scripts with 404 and notes page
 * loads in the list it returns, which tells a reload by the app from one by the member.
 */
import type { Page } from '@playwright/test';
import { accepted, addLead, jobCard } from './leads';
import { expect, logIn, Member, test } from './member';
import {
  ADDRESS,
  addQuote,
  addTiles,
  field,
  fillCustomer,
  saveButton,
  signInForQuotes,
} from './quotes';
import { button, shownExactly } from './screen';

test.use({ edition: 'web', viewport: { width: 1280, height: 800 } });
test.skip(!!process.env.BWK_RUNNING_EDITION, 'A development server has the code of every page.');

/** Takes the scripts of the open page off the server. Loaded anew, the page finds its own again. */
async function release(page: Page, { isBroken = false } = {}) {
  let isOutdated = true;
  const loads: string[] = [];
  // The src property is the absolute address, the same form as request.url(), so the two can be
  // compared below.
  const inPage = await page
    .locator('script[src]')
    .evaluateAll(all => all.map(one => (one as HTMLScriptElement).src));
  await page.route('**/*', (route, request) => {
    // Frames inside the page navigate too; they neither count as a load nor end the outdated
    // state.
    if (request.isNavigationRequest() && request.frame() === page.mainFrame()) {
      loads.push(request.url());
      // A new load normally ends the loss. With isBroken it goes on: the scripts noted above are
      // still served, so the page starts, but code fetched later stays lost.
      isOutdated = isBroken;
    }
    const isLost =
      isOutdated && request.url().includes('/_expo/') && !inPage.includes(request.url());
    // fallback passes the request on to routes registered earlier, where continue would skip them.
    return isLost ? route.fulfill({ status: 404 }) : route.fallback();
  });
  // The array is handed out empty and fills up later, so tests look at it after the step in
  // question.
  return loads;
}

test('who logs in on a page from before a release needs no second password', async ({ page }) => {
  const member = await Member.create();
  await page.goto('/');
  await expect(shownExactly(page, 'Log in')).toBeVisible();
  const loads = await release(page);
  await logIn(page, member);
  await expect(page.getByTestId('jobs')).toBeVisible();
  // One load, and no second log-in before the jobs appear: the session outlasts the reload.
  expect(loads).toHaveLength(1);
});

test('an open page from before a release is loaded anew by the member alone', async ({ page }) => {
  const member = await Member.create();
  await addLead(member, 'L', accepted());
  await signInForQuotes(page, member);
  await jobCard(page, 'L').click();
  await shownExactly(page, 'Create quote').click();
  const loads = await release(page);
  await fillCustomer(page, ADDRESS);
  await addTiles(page);
  await field(page, 'VAT registration').fill('123456789');
  await saveButton(page).click();
  await expect(button(page, 'Refresh page')).toBeVisible();
  await expect.poll(() => member.events('datadog')).toContain('Outdated page');
  // Checked after the button and the logged event have appeared, when a reload by the app itself
  // would already have emptied the form.
  expect(loads).toEqual([]);
  await button(page, 'Refresh page').click();
  // The amount comes from the quote entered before the reload, so saving has kept it.
  await expect(page.getByRole('region', { name: 'PDF' })).toContainText('£24.00');
  expect(loads).toHaveLength(1);
});

test('a PDF whose viewer is gone with a release shows once the page is loaded anew', async ({
  page,
}) => {
  const member = await Member.create();
  await addQuote(member, 'A');
  await signInForQuotes(page, member);
  await page.goto('/quotes/saved/A');
  await expect(button(page, 'Retry generating PDF')).toBeVisible();
  // Comes after the page has settled on its retry button, so that the page itself is loaded and
  // just the code for the retry is lost.
  await release(page);
  await button(page, 'Retry generating PDF').click();
  await button(page, 'Refresh page').click();
  await expect(page.getByRole('region', { name: 'PDF' })).toContainText('£24.00');
});

test('a page whose code stays lost loads anew once, and then says so', async ({ page }) => {
  const member = await Member.create();
  // Installed before the page opens, so that its timers run on this clock.
  await page.clock.install();
  await page.goto('/');
  await expect(shownExactly(page, 'Log in')).toBeVisible();
  const loads = await release(page, { isBroken: true });
  await logIn(page, member);
  await expect.poll(() => loads).toHaveLength(1);
  // A timer may be set after a jump and miss it, so the clock is moved on by 20 seconds in each
  // round until the message shows.
  await expect(async () => {
    await page.clock.fastForward(20_000);
    const failure = shownExactly(page, 'Sorry, something went wrong');
    await expect(failure).toBeVisible({ timeout: 1000 });
  }).toPass();
  expect(loads).toHaveLength(1);
});
