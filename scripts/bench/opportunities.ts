// The filter sheet over a full jobs board.
import type { Browser } from '@playwright/test';
import { Board, openBoard } from '../../e2e/board';
import { signIn } from '../../e2e/member';
import { APP_PORT } from '../ports';
import { medians, PHONE, slowDown } from './measure';

/** Runs in the page: from the tick until the sheet has been drawn with its new counts. */
async function timeTick(row: HTMLElement) {
  const sheet = row.closest('[role=dialog]')!;
  const before = sheet.textContent;
  const start = performance.now();
  row.click();
  do await new Promise(requestAnimationFrame);
  while (sheet.textContent === before);
  return performance.now() - start;
}

export async function tickFilter(browser: Browser, jobs: number) {
  const board = await Board.create();
  for (let index = 0; index < jobs; index++) {
    await board.addJob(`${index}`, {
      categoryId: index % 12,
      category: `Trade ${index % 12}`,
      preferredStart: { label: `Start ${index % 7}`, level: 1, option: `START_${index % 7}` },
      interestedTradesCount: index % 3,
    });
  }
  const context = await browser.newContext({ ...PHONE, baseURL: `http://localhost:${APP_PORT}` });
  const page = await context.newPage();
  await signIn(page, board.member);
  await openBoard(page);
  await slowDown(page);
  await page.getByRole('link', { name: 'Filter' }).click();
  const row = page.getByRole('checkbox', { name: 'Trade 3 ' });
  const [time] = await medians(() => row.evaluate(timeTick));
  await context.close();
  return time;
}
