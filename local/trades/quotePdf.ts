import { format } from 'date-fns';
import { PROJECTS, STORAGE_BUCKET } from '../addresses';
import type { Fields } from '../firestore/store';
import type { Local } from '../local';
import { createPdf, type PdfLine } from './pdf';

const pounds = (amount: unknown) => `£${Number(amount ?? 0).toFixed(2)}`;
const day = (date: unknown) => (date instanceof Date ? format(date, 'd MMMM yyyy') : '');
const words = (...parts: unknown[]) => parts.filter(Boolean).map(String);

function linesOf(company: Fields, quote: Fields, isInvoice: boolean): PdfLine[] {
  const customer = (quote.homeownerDetails ?? {}) as Fields;
  const items = (quote.lineItems ?? []) as Fields[];
  const address = String(company.displayAddress ?? '').split(/<br\s*\/?>/);
  const heading = isInvoice ? 'Invoice' : 'Quote';
  const date = day(isInvoice ? quote.invoiceCreatedDate : quote.createdDate);
  const total = (text: string, amount: unknown, isBold = false) => ({
    text,
    right: pounds(amount),
    isBold,
  });

  return [
    { text: String(company.name ?? ''), size: 18, isBold: true },
    ...address.map(text => ({ text })),
    { text: '' },
    { text: words(heading, quote.referenceNumber).join(' '), size: 15, isBold: true },
    { text: date },
    ...(isInvoice ? [{ text: `Due ${day(quote.invoiceDueDate)}` }] : []),
    { text: '' },
    ...words(
      customer.name,
      customer.address,
      customer.addressLine2,
      customer.city,
      customer.postcode,
    ).map(text => ({ text })),
    { text: '' },
    { text: String(quote.title ?? ''), size: 13, isBold: true },
    ...items.flatMap(item => [
      total(
        `${item.title ?? ''} (${item.numberOfUnits} x ${pounds(item.pricePerUnit)})`,
        item.subtotalAmount,
      ),
      ...words(item.description).map(text => ({ text, size: 9 })),
    ]),
    { text: '' },
    total('Subtotal', quote.subtotalAmount),
    total('Discount', quote.discountAmount),
    total('VAT', quote.vatAmount),
    total('Total', quote.totalAmount, true),
    { text: '' },
    ...words(
      quote.vatRegistrationNumber && `VAT number ${quote.vatRegistrationNumber}`,
      quote.terms,
    )
      .flatMap(text => text.split('\n'))
      .map(text => ({ text, size: 9 })),
  ];
}

/** Stores the document as a file and gives its path. */
export function makePdf(
  { storage, store }: Local,
  companyId: number,
  quote: Fields,
  isInvoice: boolean,
) {
  const company = store.read(PROJECTS.main, `company/${companyId}`) ?? {};
  const path = `${companyId}/quotes/${quote.quoteId}/${isInvoice ? 'invoice' : 'quote'}.pdf`;
  storage.put(STORAGE_BUCKET, path, {
    data: createPdf(linesOf(company, quote, isInvoice)),
    contentType: 'application/pdf',
  });
  return path;
}
