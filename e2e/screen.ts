// Finding things on the screen, where the screens beneath the open one are still there, hidden.
import type { Locator, Page } from '@playwright/test';
import { expect, type Member } from './member';

export const buttons = (within: Page | Locator, name: string) =>
  within.getByRole('button', { name, exact: true }).filter({ visible: true });

/** Of two with one name the one on top: a sheet that is closing lies beneath the one that opens. */
export const button = (within: Page | Locator, name: string) => buttons(within, name).last();

export const shownExactly = (page: Page, text: string) =>
  page.getByText(text, { exact: true }).filter({ visible: true });

export const goBack = (page: Page) =>
  page.getByLabel('Back button').filter({ visible: true }).last().click();

export const tab = (page: Page, name: string) => page.getByRole('button', { name: `${name} tab` });

export const expectTab = (page: Page, name: string) =>
  expect(tab(page, name)).toHaveAttribute('aria-current', 'page');

/** The app can be reached only once it has stored its push token, a moment after the log-in. */
export const followLink = (member: Member, url: string) =>
  expect.poll(() => member.openLink(url)).toEqual({ delivered: true });

/** The browser can lose the order to close a tab while that is still on its way to its page. */
export async function closeTab(opened: Page) {
  await opened.waitForURL(/^http/);
  await opened.close();
}

/** Collects the addresses that the app hands to other apps from now on, and opens none. */
export async function catchLinks(page: Page) {
  const handedOver: string[] = [];
  await page.exposeFunction('handOver', (url: string) => void handedOver.push(url));
  await page.evaluate('window.open = url => (window.handOver(url), {})');
  return handedOver;
}

/** Leaves the app for another one, and comes back. */
export const comeBack = (page: Page) =>
  page.evaluate(() => {
    for (const value of ['hidden', 'visible']) {
      Object.defineProperty(document, 'visibilityState', { value, configurable: true });
      document.dispatchEvent(new Event('visibilitychange'));
    }
  });

/** For a field that selects its text when it gets the focus: it does so a moment later. */
export async function typeInto(field: Locator, text: string) {
  await field.focus();
  await field.evaluate(() => new Promise(selected => setTimeout(selected)));
  await field.pressSequentially(text);
}

/**
 * A quick double tap where the target lies: the second one meets whatever is there by then. Both go
 * their way without waiting for the app, as a finger does.
 */
export async function doubleTap(target: Locator, pause = 200) {
  await target.click({ trial: true });
  const { x, y, width, height } = (await target.boundingBox())!;
  const page = target.page();
  const tap = () => page.mouse.click(x + width / 2, y + height / 2);
  const first = tap();
  await page.waitForTimeout(pause);
  await Promise.all([first, tap()]);
}

export type Finger = [x: number, y: number];

/** Moves fingers over the page, between places given from the middle of the target. */
export async function moveFingers(target: Locator, from: Finger[], to: Finger[]) {
  const { x, y, width, height } = (await target.boundingBox())!;
  const session = await target.page().context().newCDPSession(target.page());
  const at = (progress: number) =>
    from.map(([startX, startY], id) => ({
      id,
      x: x + width / 2 + startX + (to[id]![0] - startX) * progress,
      y: y + height / 2 + startY + (to[id]![1] - startY) * progress,
    }));
  await session.send('Input.dispatchTouchEvent', { type: 'touchStart', touchPoints: at(0) });
  for (let step = 1; step <= 20; step++) {
    await session.send('Input.dispatchTouchEvent', {
      type: 'touchMove',
      touchPoints: at(step / 20),
    });
  }
  await session.send('Input.dispatchTouchEvent', { type: 'touchEnd', touchPoints: [] });
  await session.detach();
}

/** What has just opened takes no press. Playwright waits for that by itself, but not within a frame. */
export const openedFully = (page: Page) => expect(page.getByTestId('tap-shield')).toHaveCount(0);

/** Gives a browser the system bars of a phone, which move what lies at the edges. */
export async function showSystemBars(page: Page, top = 24, bottom = 48) {
  const devTools = await page.context().newCDPSession(page);
  await devTools.send('Emulation.setSafeAreaInsetsOverride', { insets: { top, bottom } });
}
