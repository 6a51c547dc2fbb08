// Opening a chat from the inbox.
import type { Browser } from '@playwright/test';
import { chatRows, enableChat, openInbox, say, skipGuide } from '../../e2e/chats';
import { accepted, addLead } from '../../e2e/leads';
import { Member, signIn } from '../../e2e/member';
import { APP_PORT } from '../ports';
import { medians, PHONE, slowDown } from './measure';

/** Runs in the page: from the tap on the row until its messages are drawn. */
async function timeToMessages(row: HTMLElement) {
  const start = performance.now();
  row.click();
  // Any message on the page ends this loop, so the previous chat must be gone before the next tap.
  while (!document.querySelector('[data-testid=message-text]'))
    await new Promise(requestAnimationFrame);
  // The loop sees the messages before their frame is painted; the next callback comes after it.
  await new Promise(requestAnimationFrame);
  return performance.now() - start;
}

/** The milliseconds that a channel takes to open, for each number of messages. */
export async function openChannels(browser: Browser, ...sizes: number[]): Promise<number[]> {
  const member = await Member.create();
  // The chats are filled before the browser opens, so none of this work is timed.
  for (const size of sizes) {
    await addLead(member, `${size}`, { ...accepted(), consumerName: `Writer of ${size}.` });
    for (let count = 1; count <= size; count++) {
      await say(member, `${size}`, `Message ${count}: could you come and have a look this week?`);
    }
  }
  const context = await browser.newContext({ ...PHONE, baseURL: `http://localhost:${APP_PORT}` });
  const page = await context.newPage();
  await enableChat(page, member);
  await skipGuide(page);
  await signIn(page, member);
  await openInbox(page);
  // Slowed only now, since signing in and the guide are not measured.
  await slowDown(page);

  const times = await medians(
    ...sizes.map(size => async () => {
      // The full stop keeps one size from matching another that starts with the same digits:
      // "Writer of 25." is not in "Writer of 250."
      const row = chatRows(page).filter({ hasText: `Writer of ${size}.` });
      const time = await row.evaluate(timeToMessages);
      await page.getByLabel('Back button').click();
      // Waits until the old list has left the page, or the next measurement would find its
      // messages at once.
      await page.getByTestId('message-list').waitFor({ state: 'detached' });
      return time;
    }),
  );
  await context.close();
  return times;
}
