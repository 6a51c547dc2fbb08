// The component kit by keyboard and as a screen reader meets it, in its gallery.
import type { Locator, Page } from '@playwright/test';
import { expect, test } from './member';

/**
 * The section is named in the URL's hash, and the path is relative to the base URL that the
 * fixtures in member.ts choose by edition.
 */
const openGallery = (page: Page, name: string) => page.goto(`/gallery#${name}`);

/** Presses Tab until the element has the focus. */
async function tabTo(element: Locator) {
  // Presses made before the gallery has rendered would be spent on nothing, so the wait comes
  // first.
  await expect(element).toBeVisible();
  // The focus is checked before each press, so an element that already has it costs no Tab.
  for (let presses = 0; presses < 30; presses++) {
    if (await element.evaluate(node => node === document.activeElement)) return;
    await element.page().keyboard.press('Tab');
  }
  // The thirtieth press ends the loop unchecked: this passes if that press landed, and otherwise
  // fails with the element's name in the message.
  await expect(element).toBeFocused();
}

test('a button takes no press inside a view that takes none', async ({ page }) => {
  await openGallery(page, 'Buttons');
  const save = page.getByRole('button', { name: 'Save', exact: true });
  await expect(save).toHaveCSS('pointer-events', 'auto');
  // pointer-events is inherited, so a style set two levels up reaches the button only as long as
  // nothing nearer, the button included, sets a value of its own.
  await save.evaluate(node => {
    node.parentElement!.parentElement!.style.pointerEvents = 'none';
  });
  await expect(save).toHaveCSS('pointer-events', 'none');
});

test('every control answers to its keys and tells its state', async ({ page }) => {
  const { keyboard } = page;
  await openGallery(page, 'Choices');

  const boilers = page.getByRole('checkbox', { name: 'Boiler repairs' });
  await tabTo(boilers);
  await keyboard.press('Space');
  await expect(boilers).toBeChecked();
  await expect(page.getByRole('checkbox', { name: 'Radiators' })).toBeDisabled();

  const sound = page.getByRole('switch', { name: 'Push sound' });
  await tabTo(sound);
  await keyboard.press('Space');
  await expect(sound).not.toBeChecked();

  const budget = page.getByRole('slider');
  await tabTo(budget);
  await keyboard.press('ArrowRight');
  await expect(budget).toHaveAttribute('aria-valuenow', '201');

  // Pressing on a locator focuses it first, so the Tabs that follow start from this link and not
  // from the slider.
  await page.getByRole('link', { name: 'Labels' }).press('Enter');
  await tabTo(page.getByRole('radio', { name: 'Morning' }));
  await keyboard.press('ArrowUp');
  // The locator matches Evening only while it is checked, so one assertion proves that the arrow
  // moved both the choice and the focus.
  await expect(page.getByRole('radio', { name: 'Evening', checked: true })).toBeFocused();

  await page.getByRole('link', { name: 'Menus' }).press('Enter');
  await tabTo(page.getByRole('button', { name: /Opening hours/, expanded: false }));
  await keyboard.press('Space');
  await expect(page.getByRole('button', { name: /Opening hours/, expanded: true })).toBeFocused();

  await page.getByRole('link', { name: 'Fields' }).press('Enter');
  const email = page.getByRole('textbox', { name: 'Email' });
  await email.fill('sam@example');
  // The error is expected once Tab has left the field. After the corrected address no Tab follows,
  // so the error has to go while the field still has the focus.
  await keyboard.press('Tab');
  await expect(email).toHaveAttribute('aria-invalid', 'true');
  await expect(email).toHaveAccessibleDescription('Provided email address is incorrect.');
  await email.fill('sam@aire.plumbing');
  await expect(email).toHaveAttribute('aria-invalid', 'false');
});

