/*
 * Plays the back key as the browser's step back and checks that one press undoes one layer: a
 * menu, dialog or sheet first, then the screen, then the app itself. The expectations between the
 * presses matter, since they wait until a layer is open or gone before the next press. A layer
 * that left an entry behind in the browser's history would make a later press seem to do nothing.
 */
import { accepted, addLead, jobCard } from './leads';
import { expect, Member, signIn, test } from './member';
import { followLink, openedFully, shownExactly } from './screen';

test('the back key closes what is open, then the screen, and at last leaves', async ({ page }) => {
  const member = await Member.create();
  await addLead(member, 'A', accepted());
  await signIn(page, member);
  await jobCard(page, 'A').click();
  const details = page.getByTestId('job-details-card');
  const menu = page.getByTestId('jobs-status-update-modal');
  await page.getByTestId('job-details-status-dropdown').click();
  await expect(menu).toBeVisible();

  await page.goBack();
  await expect(menu).toHaveCount(0);
  await expect(details).toBeVisible();
  await page.goBack();
  await expect(details).toHaveCount(0);
  await expect(jobCard(page, 'A')).toBeVisible();

  // After a reload only the first screen is left, so a single press must lead out to the blank
  // page where the tab began.
  await page.reload();
  await expect(shownExactly(page, 'More')).toBeVisible();
  await page.goBack();
  await expect(page).toHaveURL('about:blank');
});

test('it closes a pop-up menu and an alert, however often it is pressed', async ({ page }) => {
  await signIn(page, await Member.create());
  await shownExactly(page, 'More').click();
  await shownExactly(page, 'Demo').click();
  // Entries left behind would add up over the rounds, and the one press after the loop would then
  // not get back to the menu.
  for (let press = 0; press < 12; press++) {
    await page.getByText('Popup Menu Demo').click();
    await expect(page.getByRole('radio', { name: '20%' })).toBeVisible();
    await page.goBack();
    await expect(page.getByRole('radio')).toHaveCount(0);
  }
  await page.goBack();

  await page.getByRole('menuitem').last().click();
  await expect(page.getByRole('dialog')).toBeVisible();
  await page.goBack();
  await expect(page.getByRole('dialog')).toHaveCount(0);
  await expect(shownExactly(page, 'My account')).toBeVisible();
});

test("in a web page it walks the page's history first", async ({ page }) => {
  await signIn(page, await Member.create({ vettingCode: 3 }));
  await page.getByText('Log in to continue').click();
  const webPage = page.getByTestId('webscreen-webview').contentFrame();
  const heading = webPage.getByRole('heading', { level: 1 });
  await expect(heading).toHaveText('Applicant area');
  await openedFully(page);
  await webPage.getByRole('link', { name: 'Public liability insurance' }).click();
  await expect(heading).toHaveText('Public liability insurance');

  // Playwright's own `goBack` would wait for the top page, which stays where it is.
  await page.evaluate(() => history.back());
  await expect(heading).toHaveText('Applicant area');
  // The frame has no earlier page left, so this press falls to the app and closes the web page.
  await page.goBack();
  await expect(page.getByText('Log in to continue')).toBeVisible();
});

test('it closes a sheet, also one that has only just opened', async ({ page }) => {
  await page.goto('/gallery#Choices');
  const trigger = page.getByRole('button', { name: 'Search for a trade' });
  const search = page.getByPlaceholder('Search...');
  await trigger.click();
  // Playwright clicks only once the field has stopped moving, so this first press meets a sheet
  // that is fully open.
  await search.click();
  await page.goBack();
  await expect(search).toHaveCount(0);

  // No wait this time: the press comes while the sheet may still be opening.
  await trigger.click();
  await page.goBack();
  await expect(search).toHaveCount(0);
  // The early press must not have left the sheet in a state where it can't be opened again.
  await trigger.click();
  await expect(search).toBeInViewport();
});

test('a form with unsaved work asks before the key leaves it', async ({ page }) => {
  const member = await Member.create();
  await signIn(page, member);
  await expect(shownExactly(page, 'More')).toBeVisible();
  await followLink(member, 'bwktraderapp://profile/description');
  const field = page.locator('iframe').contentFrame().getByRole('textbox');
  await field.fill('Taps and boilers');
  await expect(page.getByRole('button', { name: 'Save' })).toBeEnabled();

  await page.goBack();
  await expect(page.getByText('Are you sure?')).toBeVisible();
  // The question must be answered.
  await page.goBack();
  await page.getByRole('button', { name: 'No, continue editing' }).click();
  await expect(field).toHaveText('Taps and boilers');

  // Choosing to continue must not let later presses through: the question comes again.
  await page.goBack();
  await page.getByRole('button', { name: 'Yes, ignore changes' }).click();
  await expect(page.locator('iframe')).toHaveCount(0);
});
