/*
 * Drives the running app in a browser to check which screen a tab, link, push, reload or window
 * width leads to, and what the way back from it is. A test creates a member, prepares records,
 * routes or remote config, signs in and then reads the outcome from the header title, the tabs or
 * the address. What the app reads while it starts has to be in place before the sign-in or a
 * reload. One piece of state is followed across the tests: the local storage entry that makes
 * Insights the initial tab.
 */
import type { Page } from '@playwright/test';
import { photo, setAlbums } from './albums';
import { addLead, jobCard } from './leads';
import { expect, logIn, Member, setRemoteConfig, signIn, test } from './member';
import { button, closeTab, expectTab, followLink, goBack, shownExactly, tab } from './screen';

/**
 * Narrowed to what is visible because a Playwright assertion on one element fails when the locator
 * matches several, as it would with the header of a covered screen still in the page.
 */
const title = (page: Page) =>
  page.getByTestId('mobile-navigation-header-title-text').filter({ visible: true });

/** The link or the tapped push that starts the app in this page. */
const startBy = (page: Page, json: object) =>
  page.route('**/push/*/initial', async route =>
    route.fulfill({ response: await route.fetch(), json }),
  );

/**
 * Gives the string 'true', or null when the entry is absent. It reads once, so callers poll it.
 */
const initialTabFlag = (page: Page) =>
  page.evaluate(() => localStorage.getItem('shouldShowInsightsAsInitialTab'));

test('every tab and every link of the More menu leads somewhere', async ({ page, context }) => {
  const member = await Member.create();
  // Answers outside pages with an empty body, so that the links in the menu need no network. It is
  // set on the context because the tabs they open are pages of their own; plain http requests pass
  // untouched.
  await context.route(/^https:/, route => route.fulfill({ body: '' }));
  await signIn(page, member);
  // The order matters at its end: More comes last, and the steps below read that screen.
  for (const name of ['Jobs', 'Reviews', 'Photos', 'Insights', 'More']) {
    await tab(page, name).click();
    await expectTab(page, name);
  }
  await expect(page.getByText(`Member ID: ${member.companyId * 10}`)).toBeVisible();

  // The line above the tabs slides past the window's edge, which must not shift the app.
  const shift = await page.getByTestId('tab-bar').evaluate(bar => {
    // With a parent 400 px wide the bar becomes 480 px, and an ancestor that could scroll would
    // move it to x = -80. The position is read before the width is put back, as the narrower bar
    // would no longer show the shift.
    const { width } = bar.style;
    bar.style.width = '120%';
    bar.scrollIntoView({ inline: 'end' });
    const { x } = bar.getBoundingClientRect();
    bar.style.width = width;
    return x;
  });
  expect(shift).toBe(0);

  const rows = page.getByRole('menuitem');
  // Waiting for the count comes first because all() takes whatever rows exist at that moment. The
  // slice then leaves 18 rows to visit and keeps the last one, which logs out, for the end.
  await expect(rows).toHaveCount(19);
  for (const row of (await rows.all()).slice(0, -1)) {
    if (/FAQ|Terms|apprentice/.test(await row.innerText())) {
      // The wait for the new tab starts before the click; started afterwards, it could miss the
      // event.
      const opened = context.waitForEvent('page');
      await row.click();
      await closeTab(await opened);
    } else {
      await row.click();
      await expect(title(page)).not.toBeEmpty();
      await goBack(page);
    }
    await expectTab(page, 'More');
  }
  await expect.poll(() => member.events()).toContain('more_screen_faq_clicked');

  // The next member starts on Jobs, whatever this one's profile needed.
  await expect.poll(() => initialTabFlag(page)).toBe('true');
  await rows.last().click();
  await page.getByRole('button', { name: 'Log out' }).click();
  await expect(shownExactly(page, 'Log in')).toBeVisible();
  await expect.poll(() => initialTabFlag(page)).toBeNull();
});

test('a screen that opens takes the focus to its title, and gives it back', async ({ page }) => {
  const member = await Member.create();
  await setAlbums(member, { Bathrooms: [photo('a')] });
  await signIn(page, member);
  const heading = (name: string) => page.getByRole('heading', { name, exact: true });

  await tab(page, 'Photos').click();
  await expect(heading('Photos')).toBeFocused();
  // The browser draws its focus ring after keyboard use but not after a mouse click. The tab was
  // clicked, so the heading has focus without an outline; the album below is opened with Enter, so
  // its heading shows one.
  await expect(heading('Photos')).toHaveCSS('outline-style', 'none');
  const album = page.getByRole('button', { name: /Bathrooms/ });
  await album.press('Enter');
  await expect(heading('Bathrooms')).toBeFocused();
  await expect(heading('Bathrooms')).toHaveCSS('outline-style', 'auto');

  const menu = button(page, 'More options');
  await menu.press('Enter');
  await button(page, 'Cancel').press('Enter');
  await expect(menu).toBeFocused();
  await menu.press('Enter');
  await button(page, 'Edit details').press('Enter');
  await expect(heading('Edit details')).toBeFocused();
  await goBack(page);
  await expect(menu).toBeFocused();

  // "Done" takes the place of the button that has opened the menu.
  await menu.press('Enter');
  await button(page, 'Change order').press('Enter');
  const done = page.getByRole('link', { name: 'Done' });
  await expect(done).toBeVisible();
  // An inert ancestor would keep the link visible yet out of the tab order. The key press below
  // isn't retried, so this has to hold before it.
  await expect(page.locator('[inert]').filter({ has: done })).toHaveCount(0);
  await page.keyboard.press('Tab');
  await expect(done).toBeFocused();
  // Two steps back, out of the reordering and then out of the album, end at the list, where the
  // button that opened the album has the focus again.
  await goBack(page);
  await goBack(page);
  await expect(album).toBeFocused();
});

