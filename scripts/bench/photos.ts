// An album of many photos, beside one of few.
import { randomBytes } from 'node:crypto';
import type { Browser, Page } from '@playwright/test';
import jpeg from 'jpeg-js';
import { albumTile, photo, setAlbums, tiles } from '../../e2e/albums';
import { Member, signIn } from '../../e2e/member';
import { PORTS, STORAGE_BUCKET } from '../../local/addresses';
import { APP_PORT } from '../ports';
import { median, mediansOf, PHONE, slowDown } from './measure';

const FRAME_MS = 1000 / 60;

/** With seven the ratio went from 1.1 to 1.7 between two benchmarks. */
const RUNS = 21;

const PHOTO_PATH = 'bench/photo';

/** A JPEG, as members' photos are. The seeds are drawings, which a browser paints on its main thread. */
async function storePhoto() {
  const { data } = jpeg.encode({ width: 800, height: 600, data: randomBytes(800 * 600 * 4) }, 85);
  const head = '--part\r\nContent-Type: application/json\r\n\r\n{"contentType":"image/jpeg"}\r\n';
  const response = await fetch(
    `http://localhost:${PORTS.storage}/v0/b/${STORAGE_BUCKET}/o?name=${PHOTO_PATH}`,
    {
      method: 'POST',
      headers: {
        Authorization: 'Bearer owner',
        'Content-Type': 'multipart/related; boundary=part',
      },
      body: new Blob([
        head,
        '--part\r\nContent-Type: image/jpeg\r\n\r\n',
        new Uint8Array(data),
        '\r\n--part--',
      ]),
    },
  );
  if (!response.ok) throw new Error(`Storing the photo: ${await response.text()}`);
}

/** Each has an address of its own, as real ones have. */
const photos = (count: number) =>
  Array.from({ length: count }, (_, index) =>
    photo(`${index}`, { url: `http://localhost:${PORTS.services}/images/${PHOTO_PATH}~${index}` }),
  );

/** Runs in the page: from the tap until React has made the first tile, finer than a frame. */
function timeToTiles(tile: HTMLElement) {
  return new Promise<number>(resolve => {
    const start = performance.now();
    new MutationObserver((_, observer) => {
      if (!document.querySelector('[data-testid=album-image-list-item-1-0]')) return;
      observer.disconnect();
      resolve(performance.now() - start);
    }).observe(document, { childList: true, subtree: true });
    tile.click();
  });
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
  await storePhoto();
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
  const page = await context.newPage();
  await signIn(page, member);
  await page.getByText('Photos', { exact: true }).first().click();
  await slowDown(page);

  const pictures = new Set<string>();
  page.on('request', request => {
    if (/\/images\/.*~/.test(request.url())) pictures.add(request.url());
  });
  const [fewRows, manyRows] = await mediansOf(
    RUNS,
    () => openAndLeave(page, small.shift()!),
    () => openAndLeave(page, large.shift()!),
  );

  await albumTile(page, 'Many 0.').click();
  await tiles(page).first().waitFor();
  await page.waitForTimeout(1000);
  // All albums draw on the same addresses.
  const picturesAskedFor = pictures.size;
  const isDrawn = (image: HTMLImageElement) => image.naturalWidth > 0;
  if (!(await tiles(page).first().locator('img').evaluate(isDrawn))) {
    throw new Error('The album shows no pictures.');
  }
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
