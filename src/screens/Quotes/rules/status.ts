import { addMinutes } from 'date-fns/addMinutes';
import { isToday } from 'date-fns/isToday';
import { startOfToday } from 'date-fns/startOfToday';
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
export const isPastDue = ({ invoiceDueDate }: Quote) =>
  invoiceDueDate !== undefined && invoiceDueDate < startOfToday();

export const isPaymentExpected = ({ status, invoiceDueDate }: Quote) =>
  status === QuoteStatus.OVERDUE ||
  (status === QuoteStatus.SHARED && invoiceDueDate !== undefined && isToday(invoiceDueDate));
