import type { Accreditation, Attachment, CompanyAccreditation } from '@/schemas';
import { needsExpiryDate } from './statusRules';

interface Filled {
  expiryDate?: Date;
  /** A kept proof or a finished upload. A failed upload proves nothing. */
  hasProof: boolean;
}

export const isCreateFormValid = (entry: Accreditation, { expiryDate, hasProof }: Filled) =>
  (!entry.requiresApproval || hasProof) && (!needsExpiryDate(entry) || !!expiryDate);

export const isUpdateFormValid = (entry: Accreditation, form: Filled, now: Date) =>
  isCreateFormValid(entry, form) &&
  !(needsExpiryDate(entry) && form.expiryDate && form.expiryDate < now);

/** Whether the date or the kept proof differs from the record. */
export function differsFromRecord(
  entry: Accreditation,
  record: CompanyAccreditation,
  { expiryDate, proof }: { expiryDate?: Date; proof: Attachment[] },
) {
  const date = entry.canExpire ? expiryDate : undefined;
  return (
    date?.getTime() !== record.expiryDate?.getTime() ||
    proof.length !== record.proof?.length ||
    proof.some(({ reference }, index) => reference !== record.proof?.[index]?.reference)
  );
}

/** What the events say about a library entry. */
export const toEventParams = ({ canExpire, requiresApproval }: Accreditation) => ({
  canExpire,
  requiresApproval,
});
