import fs from 'node:fs';
import path from 'node:path';
import type { Browser, BrowserContext, BrowserContextOptions, Page } from '@playwright/test';

/** The processor is slowed by this factor, to that of a modest phone. */
const SLOWED = 4;

export const PHONE: BrowserContextOptions = { viewport: { width: 390, height: 844 } };

export function median(values: number[]): number {
  return [...values].sort((a, b) => a - b)[Math.floor(values.length / 2)] ?? Number.NaN;
}

export async function slowPage(context: BrowserContext): Promise<Page> {
  const page = await context.newPage();
  const session = await context.newCDPSession(page);
  await session.send('Emulation.setCPUThrottlingRate', { rate: SLOWED });
  return page;
}

/** The median time in milliseconds from opening the address on a cold start until the text shows. */
export async function timeToText(
  browser: Browser,
  url: string,
  text: string,
  { runs = 7, ...options }: BrowserContextOptions & { runs?: number } = {},
): Promise<number> {
  const times: number[] = [];
  for (let run = 0; run < runs; run++) {
    const context = await browser.newContext({ ...PHONE, ...options });
    const page = await slowPage(context);
    const started = performance.now();
    await page.goto(url, { waitUntil: 'commit' });
    await page.getByText(text, { exact: true }).first().waitFor();
    times.push(performance.now() - started);
    await context.close();
  }
  return median(times);
}

/** The size in megabytes of a folder's files with the given ending. */
export function megabytes(folder: string, ending: string): number {
  const bytes = fs
    .readdirSync(folder, { recursive: true, encoding: 'utf8' })
    .filter(file => file.endsWith(ending))
    .reduce((sum, file) => sum + fs.statSync(path.join(folder, file)).size, 0);
  return bytes / 1e6;
}
