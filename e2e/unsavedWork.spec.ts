import type { BrowserContext, Page } from '@playwright/test';
import { accepted, addLead, jobCard, leadPath } from './leads';
import { expect, failNext, Member, setRemoteConfig, signIn, test } from './member';
import { customerRow, field, signInForQuotes } from './quotes';
import { button, comeBack, expectTab, followLink, shownExactly, tab } from './screen';

const title = (page: Page) => field(page, 'Quote title');
const question = (page: Page) => shownExactly(page, 'Discard quote?');
const offlinePage = (page: Page) => page.getByText("You're offline");

async function goOffline(context: BrowserContext, page: Page) {
  await context.setOffline(true);
  await expect(offlinePage(page)).toBeVisible();
}

async function goOnline(context: BrowserContext, page: Page) {
  await context.setOffline(false);
  await expect(offlinePage(page)).toHaveCount(0);
}

/** Something that would lose the quote has just happened. */
async function stay(page: Page) {
  await expect(question(page)).toBeVisible();
  await button(page, 'Cancel').click();
  await expect(question(page)).toHaveCount(0);
  await expect(title(page)).toHaveValue('Half written');
}

test('a half-written quote and its open sheet outlast a time offline', async ({
  page,
  context,
}) => {
  const member = await Member.create();
  await addLead(member, 'L', accepted());
  await signInForQuotes(page, member);
  await shownExactly(page, 'More').click();
  await shownExactly(page, 'Quoting and invoicing').click();
  await button(page, 'New quote button').click();
  await title(page).fill('Half written');
  await customerRow(page).click();
  await field(page, 'Name').fill('Zoë');

  await goOffline(context, page);
  await page.keyboard.type('nowhere');
  await page.keyboard.press('Escape');
  await page.goBack();
  await goOnline(context, page);
  await expect(field(page, 'Name')).toHaveValue('Zoë');
  await page.keyboard.type('!');
  await expect(field(page, 'Name')).toHaveValue('Zoë!');

  // A link waits for the signal. It opens its screen above the quote; one to a tab would close it.
  await goOffline(context, page);
  await followLink(member, 'bwktraderapp://jobs/L');
  await expect(page.getByTestId('job-details-card')).toHaveCount(0);
  await goOnline(context, page);
  await expect(page.getByTestId('job-details-card')).toBeVisible();
  await page.goBack();
  await expect(field(page, 'Name')).toHaveValue('Zoë!');
  await page.goBack();
  await expect(customerRow(page)).toBeInViewport();
  await followLink(member, 'bwktraderapp://m/my-stats');
  await stay(page);
  await followLink(member, 'bwktraderapp://m/my-stats');
  await button(page, 'Discard').click();
  await expectTab(page, 'Insights');
});

test('a setting that would close the screen waits until nothing typed is lost', async ({
  page,
}) => {
  const member = await Member.create({
    companyV2: { achievements: { onboarding: { completed: true, completionMessageSeen: true } } },
  });
  await signIn(page, member);
  await tab(page, 'Reviews').click();
  const name = page.getByPlaceholder('Full name');
  await name.fill('Ann');
  await page.getByPlaceholder('Email address').fill('a');
  await page.getByPlaceholder('Email address').fill('');

  await setRemoteConfig(page, {
    chat_test_companies: `${member.companyId}`,
    remote_banner_label: 'The new settings are there',
  });
  await comeBack(page);
  await expect(page.getByText('The new settings are there')).toBeVisible();
  await expect(name).toHaveValue('Ann');
  await expect(tab(page, 'Reviews')).toBeVisible();
  await name.fill('');
  await expect(tab(page, 'Inbox')).toBeVisible();
});

test.describe('in wide windows', () => {
  test.use({ edition: 'web', viewport: { width: 1280, height: 800 } });

  test('a quote is left only by its member: not by a menu entry, Back, a reload or a resize', async ({
    page,
    context,
  }) => {
    await signInForQuotes(page, await Member.create());
    const menu = page.getByRole('navigation');
    await menu.getByText('My billing').click();
    await menu.getByText('Quoting and invoicing').click();
    await button(page, 'New quote button').click();
    await title(page).fill('Half written');
    await expect(page).toHaveURL(/\/quote\/new$/);

    await menu.getByText('Reviews', { exact: true }).click();
    await stay(page);
    await page.evaluate(() => history.back());
    await stay(page);
    await expect(page).toHaveURL(/\/quote\/new$/);
    await menu.getByText('Log out').click();
    await button(page.getByRole('dialog', { name: 'Are you sure?' }), 'Cancel').click();
    await expect(title(page)).toHaveValue('Half written');

    const browserQuestion = page.waitForEvent('dialog');
    await page.evaluate(() => setTimeout(() => location.reload()));
    await (await browserQuestion).dismiss();
    await goOffline(context, page);
    await goOnline(context, page);
    await page.setViewportSize({ width: 600, height: 800 });
    // Longer than the navigation takes to follow the window.
    await page.waitForTimeout(1500);
    await expect(title(page)).toHaveValue('Half written');

    await page.evaluate(() => history.back());
    await button(page, 'Discard').click();
    await expect(page).toHaveURL(/\/all-quotes$/);
    await expect(menu).toHaveCount(0);
    await expect(button(page, 'New quote button')).toBeVisible();
  });

  test('a form that asks nothing outlasts a turned phone too', async ({ page }) => {
    await signIn(page, await Member.create());
    const menu = page.getByRole('navigation');
    await menu.getByText('Reviews', { exact: true }).first().click();
    const name = page.getByPlaceholder('Full name');
    await name.fill('Ann');

    await page.setViewportSize({ width: 390, height: 844 });
    await expect(menu).toHaveCount(0);
    // Longer than the navigation takes to follow the window.
    await page.waitForTimeout(1500);
    await expect(name).toHaveValue('Ann');
    await name.fill('');
    await expect(tab(page, 'More')).toBeVisible();
  });

  test('a page is not closed unasked while an answer is on its way', async ({ page }) => {
    const member = await Member.create();
    await addLead(member, 'L');
    await signIn(page, member);
    await jobCard(page, 'L').click();
    const path = leadPath(member, 'L');
    // The first write marks the job as viewed.
    await failNext({ service: 'firestore', path, only: 'write', delayMs: 3000, times: 2 });
    const browserQuestion = page.waitForEvent('dialog');
    await button(page, "I'm interested").click();
    await page.evaluate(() => setTimeout(() => location.reload()));
    await (await browserQuestion).dismiss();
    await expect(page.getByText('You accepted the job')).toBeVisible();
  });

  test('a chosen accreditation outlasts a turned phone, until it is saved', async ({ page }) => {
    await page.setViewportSize({ width: 390, height: 844 });
    await setRemoteConfig(page, { enable_accreditations_v1: 'true' });
    await signIn(page, await Member.create());
    await expect(tab(page, 'More')).toBeVisible();
    await page.goto('/accreditations/create');
    await page.getByTestId('accreditations-dropdown-trigger').click();
    await page.getByText('First aid at work').click();

    await page.setViewportSize({ width: 1280, height: 800 });
    // Longer than the navigation takes to follow the window.
    await page.waitForTimeout(1500);
    await button(page, 'Save').click();
    await expect(page.getByTestId('doc-status')).toContainText('Active');
    await expect(page.getByRole('navigation').getByText('My account')).toBeVisible();
  });
});
