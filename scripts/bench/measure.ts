import fs from 'node:fs';
import path from 'node:path';
import type { BrowserContext, BrowserContextOptions, Page } from '@playwright/test';

/** The processor is slowed by this factor, to that of a modest phone. */
const SLOWED = 4;
const RUNS = 7;

export const PHONE: BrowserContextOptions = { viewport: { width: 390, height: 844 } };

export function median(values: number[]): number {
  return [...values].sort((a, b) => a - b)[Math.floor(values.length / 2)] ?? Number.NaN;
}

/** Only after the log-in: when its popup closes, the browser runs at full speed again. */
export async function slowDown(page: Page) {
  const session = await page.context().newCDPSession(page);
  await session.send('Emulation.setCPUThrottlingRate', { rate: SLOWED });
}

/** A page that needs no log-in. */
export async function slowPage(context: BrowserContext): Promise<Page> {
  const page = await context.newPage();
  await slowDown(page);
  return page;
}

/** Opens the address and gives the milliseconds until the text is drawn, by the page's own clock. */
export async function timeToText(page: Page, url: string, text: string): Promise<number> {
  await page.addInitScript(`window.drawn = new Promise(resolve => {
    new MutationObserver((_, observer) => {
      if (!document.body?.textContent.includes(${JSON.stringify(text)})) return;
      observer.disconnect();
      requestAnimationFrame(() => resolve(performance.now()));
    }).observe(document, { childList: true, characterData: true, subtree: true });
    setTimeout(() => resolve(NaN), 30000);
  })`);
  await page.goto(url, { waitUntil: 'commit' });
  const time = await page.evaluate<number>('window.drawn');
  if (Number.isNaN(time)) throw new Error(`"${text}" did not show at ${url}.`);
  return time;
}

type Measurement = () => Promise<number>;

/** The median of each measurement. They take turns, so that a busy moment slows all alike. */
export async function mediansOf(runs: number, ...measurements: Measurement[]): Promise<number[]> {
  const values = measurements.map((): number[] => []);
  for (let run = 0; run < runs; run++) {
    for (const [index, measure] of measurements.entries()) values[index]!.push(await measure());
  }
  return values.map(median);
}

export const medians = (...measurements: Measurement[]) => mediansOf(RUNS, ...measurements);

/** The size in megabytes of a folder's files with the given ending. */
export function megabytes(folder: string, ending: string): number {
  const bytes = fs
    .readdirSync(folder, { recursive: true, encoding: 'utf8' })
    .filter(file => file.endsWith(ending))
    .reduce((sum, file) => sum + fs.statSync(path.join(folder, file)).size, 0);
  return bytes / 1e6;
}

/** How many of the scripts that the page has loaded so far hold the pattern. */
export function countScripts(page: Page, pattern: RegExp) {
  const scripts: Promise<string>[] = [];
  page.on('response', response => {
    if (response.request().frame() === page.mainFrame() && /\.(js|bundle)\b/.test(response.url())) {
      scripts.push(response.text().catch(() => ''));
    }
  });
  return async () => (await Promise.all(scripts)).filter(script => pattern.test(script)).length;
}
