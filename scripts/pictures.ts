// Makes the README's strip of screens from the app that `npm start` is serving.
import fs from 'node:fs';
import type { Page } from '@playwright/test';
import { chatRows, openInbox, skipGuide } from '../e2e/chats';
import { signIn } from '../e2e/member';
import { launchBrowser } from './browser.mjs';
import { APP_PORT, stop } from './ports';

const FILE = 'docs/screens.png';
const APP = `http://localhost:${APP_PORT}`;
const PHONE = { width: 390, height: 800 };
/** The width of a screen in the strip, in pixels. */
const WIDTH = 440;

const shown = (page: Page, text: string) =>
  page.getByText(text, { exact: true }).filter({ visible: true }).last();

/** Starts the app anew, opens a tab and taps the texts one after the other. */
async function tapThrough(page: Page, tab: string, ...texts: string[]) {
  await page.goto('/');
  await page.getByLabel(`${tab} tab`).click();
  for (const text of texts) await shown(page, text).click();
}

/** Each opens its screen and waits for what it has to show. */
const SCREENS: ((page: Page) => Promise<void>)[] = [
  async page => {
    await page.getByLabel('Jobs tab').click();
    await page.getByTestId('InAppMessagingInfoBox-close').click();
    await shown(page, 'Leak under the bath').waitFor();
  },
  async page => {
    await openInbox(page);
    await chatRows(page).filter({ hasText: 'Sunita Rao' }).click();
    await page.getByTestId('message').first().waitFor();
  },
  async page => {
    await tapThrough(
      page,
      'More',
      'Quoting and invoicing',
      'Underfloor heating, kitchen extension',
    );
    await page.locator('canvas').first().waitFor();
  },
  async page => {
    await tapThrough(page, 'Opportunities');
    await shown(page, 'Boiler keeps cutting out').waitFor();
  },
  async page => {
    await tapThrough(page, 'More', 'My profile', 'Photos', 'Bathrooms');
    await shown(page, 'Add photos').waitFor();
  },
  async page => {
    await tapThrough(page, 'Insights');
    await shown(page, 'Phone Calls').waitFor();
  },
];

/** A picture of the screen once it has stopped changing. */
async function stillPicture(page: Page) {
  await page.mouse.move(0, 0);
  let last: Buffer = Buffer.of();
  for (let look = 0; look < 30; look++) {
    const picture = await page.screenshot();
    if (picture.equals(last)) return picture;
    last = picture;
    await page.waitForTimeout(1000);
  }
  throw new Error(`${page.url()} does not come to rest.`);
}

const strip = (pictures: Buffer[]) => `
  <!doctype html>
  <style>
    body { margin: 0; padding: 4px; width: max-content; display: flex; align-items: start; gap: 24px }
    img { width: ${WIDTH}px; border: 8px solid #1c2536; border-radius: 32px }
  </style>
  ${pictures.map(picture => `<img src="data:image/png;base64,${picture.toString('base64')}">`).join('')}`;

await fetch(APP).catch(() => stop('The app is not running: start it with `npm start` first.'));

const browser = await launchBrowser();
try {
  const page = await browser.newPage({
    baseURL: APP,
    viewport: PHONE,
    deviceScaleFactor: WIDTH / PHONE.width,
  });
  // The first visit waits for the bundle to be built.
  page.setDefaultNavigationTimeout(180_000);
  await skipGuide(page);
  await page.addInitScript(`localStorage.setItem('quotesAndInvoicesGuideViewed', 'true')`);
  await signIn(page, { email: 'sam@hartleyplumbing.example', password: 'any' });

  const pictures: Buffer[] = [];
  for (const open of SCREENS) {
    await open(page);
    pictures.push(await stillPicture(page));
  }

  const sheet = await browser.newPage();
  await sheet.setContent(strip(pictures));
  await sheet.locator('body').screenshot({ path: FILE, omitBackground: true });
  console.log(`${FILE}: ${Math.round(fs.statSync(FILE).size / 1000)} kB`);
} finally {
  await browser.close();
}