test('links and tapped pushes open their screens, and only ours', async ({ page, context }) => {
  const member = await Member.create();
  await addLead(member, 'tap');
  await signIn(page, member);
  await expectTab(page, 'Jobs');

  await followLink(member, 'bwktraderapp://m/my-stats');
  await expectTab(page, 'Insights');
  // An unknown path gets a screen of its own, and leaving that returns to the tab that was open
  // before.
  await followLink(member, 'bwktraderapp://nonsense');
  await expect(page.getByText("Sorry, we can't find that page")).toBeVisible();
  await page.getByText('Go back').click();
  await expectTab(page, 'Insights');

  // Holds the promise, which can be awaited twice below and gives the same page both times. It is
  // made before the link is followed so that the event can't be missed.
  const browserPage = context.waitForEvent('page');
  await followLink(member, 'bwktraderapp://.evil.example/payments');
  // The pattern is anchored and spells out host and port, so it fails if the text after the scheme
  // has become part of the host name.
  await expect(await browserPage).toHaveURL(/^http:\/\/localhost:28480\/web-app\//);
  await closeTab(await browserPage);

  await followLink(member, 'bwktraderapp://jobs/tap');
  await expect(title(page)).toHaveText('Jane Doe');
  await member.tapPush('m1', { screen: 'insurance' });
  await expect(title(page)).toHaveText('Insurance (PLI)');
  await expect.poll(() => member.events()).toContain('bwk_notification_opened');

  // Screens that are open already are returned to, not opened again.
  await followLink(member, 'bwktraderapp://jobs/tap');
  await expect(title(page)).toHaveText('Jane Doe');
  // The stack was Insights, job, insurance. Returning to the job drops the insurance screen, so
  // one step back reaches Insights; a job opened a second time would lead back to the insurance
  // instead.
  await goBack(page);
  await expectTab(page, 'Insights');
  await followLink(member, 'bwktraderapp://offers');
  await followLink(member, 'bwktraderapp://opportunities/help');
  await expectTab(page, 'Jobs');
  // The count includes hidden elements, so a second set of tabs stacked beneath the first would be
  // noticed.
  await expect(page.getByTestId('tab-bar')).toHaveCount(1);
});

test('a push that starts the app opens its screen, which outlasts a time offline', async ({
  page,
  context,
}) => {
  // Routed before the sign-in, because the app asks for its initial push while it starts.
  await startBy(page, { notification: { messageId: 'm2', data: { screen: 'offers' } } });
  await signIn(page, await Member.create());
  await expect(title(page)).toHaveText('Offers & discounts');
  // Also makes sure that the entry is stored before the connection is cut.
  await expect.poll(() => initialTabFlag(page)).toBe('true');

  await context.setOffline(true);
  await expect(page.getByText("You're offline")).toBeVisible();
  await expect(page.getByText('Please connect to the internet and try again')).toBeVisible();
  await context.setOffline(false);
  await expect(page.getByText("You're offline")).toHaveCount(0);
  await expect(title(page)).toHaveText('Offers & discounts');
});

test('the local services are reached on a machine without a network', async ({ page }) => {
  // An init script runs before the page's own scripts, so the app sees the false value from its
  // first look. Requests still work, which shows that this property alone must not block the
  // start.
  await page.addInitScript(() => Object.defineProperty(navigator, 'onLine', { value: false }));
  await signIn(page, await Member.create());
  await expectTab(page, 'Jobs');
});

test('a newer version is suggested, and required once this one is too old', async ({ page }) => {
  await setRemoteConfig(page, { latest_app_version: '99.0.0' });
  await signIn(page, await Member.create());
  await tab(page, 'Insights').click();
  await expect(page.getByText('A newer version of the app is available to use')).toBeVisible();
  await page.getByTestId('suggest-upgrade-close-button').click();
  await expect(page.getByTestId('suggest-upgrade')).toHaveCount(0);

  await setRemoteConfig(page, { min_app_version: '99.0.0' });
  // The new minimum is set while the app runs, and the reload makes the app start with it.
  await page.reload();
  await expect(page.getByText('App update required')).toBeVisible();
  // Given an array, the assertion demands exactly this list of buttons, so there is none to
  // dismiss the notice with.
  await expect(page.getByRole('button')).toHaveText(['Update App']);
});

test('an applicant sees the vetting pages and nothing else', async ({ page }) => {
  const applicant = await Member.create({ vettingCode: 3 });
  await signIn(page, applicant);
  await page.getByText('Log in to continue').click();
  await expect(title(page)).toHaveText('Brindlewick Vetting');
  await expect(page.getByTestId('tab-bar')).toHaveCount(0);

  // Started by a link, the applicant area still leads back to the first page.
  await startBy(page, { link: 'bwktraderapp://vetting/pending' });
  // The routed link counts from the next start on. The log-in outlasts the reload, as the vetting
  // page shows without another one.
  await page.reload();
  await expect(title(page)).toHaveText('Brindlewick Vetting');
  await goBack(page);
  await expect(page.getByText('Log in to continue')).toBeVisible();
  await shownExactly(page, 'Sign out').click();
  await expect(shownExactly(page, 'Log in')).toBeVisible();
});

test('nobody waits for ever for company records that are damaged', async ({ page }) => {
  // Two waits of up to 40 seconds each are more than Playwright's default of 30 seconds for a
  // whole test.
  test.setTimeout(120_000);
  const member = await Member.create();
  const setTradeId = (tradeId: string | number) =>
    member.write(`company/${member.companyId}`, { tradeId });
  const tryAgain = page.getByRole('button', { name: 'Try again' });
  const pastTheTimeLimit = { timeout: 40_000 };

  await setTradeId('damaged');
  await signIn(page, member);
  await expect(tryAgain).toBeVisible(pastTheTimeLimit);
  // The app goes on by itself once the record is readable; nobody presses "Try again".
  await setTradeId(70);
  await expectTab(page, 'Jobs');

  // Once read, they stay until the next start.
  await setTradeId('damaged');
  await addLead(member, 'tap');
  // The new lead appears although the company record is damaged again, so the running app still
  // receives data.
  await expect(jobCard(page, 'tap')).toBeVisible();
  await page.reload();
  await expect(tryAgain).toBeVisible(pastTheTimeLimit);
  await page.getByRole('button', { name: 'Log out' }).click();
  // Looked up inside the dialog, because the button that opened it has the same name.
  await page.locator('dialog').getByRole('button', { name: 'Log out' }).click();
  await expect(shownExactly(page, 'Log in')).toBeVisible();
});

test.describe('the web edition', () => {
  // 768 px is the narrowest width with a drawer; the test goes down to 767 px to get the tabs.
  test.use({ edition: 'web', viewport: { width: 768, height: 900 } });

  test('has a drawer in wide windows and tabs in narrow ones', async ({ page, baseURL }) => {
    const member = await Member.create();
    await addLead(member, 'tap', { consumerName: 'Jane Doe and family '.repeat(8) });
    // The page that was asked for opens after the log-in, although its address has a "/" too many.
    await page.goto(`${baseURL}//insurance`);
    await logIn(page, member);
    await expect(page).toHaveURL(`${baseURL}/insurance`);
    const drawer = page.getByRole('navigation');
    // toContainText accepts a subset in the same order, so further entries may stand between
    // these.
    await expect(drawer.getByRole('menuitem')).toContainText([
      'Jobs',
      'Reviews',
      'Photos',
      'Insights',
      'Log out',
    ]);

    await page.goto('/jobs/tap');
    await expect(shownExactly(page, 'Job tap')).toBeVisible();
    // The job was loaded by its address, with no list opened before it, and the way back still
    // leads to the list of jobs.
    await goBack(page);
    await expect(page).toHaveURL(/\/jobs\/all$/);
    await expect(page).toHaveTitle('Jobs');
    await drawer.getByText('Help & Support').click();
    await drawer.getByText('Whistleblower').click();
    await expect(page).toHaveURL(/\/whistleblower$/);
    await expect(page.getByRole('heading', { name: 'Whistleblower' })).toBeFocused();

    await page.setViewportSize({ width: 767, height: 900 });
    await expect(drawer).toHaveCount(0);
    await expect(title(page)).toHaveText('Whistleblower');
    const { x, width } = (await title(page).boundingBox())!;
    // With 0 digits the centre may be off by less than half a pixel: 767 / 2 is 383.5, so it must
    // lie between 383 and 384.
    expect(x + width / 2).toBeCloseTo(767 / 2, 0);
    await goBack(page);
    await expect(tab(page, 'More')).toBeVisible();

    // The app opens on Insights by now, but a job still leads back to the jobs.
    await expect.poll(() => initialTabFlag(page)).toBe('true');
    await page.goto('/jobs/tap');
    await goBack(page);
    await expectTab(page, 'Jobs');

    // Widened again because the log-out below is clicked in the drawer.
    await page.setViewportSize({ width: 768, height: 900 });
    await drawer.getByText('Log out').click();
    await expect(shownExactly(page, 'Log in')).toBeVisible();
  });
});
