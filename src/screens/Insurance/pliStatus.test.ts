/*
 * Checks the status shown for a record, and which fact wins when several apply: a review state
 * comes before the answer, and the answer before the date.
 */
import { addDays } from 'date-fns/addDays';
import { type PLI, PliStatus } from '@/schemas';
import { getPliStatus } from './pliStatus';

const today = new Date(2024, 4, 9);
/**
 * A minute before midnight on 9 May, as months count from 0. A policy dated 9 May 00:00 must still
 * be active, because expiry is measured from the start of the day.
 */
const now = new Date(2024, 4, 9, 23, 59);

test.each<[string, PLI | undefined, string]>([
  ['no record', undefined, 'unknown'],
  ['the question unanswered', { status: PliStatus.SelfCertified }, 'unknown'],
  ['no policy', { active: false }, 'no-active-policy'],
  ['no expiry date', { active: true }, 'expired'],
  ['expired yesterday', { active: true, policyExpiryDate: addDays(today, -1) }, 'expired'],
  ['expires today', { active: true, policyExpiryDate: today }, 'active'],
  [
    'a rejected upload outranks a policy in date',
    { active: true, policyExpiryDate: addDays(today, 9), status: PliStatus.UploadRejected },
    'upload-rejected',
  ],
  [
    'a review outranks the answer "No"',
    { active: false, status: PliStatus.AwaitingUploadReview },
    'pending-review',
  ],
])('%s', (_case, pli, expected) => expect(getPliStatus(pli, now)).toBe(expected));
