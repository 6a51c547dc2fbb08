// What the description editor costs before it is shown, and the cropper while it is touched.

import type { Browser } from '@playwright/test';
import { Member } from '../../e2e/member';
import {
  bandedPicture,
  card,
  choosePicture,
  countRenders,
  editor,
  open,
  touchCropper,
} from '../../e2e/profiles';
import { button } from '../../e2e/screen';
import { APP_PORT } from '../ports';
import { countScripts, PHONE } from './measure';

export async function visitProfile(browser: Browser) {
  const baseURL = `http://localhost:${APP_PORT}`;
  const context = await browser.newContext({ ...PHONE, baseURL, hasTouch: true });
  const page = await context.newPage();
  const editorScripts = countScripts(page, /window\.Squire=/);
  const renders = await countRenders(page);
  await open(page, await Member.create(), 'profile', ['enable_cropping_utility']);

  await button(page, 'add logo').click();
  await choosePicture(page, bandedPicture(4000, 3000));
  await page.getByTestId('photo-cropper-image').waitFor();
  // The sheet closes, and the hub's cards are still arriving.
  await page.waitForTimeout(3000);
  const rendersBefore = await renders();
  await touchCropper(page, [[100, 0]], [[-100, 40]]);
  await touchCropper(
    page,
    [
      [-40, 0],
      [40, 0],
    ],
    [
      [-120, 0],
      [120, 0],
    ],
  );
  const cropperRenders = (await renders()) - rendersBefore;
  await button(page, 'Cancel').click();

  const earlyEditorScripts = await editorScripts();
  await card(page, 'Profile description').click();
  await editor(page).waitFor();
  if (!rendersBefore || !(await editorScripts())) throw new Error('The counters saw nothing.');
  await context.close();
  return { cropperRenders, earlyEditorScripts };
}
