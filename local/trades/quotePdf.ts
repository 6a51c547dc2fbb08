import { format } from 'date-fns';
import type { Quote } from '@/schemas';
import { PROJECTS, STORAGE_BUCKET } from '../addresses';
import type { Fields } from '../firestore/store';
import type { Local } from '../local';
import { type BusinessDocument, createPdf, pounds } from './pdf';

export const day = (date?: Date) => (date ? format(date, 'd MMMM yyyy') : '');
const filled = (...lines: (string | undefined)[]) => lines.flatMap(line => line?.trim() || []);
export const addressOf = (company: Fields) =>
  String(company.displayAddress ?? '').split(/,?\s*<br\s*\/?>/);

export function documentOf(
  company: Fields,
  quote: Partial<Quote>,
  isInvoice: boolean,
): BusinessDocument {
  const { referenceNumber = '', vatRegistrationNumber, discountAmount, vatAmount = 0 } = quote;
  const customer = quote.homeownerDetails ?? {};
  // The editor asks for the number only while there is VAT: without, it may be half typed.
  const vatNumber = /^\d{9}$/.test(vatRegistrationNumber ?? '') ? vatRegistrationNumber : '';
  const ifDiscounted = <T>(entry: T) => (discountAmount ? [entry] : []);

  return {
    kind: isInvoice ? 'Invoice' : 'Quote',
    sender: {
      name: String(company.name ?? ''),
      lines: filled(...addressOf(company), vatNumber && `VAT number GB${vatNumber}`),
    },
    recipient: {
      name: customer.name ?? '',
      lines: filled(
        customer.address,
        customer.addressLine2,
        customer.city,
        customer.postcode,
        customer.phoneNumber,
        customer.emailAddress,
      ),
    },
    facts: isInvoice
      ? [
          ['Invoice number', referenceNumber],
          ['Invoice date', day(quote.invoiceCreatedDate)],
          ['Due date', day(quote.invoiceDueDate)],
        ]
      : [
          ['Reference', referenceNumber],
          ['Quote date', day(quote.createdDate)],
        ],
    subject: quote.title,
    columns: ['Item', 'Units', 'Price', ...ifDiscounted('Discount'), 'VAT', 'Total'],
    rows: (quote.lineItems ?? []).map(item => ({
      cells: [
        item.title,
        String(item.numberOfUnits ?? 0),
        pounds(item.pricePerUnit ?? 0),
        ...ifDiscounted(item.discountAmount ? `-${pounds(item.discountAmount)}` : ''),
        `${item.vatRate ?? 0}%`,
        pounds(item.totalAmount ?? 0),
      ],
      detail: item.description ?? '',
    })),
    totals: [
      ['Subtotal', pounds(quote.subtotalAmount ?? 0)],
      ...ifDiscounted<[string, string]>(['Discount', `-${pounds(discountAmount ?? 0)}`]),
      ['VAT', pounds(vatAmount)],
      [isInvoice ? 'Total due' : 'Total', pounds(quote.totalAmount ?? 0)],
    ],
    notes: [['Terms and conditions', quote.terms ?? '']],
  };
}

/** Stores the document as a file and writes the file's path into it. */
export async function makePdf(
  { storage, store }: Local,
  companyId: number,
  quote: Fields,
  isInvoice: boolean,
) {
  const company = store.read(PROJECTS.main, `company/${companyId}`) ?? {};
  const data = await createPdf(documentOf(company, quote as Partial<Quote>, isInvoice));

  const path = `companies/${companyId}/quotes/${quote.quoteId}`;
  // The quote was deleted meanwhile: a write would bring back a document with this field alone.
  if (!store.read(PROJECTS.main, path)) return;
  const pdfReference = `${companyId}/quotes/${quote.quoteId}/${isInvoice ? 'invoice' : 'quote'}.pdf`;
  storage.put(STORAGE_BUCKET, pdfReference, { data, contentType: 'application/pdf' });
  const fields = { pdfReference, lastGeneratedPdfDate: new Date() };
  store.write(PROJECTS.main, path, fields, { merge: true });
}
