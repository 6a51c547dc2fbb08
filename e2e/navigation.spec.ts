import type { Page } from '@playwright/test';
import { expect, Member, signIn, test } from './member';

const tab = (page: Page, name: string) => page.getByRole('button', { name: `${name} tab` });
const focusedTab = (page: Page) => page.getByTestId('tab-bar').locator('[aria-selected=true]');

test('links and tapped pushes open their screens, and only ours', async ({ page, context }) => {
  const member = await Member.create();
  await signIn(page, member);
  await expect(focusedTab(page)).toHaveText('Jobs');

  await member.openLink('bwktraderapp://m/my-stats');
  await expect(focusedTab(page)).toHaveText('Insights');
  await member.openLink('bwktraderapp://nonsense');
  await expect(page.getByText("Sorry, we can't find that page")).toBeVisible();
  await page.getByText('Go back').click();
  await expect(focusedTab(page)).toHaveText('Insights');

  const browserPage = context.waitForEvent('page');
  await member.openLink('bwktraderapp://.evil.example/payments');
  expect((await browserPage).url()).toMatch(/^http:\/\/localhost:28480\/web-app\//);

  await member.tapPush('m1', { screen: 'insurance' });
  await expect(page.getByRole('heading', { name: 'Insurance (PLI)' }).first()).toBeVisible();
  await expect.poll(() => member.events()).toContain('bwk_notification_opened');
});

test('a push that starts the app opens its screen once', async ({ page, context }) => {
  const member = await Member.create();
  await signIn(page, member);
  await expect(tab(page, 'Jobs')).toBeVisible();

  await page.goto('about:blank');
  await member.tapPush('m2', { screen: 'offers' });
  await page.goto('/');
  await expect(page.getByText('Offers & discounts').first()).toBeVisible();

  await context.setOffline(true);
  await expect(page.getByText("You're offline")).toBeVisible();
  await expect(page.getByText('Please connect to the internet and try again')).toBeVisible();
  await context.setOffline(false);
  // By now the member's profile is known to need care.
  await expect(focusedTab(page)).toHaveText('Insights');
});

test('an applicant sees the vetting pages and nothing else', async ({ page }) => {
  await signIn(page, await Member.create({ vettingCode: 3 }));
  await page.getByText('Log in to continue').click();
  await expect(page.getByText('Brindlewick Vetting')).toBeVisible();
  await page.getByText('Sign out').last().click();
  await expect(page.getByText('Log in', { exact: true })).toBeVisible();
});

test('nobody waits for ever for a company that does not arrive', async ({ page }) => {
  test.setTimeout(90_000);
  const member = await Member.create({ companyV2: { tradeId: 'damaged', id: null } });
  await signIn(page, member);
  await expect(page.getByText('Try again')).toBeVisible({ timeout: 40_000 });
  await page.getByText('Log out').click();
  await page.getByText('Log out').last().click();
  await expect(page.getByText('Log in', { exact: true })).toBeVisible();
});

test.describe('the web edition', () => {
  test.use({ baseURL: 'http://localhost:8082', viewport: { width: 768, height: 900 } });

  test('has a drawer in wide windows and tabs in narrow ones', async ({ page }) => {
    await signIn(page, await Member.create());
    const drawer = page.getByRole('menu');
    await expect(drawer.getByRole('menuitem')).toHaveText([
      'Jobs',
      'Reviews',
      'Photos',
      'Insights',
      'Log out',
    ]);
    await drawer.getByText('Help & Support').click();
    await drawer.getByText('Whistleblower').click();
    await expect(page).toHaveURL(/\/whistleblower$/);

    await page.setViewportSize({ width: 767, height: 900 });
    await expect(drawer).toHaveCount(0);
    await expect(page.getByText('Whistleblower').first()).toBeVisible();
    await page.getByLabel('Back button').click();
    await expect(tab(page, 'More')).toBeVisible();

    await page.setViewportSize({ width: 768, height: 900 });
    await drawer.getByText('Log out').click();
    await expect(page.getByText('Log in', { exact: true })).toBeVisible();
  });
});
