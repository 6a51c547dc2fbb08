/*
 * Types, pastes and saves in the rich text editor, which sits in a frame of its own, and checks
 * the markup that gets stored. memberWith starts each test with a stored description and hands
 * back a poll on it, so that a test can compare the exact result of a save. Further writes to the
 * same path arrive on the screen as changes from elsewhere. The expected strings show what the
 * editor keeps: words, lines, links and simple formatting.
 */
import type { Page } from '@playwright/test';
import { denyNext, expect, failNext, Member, test } from './member';
import { card, editor, editorFrame, open, shown } from './profiles';
import { button, goBack } from './screen';

/** A click into a frame doesn't wait, as others do, for a dialog above it to fade out. */
const focusEditor = (page: Page) =>
  expect(async () => {
    // A click may land on the fading dialog, so click and focus are tried together until the focus
    // is there. The short timeout leaves room for another click.
    await editor(page).click();
    await expect(editor(page)).toBeFocused({ timeout: 1000 });
  }).toPass();

async function memberWith(profileDescription: string) {
  const member = await Member.create();
  const path = `profile/${member.companyId}`;
  await member.write(path, { profileDescription });
  const stored = () => expect.poll(async () => (await member.read(path))?.profileDescription);
  return { member, path, stored };
}

test('a description outlasts a delivery, a refusal and the back button', async ({ page }) => {
  const { member, path, stored } = await memberWith('');
  await open(page, member, 'profile');
  await card(page, 'Profile description').click();
  await expect(editorFrame(page).getByText('Add description')).toBeVisible();
  await expect(button(page, 'Save')).toBeDisabled();

  await focusEditor(page);
  // One short of 600. The ampersand completes it and turns the hint, so it is text that counts and
  // not markup, where an ampersand takes five characters.
  await page.keyboard.insertText('x'.repeat(599));
  await expect(shown(page, 'Try adding more detail')).toBeInViewport();
  await page.keyboard.type('&');
  await expect(shown(page, 'Looks great!')).toBeInViewport();

  // First a record with a foreign companyId, then a whole one with another text. Neither may
  // replace what was typed; only the line about the last save changes.
  await member.write(path, { companyId: 'unreadable' });
  await member.write(path, {
    companyId: member.companyId,
    profileDescription: '<p>From elsewhere</p>',
    profileDescriptionLastSaved: new Date('2024-11-03T12:00:00Z'),
  });
  await expect(shown(page, 'Last saved 03/11/2024')).toBeVisible();
  await denyNext(path);
  // As slow as a real click: the editor grows when it loses the focus.
  await button(page, 'Save').click({ delay: 200 });
  await expect(shown(page, 'Could not save profile description, try again')).toBeVisible();
  await goBack(page);
  await button(page, 'No, continue editing').click();

  await button(page, 'Save').click();
  await expect(shown(page, 'Profile description saved')).toBeVisible();
  await button(page, 'OK').click();
  await stored().toBe(`<p>${'x'.repeat(599)}&amp;</p>`);
  await expect(shown(page, 'Last saved < 1 minute ago')).toBeVisible();
  await goBack(page);
  await expect(card(page, 'Profile description')).toContainText('xxx&');
});

test('the toolbar formats text, and no link opens', async ({ page, context }) => {
  const { member, stored } = await memberWith('<p><strong>We</strong> fit</p>');
  await open(page, member, 'profile/description');
  // Exact, because "Link" would otherwise match "Add link" too.
  const tool = (name: string) => editorFrame(page).getByRole('button', { name, exact: true });

  await focusEditor(page);
  await page.keyboard.press('Control+End');
  await page.keyboard.type('s');
  await expect(button(page, 'Save')).toBeEnabled();
  await page.keyboard.press('Backspace');
  // Back at the stored text, so there is no change to save. The editor writes strong as b, as the
  // result below shows, and that difference alone must not count.
  await expect(button(page, 'Save')).toBeDisabled();

  await page.keyboard.press('Enter');
  await tool('Bullet list').click();
  await tool('Italic').click();
  await page.keyboard.type('taps');
  await page.keyboard.press('Shift+Home');
  await tool('Link').click();
  await page.keyboard.type('javascript:alert(1)\n');
  const address = editorFrame(page).getByLabel('Link address');
  await expect(address).toHaveAttribute('aria-invalid', 'true');
  await address.fill('taps.example');
  await tool('Add link').click();
  await page.keyboard.type('!');

  // A sandbox may stop the page from leaving; a phone's web view has only the page's own handler.
  const isOpened = await editor(page)
    .getByText('taps')
    .evaluate(link =>
      link.dispatchEvent(new MouseEvent('click', { bubbles: true, cancelable: true })),
    );
  // dispatchEvent returns false when a handler has prevented the default action, so the page
  // itself kept the link from opening.
  expect(isOpened).toBe(false);
  expect(context.pages()).toHaveLength(1);

  await button(page, 'Save').click();
  // The italics may lie inside the link or around it; both are accepted.
  await stored().toMatch(
    /^<p><b>We<\/b> fit<\/p><ul><li>(<i>)?<a href="https:\/\/taps.example" target="_blank">(<i>)?taps<.*!/,
  );
});