test('a scroll ends the word in writing, unless it moves the text around it', async ({ page }) => {
  await openGallery(page, 'Fields');
  const text = page.locator('textarea').first();
  // Playwright's keyboard can't leave a word half composed, so the composition goes through the
  // DevTools protocol, which ties this test to Chromium.
  const browser = await page.context().newCDPSession(page);
  async function scrollWhileWriting(touched: Locator) {
    // Focused anew on each call, since the scroll before may have ended the writing. The caret at
    // 3 stands behind the three letters of the open word.
    await text.focus();
    const word = { text: 'wor', selectionStart: 3, selectionEnd: 3 };
    await browser.send('Input.imeSetComposition', word);
    await touched.dispatchEvent('touchmove');
  }
  await text.fill('A line\n'.repeat(40));
  await scrollWhileWriting(text);
  await expect(text).toBeFocused();
  await scrollWhileWriting(page.locator('body'));
  await expect(text).not.toBeFocused();
  // The same touch gives the opposite result here: forty lines could move under the finger, while
  // a single line leaves nothing to scroll inside the field.
  await text.fill('A line');
  await scrollWhileWriting(text);
  await expect(text).not.toBeFocused();
});

test('a dropdown opens again however it was closed, and keeps its search', async ({ page }) => {
  await openGallery(page, 'Choices');
  const trigger = page.getByRole('button', { name: 'Search for a trade' });
  const search = page.getByPlaceholder('Search...');

  await trigger.press('Enter');
  await expect(search).toBeFocused();
  await page.keyboard.type('pl');
  // An array must match in number and order, so this also proves that the other trades are
  // filtered out.
  await expect(page.getByRole('radio')).toHaveText(['Plasterer', 'Plumber']);
  await page.keyboard.press('Escape');
  await expect(trigger).toBeFocused();

  await trigger.press('Enter');
  await expect(page.getByRole('radio', { name: 'Plumber' })).toBeInViewport();
  // A click goes to the middle of an element by default; this one lands near the top left corner
  // of the Close button.
  await page.getByRole('button', { name: 'Close' }).click({ position: { x: 10, y: 10 } });
  await expect(trigger).toBeFocused();

  await trigger.press('Enter');
  // The text typed before the first closing has outlived both Escape and Close.
  await expect(search).toHaveValue('pl');
  await tabTo(page.getByRole('radio', { name: 'Plumber' }));
  await page.keyboard.press('Space');
  // The trigger now carries the chosen trade as its name, so the locator made above would no
  // longer find it.
  await expect(page.getByRole('button', { name: 'Plumber' })).toBeFocused();
});

test('a dialog takes the focus, keeps it and gives it back', async ({ page }) => {
  await openGallery(page, 'Overlays');
  const opener = page.getByRole('button', { name: 'Open dialog' });
  const dialog = page.getByRole('dialog', { name: 'Leave without saving?' });

  await opener.press('Enter');
  await expect(dialog).toBeFocused();
  await page.keyboard.press('Escape');
  // Escape has left the dialog open, and focus sent to the opener behind it has to come straight
  // back.
  await opener.focus();
  await expect(dialog).toBeFocused();

  await tabTo(dialog.getByRole('button', { name: 'Stay' }));
  await page.keyboard.press('Enter');
  await expect(opener).toBeFocused();
  // count() looks once without waiting, so the dialog must already be gone when the opener has the
  // focus.
  expect(await dialog.count()).toBe(0);
});

test('a large system font moves no text of a guide beneath its button', async ({ page }) => {
  await openGallery(page, 'Overlays');
  await page.getByRole('button', { name: 'Open guide' }).click();
  const text = page.getByText('A short text that says').first();
  await expect(text).toBeVisible();
  const pages = '[data-testid="kernwell-native-guide-item"]';
  // The !important lets these sizes win over inline styles, which a plain rule would not.
  await page.addStyleTag({
    content: `${pages} [dir] { font-size: 60px !important; line-height: 80px !important }`,
  });
  // With its end scrolled to the bottom edge, text running beneath the button would show as a
  // bottom greater than the button's top: with Next at 700, a bottom of 700 passes and 701 fails.
  await text.evaluate(element => element.scrollIntoView({ block: 'end' }));
  const next = await page.getByRole('button', { name: 'Next' }).boundingBox();
  const { y, height } = (await text.boundingBox())!;
  expect(y + height).toBeLessThanOrEqual(next!.y);
});
