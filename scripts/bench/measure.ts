import fs from 'node:fs';
import path from 'node:path';
import type { Browser, BrowserContext, Page } from '@playwright/test';

export const median = (values: number[]) =>
  [...values].sort((a, b) => a - b)[Math.floor(values.length / 2)]!;

const SLOWED = 4;

/** A page whose processor is as slow as a modest phone's. */
export async function slowPage(context: BrowserContext): Promise<Page> {
  const page = await context.newPage();
  const session = await context.newCDPSession(page);
  await session.send('Emulation.setCPUThrottlingRate', { rate: SLOWED });
  return page;
}

/** Milliseconds from opening the address until the text is drawn, on a cold start. */
export async function timeToText(
  browser: Browser,
  url: string,
  text: string,
  storageState?: Parameters<Browser['newContext']>[0] extends infer O
    ? O extends { storageState?: infer S }
      ? S
      : never
    : never,
): Promise<number> {
  const context = await browser.newContext({
    viewport: { width: 390, height: 844 },
    ...(storageState ? { storageState } : {}),
  });
  const page = await slowPage(context);
  const started = Date.now();
  await page.goto(url, { waitUntil: 'commit' });
  await page.getByText(text, { exact: true }).first().waitFor();
  const time = Date.now() - started;
  await context.close();
  return time;
}

function sizeOf(folder: string, ending: string): number {
  return fs
    .readdirSync(folder, { recursive: true, encoding: 'utf8' })
    .filter(file => file.endsWith(ending))
    .reduce((sum, file) => sum + fs.statSync(path.join(folder, file)).size, 0);
}

export const megabytes = (folder: string, ending: string) =>
  (sizeOf(folder, ending) / 1e6).toFixed(2);
