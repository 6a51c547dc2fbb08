/*
 * Plays the homeowner and reads the stored channels through the control desk, and prepares a page
 * for the inbox; the flag and the guide's mark are set before the sign-in.
 */
import type { Page } from '@playwright/test';
import { controlDesk, type Member, setRemoteConfig } from './member';
import { tab } from './screen';

interface Channel {
  id: string;
  members: string[];
  messages: { text: string; userId: string }[];
}

/** The lead's homeowner writes. Gives the id of the channel. */
export async function say(
  { companyId }: Member,
  jobId: string,
  text: string,
  more: { imageUrl?: string; online?: boolean } = {},
) {
  const { id } = await controlDesk<{ id: string }>('POST', '/chat', {
    companyId,
    jobId,
    text,
    ...more,
  });
  return id;
}

export const channelsOf = ({ companyId }: Member) =>
  controlDesk<Channel[]>('GET', `/chat?companyId=${companyId}`);

/**
 * All members go into one call, as a single list of company ids joined by commas.
 */
export const enableChat = (page: Page, ...members: Member[]) =>
  setRemoteConfig(page, { chat_test_companies: members.map(({ companyId }) => companyId).join() });

/**
 * Init scripts run in frames too; the check limits this one to the page itself.
 */
export const skipGuide = (page: Page) =>
  page.addInitScript(`if (window === top) localStorage.setItem('chatGuideViewed', 'true')`);

export const chatRows = (page: Page) => page.getByTestId('channel-preview');

export const openInbox = (page: Page) => tab(page, 'Inbox').click();
