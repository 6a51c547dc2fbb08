import { addMinutes } from 'date-fns/addMinutes';
import { isSameDay } from 'date-fns/isSameDay';
import { startOfDay } from 'date-fns/startOfDay';
import { type Quote, QuoteStatus } from '@/schemas';

/** In minutes. */
const PDF_GENERATION_TIMEOUT = 15;

export const hasPDFGenerationFailed = ({ pdfReference, lastUpdatedAt }: Quote) =>
  !pdfReference &&
  lastUpdatedAt !== undefined &&
  new Date() > addMinutes(lastUpdatedAt, PDF_GENERATION_TIMEOUT);

export function getDateFieldForStatus(quote: Quote): Date {
  const date = {
    [QuoteStatus.DRAFT]: undefined,
    [QuoteStatus.SHARED]: quote.lastSharedDate,
    [QuoteStatus.PAID]: quote.invoicePaidDate,
    [QuoteStatus.OVERDUE]: quote.invoiceDueDate,
  }[quote.status ?? QuoteStatus.DRAFT];
  return date ?? new Date();
}

/** From the day after the due date on. */
export const isPastDue = ({ invoiceDueDate }: Quote, now: Date) =>
  invoiceDueDate !== undefined && invoiceDueDate < startOfDay(now);

export const isPaymentExpected = ({ status, invoiceDueDate }: Quote, now: Date) =>
  status === QuoteStatus.OVERDUE ||
  (status === QuoteStatus.SHARED && invoiceDueDate !== undefined && isSameDay(invoiceDueDate, now));
