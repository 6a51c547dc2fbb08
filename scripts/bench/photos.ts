// An album of many photos, beside one of few.
import type { Browser, Page } from '@playwright/test';
import { albumTile, photo, setAlbums, tiles } from '../../e2e/albums';
import { Member, signIn } from '../../e2e/member';
import { APP_PORT } from '../ports';
import { median, medians, PHONE, RUNS, slowPage } from './measure';

const FRAME_MS = 1000 / 60;

/** Each has an address of its own, as real ones have. */
const photos = (count: number) =>
  Array.from({ length: count }, (_, index) => {
    const item = photo(`${index}`);
    return { ...item, url: `${item.url}~${index}` };
  });

/** Runs in the page: from the tap until the first tile is drawn. */
async function timeToTiles(tile: HTMLElement) {
  const start = performance.now();
  tile.click();
  while (!document.querySelector('[data-testid=album-image-list-item-1-0]')) {
    await new Promise(requestAnimationFrame);
  }
  await new Promise(requestAnimationFrame);
  return performance.now() - start;
}

async function openAndLeave(page: Page, title: string) {
  const time = await albumTile(page, title).evaluate(timeToTiles);
  await page.getByTestId('album-overview-header').getByLabel('Back button').click();
  await tiles(page).first().waitFor({ state: 'detached' });
  return time;
}

/** Runs in the page: ten seconds of brisk scrolling, 25 points a frame. */
async function scrollDown(list: Element) {
  const frames: number[] = [];
  let last = await new Promise(requestAnimationFrame);
  for (let count = 0; count < 600; count++) {
    list.scrollTop += 25;
    const now = await new Promise(requestAnimationFrame);
    frames.push(now - last);
    last = now;
  }
  return frames;
}

export async function openAlbums(browser: Browser, few: number, many: number) {
  const member = await Member.create();
  // An album for each run: one that was open before comes from the client's memory.
  const titles = (name: string) => Array.from({ length: RUNS }, (_, run) => `${name} ${run}.`);
  const [small, large] = [titles('Few'), titles('Many')];
  await setAlbums(
    member,
    Object.fromEntries([
      ...small.map(title => [title, photos(few)]),
      ...large.map(title => [title, photos(many)]),
    ]),
  );
  const context = await browser.newContext({ ...PHONE, baseURL: `http://localhost:${APP_PORT}` });
  const page = await slowPage(context);
  await signIn(page, member);
  await page.getByText('Photos', { exact: true }).first().click();

  const pictures = new Set<string>();
  page.on('request', request => {
    if (/\/images\/.*~/.test(request.url())) pictures.add(request.url());
  });
  const [fewRows, manyRows] = await medians(
    () => openAndLeave(page, small.shift()!),
    () => openAndLeave(page, large.shift()!),
  );

  await albumTile(page, 'Many 0.').click();
  await tiles(page).first().waitFor();
  await page.waitForTimeout(1000);
  // All albums draw on the same addresses.
  const picturesAskedFor = pictures.size;
  const frames = await page.getByTestId('albums-images-list').evaluate(scrollDown);
  await context.close();

  const due = frames.reduce((sum, time) => sum + Math.round(time / FRAME_MS), 0);
  return {
    fewRows,
    manyRows,
    picturesAskedFor,
    usualFrame: median(frames),
    droppedPercent: 100 * (1 - frames.length / due),
  };
}
