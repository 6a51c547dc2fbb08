import { addHours } from 'date-fns/addHours';
import { GIVE_FEEDBACK_URL } from '@/config';
import type { Lead, ReviewRequest } from '@/schemas';

export interface ReviewRequestInput {
  name: string;
  email: string;
  phone: string;
  jobId?: string;
  categoryId?: number;
  uniqueName?: string;
}

type RequestListRow = { type: 'request'; data: ReviewRequest } | { type: 'lead'; data: Lead };

/**
 * Newest first. A lead isn't offered once a request for its job is stored, whether or not that request
 * is shown yet; so no lead is offered until the requests are known.
 */
export function mergeRequestRows(
  requests?: ReviewRequest[],
  leads: Lead[] = [],
  shownRequests = Number.POSITIVE_INFINITY,
) {
  if (!requests) return [];
  const requestedJobs = new Set(requests.map(({ jobId }) => jobId).filter(Boolean));
  const rows: RequestListRow[] = [
    ...leads
      .filter(({ jobId }) => !requestedJobs.has(jobId))
      .map(data => ({ type: 'lead' as const, data })),
    ...requests.slice(0, shownRequests).map(data => ({ type: 'request' as const, data })),
  ];
  // Reversed afterwards, so that of two rows of the same time the request comes first.
  return rows.sort((a, b) => a.data.dateCreated.getTime() - b.data.dateCreated.getTime()).reverse();
}

export const requestKey = ({ id, fullName, phone, email }: ReviewRequest) =>
  id || [fullName, phone, email].join('-');

/** For how many milliseconds a customer is still left in peace after the lead or the request. */
export const restOfFirstDay = (dateCreated: Date, now: Date) =>
  Math.max(addHours(dateCreated, 24).getTime() - now.getTime(), 0);

export function requestedVia({ email, phone }: Pick<ReviewRequest, 'email' | 'phone'>) {
  if (!email) return 'phone';
  return phone ? 'email & phone' : 'email';
}

/** A whole UK postcode without blanks; the group is its outward code. */
const POSTCODE_REGEX =
  /([a-z]\d{1,2}|[a-z][a-hj-y]\d{1,2}|[a-z]\d[a-z]|[a-z][a-hj-y]\d[a-z]?)\d[a-z]{2}/i;

export const extractStartOfPostCode = (postcode = '') =>
  POSTCODE_REGEX.exec(postcode.replace(/\s/g, ''))?.[1] ?? '';

const copyLinkUTMParameters =
  'utm_source=members_area&utm_medium=link&utm_campaign=review_reminder&utm_content=ttr_id';

export const reviewLink = (tradeId: number) =>
  `${GIVE_FEEDBACK_URL}/${tradeId || ''}?${copyLinkUTMParameters}`;
