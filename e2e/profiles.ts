import type { Page } from '@playwright/test';
import jpeg from 'jpeg-js';
import { expect, type Member, setRemoteConfig, signIn } from './member';
import { button, type Finger, followLink, moveFingers, openedFully } from './screen';

export const shown = (page: Page, text: string | RegExp) =>
  page.getByText(text).filter({ visible: true }).last();
export const card = (page: Page, title: string) =>
  page.getByTestId('profile').getByRole('button', { name: new RegExp(`^${title}`) });

export const editorFrame = (page: Page) => page.frameLocator('iframe[title="Description editor"]');
export const editor = (page: Page) =>
  editorFrame(page).getByRole('textbox', { name: 'Profile description' });

/** Signs in with the named flags on, and follows a link to the screen at `path`. */
export async function open(page: Page, member: Member, path: string, flags: string[] = []) {
  await setRemoteConfig(page, Object.fromEntries(flags.map(flag => [flag, 'true'])));
  await signIn(page, member);
  await expect(page.getByText('No jobs to show').first()).toBeVisible({ timeout: 30_000 });
  await followLink(member, `bwktraderapp://${path}`);
}

export const BANDS = {
  red: [255, 0, 0],
  green: [0, 255, 0],
  blue: [0, 0, 255],
  yellow: [255, 255, 0],
};

/** An Exif segment that says "turn me a quarter clockwise", as a phone held upright writes it. */
const TURNED = Buffer.from(
  'ffe1 0022 457869660000 4d4d002a00000008 0001 0112 0003 00000001 00060000 00000000'.replaceAll(
    ' ',
    '',
  ),
  'hex',
);

/** A JPEG of four bands, from left to right; from top to bottom once it is turned. */
export function bandedPicture(width: number, height: number, { isTurned = false } = {}) {
  const colours = Object.values(BANDS);
  const row = Buffer.from(
    Array.from({ length: width }, (_, x) => [...colours[Math.floor((4 * x) / width)]!, 255]).flat(),
  );
  const { data } = jpeg.encode({ width, height, data: Buffer.alloc(row.length * height, row) }, 80);
  const buffer = isTurned ? Buffer.concat([data.subarray(0, 2), TURNED, data.subarray(2)]) : data;
  return { name: 'bands.jpg', mimeType: 'image/jpeg', buffer };
}

export async function choosePicture(
  page: Page,
  file: { name: string; mimeType: string; buffer: Buffer },
  entry = 'Photo library',
) {
  const chooser = page.waitForEvent('filechooser');
  await button(page, entry).click();
  await (await chooser).setFiles(file);
}

/** Moves fingers over the cropper, between places given from the middle of its guide. */
export async function touchCropper(page: Page, ...way: [from: Finger[], to: Finger[]]) {
  // Like everything that opens, it takes no touch for its first moment.
  await openedFully(page);
  await moveFingers(page.getByTestId('photo-cropper-guide'), ...way);
}

/** Counts React's renders from now on, as its developer tools would. Call it before the page loads. */
export async function countRenders(page: Page) {
  await page.addInitScript(`window.renders = 0;
    window.__REACT_DEVTOOLS_GLOBAL_HOOK__ = {
      renderers: new Map(),
      supportsFiber: true,
      inject: () => 1,
      onCommitFiberRoot: () => void (window.renders += 1),
      onCommitFiberUnmount() {},
    };`);
  return () => page.evaluate<number>('window.renders');
}
