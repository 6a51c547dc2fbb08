/*
 * Stores the firm's reviews and two requests for a review. The reviews come from REVIEW_ROWS, and
 * a row's position decides its id, category, postcode and which contact details the reviewer has,
 * so moving a row changes all of these. The requests take their job and contact details from the
 * leads instead.
 */
import { contactDetailsOf } from '../../backEnd/leads';
import type { Local } from '../../local';
import { dateAgo } from './dateAgo';
import { leadOfCustomer } from './leads';
import { HARTLEY_ID, putter } from './putter';
import { REVIEW_ROWS } from './reviewRows';

const POSTCODES = ['BS6', 'BS7', 'BS3', 'BS9'];

/** Most reviewers can be reached: some only by landline or by e-mail, and one not at all. */
function reviewerContacts(consumerName: string, index: number) {
  const { email, phone } = contactDetailsOf({ consumerName });
  // These positions count from 0, so index 4 is review-5. The early returns leave the missing
  // details out altogether.
  if (index === 4) return { phoneNumber: '01174960123' };
  if (index === 6) return { email };
  if (index === 8) return {};
  return { email, mobileNumber: phone };
}

export function plantReviews(local: Local) {
  const put = putter(local);
  for (const [
    index,
    [days, firstName, lastName, title, review, rating, reply],
  ] of REVIEW_ROWS.entries()) {
    const id = `review-${index + 1}`;
    const [qualityOfWorkmanship, tidiness, reliabilityAndTimekeeping, courtesy] = rating;
    // A review is published a day after it was created. Postcodes repeat every four rows, so index
    // 5 gets BS7, and an odd index gets category 120. Without a reply the spread adds nothing, and
    // the document has no tradeReply field.
    put(`reviews/${id}`, {
      id,
      companyId: HARTLEY_ID,
      categoryId: index % 2 ? 120 : 100,
      dateCreated: dateAgo(days),
      datePublished: dateAgo(days - 1),
      rating: { qualityOfWorkmanship, tidiness, reliabilityAndTimekeeping, courtesy },
      recommendTrade: qualityOfWorkmanship > 5,
      title,
      review,
      reviewer: {
        firstName,
        lastName,
        postcode: POSTCODES[index % POSTCODES.length]!,
        ...reviewerContacts(`${firstName} ${lastName}`, index),
      },
      type: 'WORK_CARRIED_OUT',
      tradeReplyStatus: reply ? 'PUBLISHED' : 'NO_TRADE_REPLY',
      ...(reply && { tradeReply: reply }),
    });
  }

  for (const [id, name, days, sent] of [
    ['request-1', 'Ibrahim Saleh', 16, false],
    ['request-2', 'Lucy Harcourt', 24, true],
  ] as const) {
    // The name has to belong to one of the planted leads, since the job, category and uniqueName
    // are read from it.
    const lead = leadOfCustomer(name);
    const { jobId, categoryId, uniqueName } = lead;
    const dateCreated = dateAgo(days);
    put(`reviewRequests/${id}`, {
      id,
      fullName: name,
      ...contactDetailsOf(lead),
      sent,
      dateCreated,
      jobId,
      categoryId,
      uniqueName,
    });
  }
}
