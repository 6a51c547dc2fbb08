// The jobs list of a member who is signed in already.
import { setTimeout as wait } from 'node:timers/promises';
import type { Browser, BrowserContext, Page } from '@playwright/test';
import { accepted, addLead, jobCard, minutesAgo, shownList } from '../../e2e/leads';
import { Member, signIn } from '../../e2e/member';
import type { Fields } from '../../local/firestore/values';
import { APP_PORT } from '../ports';
import { median, PHONE, slowPage, timeToText } from './measure';

const APP = `http://localhost:${APP_PORT}`;
const FRAME_MS = 1000 / 60;

/** The usual firm after a while: jobs 10 to 14 are open, all others are done. */
export const fiveOpen = (age: number): Fields => ({
  ...accepted(),
  acceptedStatus: age >= 10 && age < 15 ? 'INTERESTED' : 'COMPLETED',
});

export async function signedInWith(
  browser: Browser,
  leads: number,
  fieldsOf: (age: number) => Fields = () => ({}),
): Promise<BrowserContext> {
  const member = await Member.create();
  for (let age = 0; age < leads; age++) {
    await addLead(member, `${age}`, { ...fieldsOf(age), dateDisplayOrder: minutesAgo(age) });
  }
  const context = await browser.newContext({ ...PHONE, baseURL: APP });
  // Every start opens on Jobs.
  await context.addInitScript(`localStorage.removeItem('shouldShowInsightsAsInitialTab')`);
  const page = await context.newPage();
  await signIn(page, member);
  await shownList(page).waitFor();
  await page.close();
  return context;
}

/** As on a phone's line: whatever the app asks the services for is answered so much later. */
export const delayAnswers = (context: BrowserContext, milliseconds: number) =>
  context.route(
    ({ port }) => port !== `${APP_PORT}`,
    async route => {
      await wait(milliseconds);
      await route.continue();
    },
  );

export async function timeToScreen(context: BrowserContext, text: string) {
  const page = await slowPage(context);
  const time = await timeToText(page, APP, text);
  await page.close();
  return time;
}

async function loadAll(page: Page, leads: number) {
  while ((await jobCard(page, `${leads - 1}`).count()) === 0) {
    await shownList(page).evaluate(list => {
      list.scrollTop = list.scrollHeight;
    });
    await page.waitForTimeout(50);
  }
}

/** Runs in the page: ten seconds of brisk scrolling, 25 points a frame. */
async function scrollUp(list: Element) {
  const frames: { time: number; isBlank: boolean }[] = [];
  const { left, top, width } = list.getBoundingClientRect();
  let last = await new Promise(requestAnimationFrame);
  for (let count = 0; count < 600; count++) {
    list.scrollTop -= 25;
    const now = await new Promise(requestAnimationFrame);
    // Two places, because one may fall between two cards.
    const isBlank = [2, 22].every(
      y => !document.elementFromPoint(left + width / 2, top + y)?.closest('[data-testid=job-card]'),
    );
    frames.push({ time: now - last, isBlank });
    last = now;
  }
  return frames;
}

export async function scrollLeads(context: BrowserContext, leads: number) {
  const page = await slowPage(context);
  await page.goto(APP);
  await loadAll(page, leads);
  const frames = await shownList(page).evaluate(scrollUp);

  const session = await context.newCDPSession(page);
  await session.send('HeapProfiler.collectGarbage');
  const { usedSize } = await session.send('Runtime.getHeapUsage');
  await page.close();

  const due = frames.reduce((sum, { time }) => sum + Math.round(time / FRAME_MS), 0);
  return {
    usualFrame: median(frames.map(({ time }) => time)),
    droppedPercent: 100 * (1 - frames.length / due),
    blankPercent: (100 * frames.filter(({ isBlank }) => isBlank).length) / frames.length,
    megabytes: usedSize / 1e6,
  };
}
