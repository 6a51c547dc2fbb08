import { format } from 'date-fns/format';
import { QuoteStatus } from '@/schemas';

const PILL_VARIANTS = {
  [QuoteStatus.DRAFT]: 'default',
  [QuoteStatus.SHARED]: 'info',
  [QuoteStatus.PAID]: 'success',
  [QuoteStatus.OVERDUE]: 'warning',
} as const;

export const getStatusPillVariant = (status: QuoteStatus) => PILL_VARIANTS[status];

/** A stored value as a word: "OVERDUE" gives "Overdue". */
export const formatLabel = (value: string) =>
  (value.charAt(0) + value.slice(1).toLowerCase()).replace('_', ' ');

export const quoteDateFormatter = (date?: Date) => (date ? format(date, 'd MMM') : '');

export const vatFormatter = (vatRate: number) => `VAT @ ${vatRate}%`;

/** The legacy record breaks its lines with HTML. */
export const toAddressLine = (displayAddress: string) =>
  displayAddress
    .split(/<br\s*\/?>/i)
    .map(line => line.replace(/^[\s,]+|[\s,]+$/g, ''))
    .filter(Boolean)
    .join(', ');