test('pasted markup keeps its words and lines apart, and nothing else', async ({ page }) => {
  const { member, stored } = await memberWith('');
  await open(page, member, 'profile/description');
  await focusEditor(page);
  // The function runs in the browser and gets the markup as an argument. A paste event made by
  // script inserts no text by itself, so what appears comes from the editor's own handler.
  await editor(page).evaluate(
    (field, html) => {
      const clipboardData = new DataTransfer();
      clipboardData.setData('text/html', html);
      field.dispatchEvent(new ClipboardEvent('paste', { clipboardData, bubbles: true }));
    },
    '<div><h1>Prices</h1><h2><b style="font-weight:normal">2026</b></h2></div>' +
      '<table><tr><td>Taps</td><td>£40<img src=x onerror="x()"></td></tr></table>' +
      '<section>Call</section><section><a href="javascript:x()">us</a></section>',
  );
  await button(page, 'Save').click();
  // Headings and sections become paragraphs, and the cells of a row are joined by a space. Bold of
  // normal weight and the image go, and the link loses its address but keeps its word.
  await stored().toBe('<p>Prices</p><p>2026</p><p>Taps £40</p><p>Call</p><p><a>us</a></p>');
});

test('lines stay apart when several come at once', async ({ page }) => {
  const { member, stored } = await memberWith(
    '<ul><li>Taps<br />and sinks</li></ul>We fit<br />boilers',
  );
  await open(page, member, 'profile/description');
  await focusEditor(page);
  await page.keyboard.press('Control+End');
  // As a phone's keyboard inserts its clipboard.
  await page.keyboard.insertText('\nCall 0117\nto book');
  await button(page, 'Save').click();
  // Each inserted line break becomes a br, and the markup that was there comes back unchanged.
  await stored().toBe(
    '<ul><li>Taps<br />and sinks</li></ul>We fit<br />boilers<br />Call 0117<br />to book',
  );
});

test('the inline editor cleans each stored text and saves at any length', async ({ page }) => {
  const { member, path, stored } = await memberWith('<p><u>Hello</u></p>');
  await open(page, member, 'profile', ['enable_new_profile_v1']);
  await expect(editor(page)).toHaveText('Hello');
  await member.write(path, {
    profileDescription:
      '<p onclick="x()"><u>Hi</u><img src=x onerror="alert(1)"></p><script>alert(2)</script>',
  });
  await expect(editor(page)).toHaveText('Hi');
  await expect(shown(page, '598 characters left')).toBeVisible();
  // Save is enabled though the member typed nothing, as the cleaned text differs from the stored
  // one.
  await button(page, 'Save').click();
  await button(page, 'OK').click();
  await stored().toBe('<p>Hi</p>');

  await focusEditor(page);
  await page.keyboard.insertText('x'.repeat(599));
  // 2 + 599 is 601, one over 600. The count goes negative and Save stays enabled, so here the
  // length is advice and not a limit.
  await expect(shown(page, '-1 characters left')).toBeVisible();
  await expect(button(page, 'Save')).toBeEnabled();
  await goBack(page);
  await button(page, 'Yes, ignore changes').click();

  // Phones never show the hint about dropping files, but count it as seen too.
  await expect
    .poll(() => page.evaluate(`localStorage.getItem('@BWK_PROFILE_PICTURE_HINT_SHOWN_CONFIG')`))
    .toBe('true');
});

test('a failed refresh shows the error in place of the editor', async ({ page }) => {
  const { member } = await memberWith('<p>Hi</p>');
  // Set before the page opens, as opening it sends this request. Its failure alone must bring up
  // the error, although a description is stored.
  await failNext({
    service: 'trades',
    path: `profile-description/${member.companyId}/`,
    status: 400,
  });
  await open(page, member, 'profile/description');
  await expect(shown(page, 'Sorry the profile description page failed to load')).toBeVisible();
});
