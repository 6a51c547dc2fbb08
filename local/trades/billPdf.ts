/*
 * Turns a stored invoice and its company into a one-row document for `createPdf`.
 */
import type { Fields } from '../firestore/store';
import { createPdf, pounds } from './pdf';
import { addressOf, day } from './quotePdf';

const VAT_RATE = 20;

/**
 * An absent date becomes an empty text, and `createPdf` leaves out facts without a value.
 */
const dayOf = (value: unknown) => (value ? day(new Date(value as string | Date)) : '');

/** The directory's own invoice to a member. Its stored amount includes VAT. */
export function makeBillPdf(company: Fields, invoice: Fields) {
  const total = Number(invoice.amount ?? 0);
  const balance = Number(invoice.balance ?? 0);
  // Rounded to whole pence: 50 gives 500,000 / 120 = 4166.67, so 4167 pence or 41.67. The VAT
  // printed below is the remainder, 8.33, so the two always add up to the total.
  const net = Math.round((total * 10_000) / (100 + VAT_RATE)) / 100;

  return createPdf({
    kind: 'Invoice',
    sender: { name: 'Brindlewick', lines: ['1 Market Square', 'Brindlewick', 'BW1 1AA'] },
    recipient: { name: String(invoice.accountName ?? company.name), lines: addressOf(company) },
    facts: [
      ['Invoice number', String(invoice.invoiceNumber ?? '')],
      ['Account', String(invoice.accountNumber ?? '')],
      ['Invoice date', dayOf(invoice.invoiceDate)],
      ['Due date', dayOf(invoice.dueDate)],
    ],
    columns: ['Item', 'Price', 'VAT', 'Total'],
    rows: [
      {
        cells: ['Membership and leads', pounds(net), `${VAT_RATE}%`, pounds(total)],
        detail: `Member ID ${company.tradeId}`,
      },
    ],
    totals: [
      ['Subtotal', pounds(net)],
      ['VAT', pounds(total - net)],
      ['Paid', pounds(total - balance)],
      ['Balance due', pounds(balance)],
    ],
    notes: [['Payment', 'We collect the balance by Direct Debit on the due date.']],
  });
}
