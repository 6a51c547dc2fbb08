/*
 * Stores job leads for a member's company and finds their cards in the app. What addLead writes
 * and what jobCard looks for meet only in the title, built from the job id, so both must change
 * together. The result of accepted() can be passed as the fields that override a new request.
 */
import type { Page } from '@playwright/test';
import type { Fields } from '../local/firestore/values';
import type { Member } from './member';

export const minutesAgo = (minutes: number) => new Date(Date.now() - minutes * 60_000);

export const leadPath = (member: Member, jobId: string) =>
  `companies/${member.companyId}/leads/${jobId}`;

/** A new request from Jane Doe, unless the fields say otherwise. */
export function addLead(member: Member, jobId: string, fields: Fields = {}) {
  // One instant serves all three dates, and it lies ten minutes before the response date in
  // accepted().
  const offered = minutesAgo(30);
  return member.write(leadPath(member, jobId), {
    jobId,
    title: `Job ${jobId}`,
    description: 'The kitchen tap drips, and the valve below the sink is stuck.',
    postcode: 'PO1 2AB',
    consumerName: 'Jane Doe',
    status: 'OFFERED',
    closed: false,
    viewed: false,
    dateCreated: offered,
    dateOffered: offered,
    dateDisplayOrder: offered,
    ...fields,
  });
}

export const accepted = (): Fields => ({
  status: 'ACCEPTED',
  viewed: true,
  dateResponded: minutesAgo(20),
  consumerDetails: { email: 'jane@homeowners.example', phone: '07700900123' },
});

/** All tabs hold their lists at once: this is the one in view. */
export const shownList = (page: Page) =>
  page
    .getByTestId('jobs-list')
    .filter({ visible: true })
    .and(page.locator(':not([aria-hidden=true] *)'));

/**
 * Without the exact match, Job 1 would also find Job 12.
 */
export const jobCard = (page: Page, jobId: string) =>
  shownList(page).getByText(`Job ${jobId}`, { exact: true });
