import { addDays, addMonths, subMonths } from 'date-fns';
import type { Local } from '../../local';
import { putter } from './putter';

export function plantAccreditations(local: Local) {
  const put = putter(local);
  const now = new Date();
  for (const [accreditationId, registrationNumber, expires, status] of [
    [1, '604218', addMonths(now, 8), 'APPROVED'],
    [4, 'UV-22817', addDays(now, 20), 'APPROVED'],
    [5, undefined, undefined, 'PENDING'],
  ] as const) {
    const updatedDate = subMonths(now, 3);
    const type = status === 'APPROVED' ? 'APPROVED' : 'SUBMITTED';
    put(`companyAccreditations/${accreditationId}`, {
      accreditationId,
      isDeleted: false,
      status,
      modifiedDate: updatedDate,
      history: [{ platform: 'SALESFORCE', type, updatedDate }],
      ...(registrationNumber && { registrationNumber }),
      ...(expires && { expiryDate: expires, approvedDate: updatedDate, approvalType: 'AGENT' }),
    });
  }
}
