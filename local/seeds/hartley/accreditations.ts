/*
 * Writes five accreditation documents for the firm, one for each row of a table, with dates
 * counted from the moment of planting so that the statuses still fit on a later day. A row gives
 * the status and the days since submission; the loop derives the review date, proof, history and
 * approval fields from them.
 */
import { addDays, addMonths, subDays } from 'date-fns';
import type { Local } from '../../local';
import { dateAgo } from './dateAgo';
import { HARTLEY_ID, putter } from './putter';

/** Active, expired, about to expire, in review and rejected. */
export function plantAccreditations(local: Local) {
  const put = putter(local);
  const now = new Date();
  for (const [accreditationId, status, daysAgo, fileName, expiryDate, registrationNumber] of [
    [1, 'APPROVED', 120, 'Gas registration card.pdf', addMonths(now, 8), '604218'],
    [3, 'APPROVED', 380, 'Oil technician certificate.pdf', subDays(now, 12)],
    [4, 'APPROVED', 340, 'Unvented certificate.pdf', addDays(now, 20), 'UV-22817'],
    [5, 'PENDING', 1, 'Level 3 diploma.pdf'],
    [7, 'REJECTED', 6, 'Course booking.pdf', addMonths(now, 11)],
  ] as const) {
    const submitted = dateAgo(daysAgo);
    // A review falls two days after the submission: the rejected row, sent 6 days ago, was
    // reviewed 4 days ago. A pending row has no review, so modifiedDate falls back to the
    // submission and the history keeps one entry.
    const reviewed = status === 'PENDING' ? undefined : dateAgo(daysAgo - 2);
    // A row without a registration number or expiry date gets no such field, rather than one set
    // to undefined.
    put(`companyAccreditations/${accreditationId}`, {
      accreditationId,
      isDeleted: false,
      status,
      modifiedDate: reviewed ?? submitted,
      proof: [
        {
          fileName,
          fileSize: 180_000 + accreditationId * 41_000,
          mimeType: 'application/pdf',
          reference: `${HARTLEY_ID}/accreditations/${accreditationId}/seeded`,
          uploadedDate: submitted,
        },
      ],
      history: [
        { platform: 'TRADE_APP', type: 'SUBMITTED', updatedDate: submitted },
        ...(reviewed ? [{ platform: 'SALESFORCE', type: status, updatedDate: reviewed }] : []),
      ],
      ...(registrationNumber && { registrationNumber }),
      ...(expiryDate && { expiryDate }),
      ...(status === 'APPROVED' && { approvedDate: reviewed, approvalType: 'AGENT' }),
    });
  }
}
