/*
 * Builds the firm's four sample quotes, money included, and stores them. Each call to quoteOf
 * joins a few plain figures to a lead, which supplies the customer, postcode and job, and
 * plantQuotes writes the result under its own quoteId. An invoice is not a separate record here:
 * it is a quote with converted set to true, kept in the same collection.
 */
import { addDays } from 'date-fns';
import { contactDetailsOf } from '../../backEnd/leads';
import type { Fields } from '../../firestore/store';
import type { Local } from '../../local';
import { dateAgo } from './dateAgo';
import { leadOfCustomer } from './leads';
import { putter } from './putter';

function quoteOf(
  quoteId: string,
  days: number,
  title: string,
  lead: Fields,
  address: string,
  lines: [title: string, type: string, units: number, price: number][],
  extra: Fields,
): Fields {
  const lineItems = lines.map(([name, type, numberOfUnits, pricePerUnit], index) => {
    const subtotalAmount = numberOfUnits * pricePerUnit;
    // VAT is worked out line by line, and the factor 0.2 has to agree with the vatRate of 20
    // stored beside it. Four units at 460 give 1840, VAT of 368 and a total of 2208.
    const vatAmount = subtotalAmount * 0.2;
    const totalAmount = subtotalAmount + vatAmount;
    return {
      discountAmount: 0,
      vatRate: 20,
      id: `${quoteId}-${index + 1}`,
      title: name,
      type,
      numberOfUnits,
      pricePerUnit,
      subtotalAmount,
      vatAmount,
      totalAmount,
    };
  });
  // The totals add up the finished lines and so agree with them. The underfloor quote has 1640 +
  // 1840 = 3480, VAT of 328 + 368 = 696, and 4176 in all.
  const sum = (field: 'subtotalAmount' | 'vatAmount' | 'totalAmount') =>
    lineItems.reduce((total, line) => total + line[field], 0);
  const { email, phone } = contactDetailsOf(lead);
  // The spread of extra comes last so that it can replace the DRAFT status and the false converted
  // flag. The terms are chosen before that and must read extra.converted itself. The reference
  // falls with age, 1042 - 29 giving HP-1013, so two quotes with the same days would share a
  // number.
  return {
    quoteId,
    title,
    jobId: lead.jobId,
    converted: false,
    createdDate: dateAgo(days),
    lastUpdatedAt: dateAgo(days),
    referenceNumber: `HP-${String(1042 - days).padStart(4, '0')}`,
    homeownerDetails: {
      name: lead.consumerName,
      address,
      addressLine2: '',
      postcode: lead.postcode,
      city: 'Bristol',
      emailAddress: email,
      phoneNumber: phone,
    },
    lineItems,
    subtotalAmount: sum('subtotalAmount'),
    vatAmount: sum('vatAmount'),
    totalAmount: sum('totalAmount'),
    discountAmount: 0,
    terms: extra.converted
      ? 'Please pay by bank transfer within 14 days. All work is guaranteed for 12 months.'
      : 'This quote is valid for 30 days. A deposit of 25% is due before work starts.',
    vatRegistrationNumber: '123456789',
    status: 'DRAFT',
    ...extra,
  };
}

export function plantQuotes(local: Local) {
  const put = putter(local);
  // Both invoices fall due 14 days after their creation, as their terms say: 22 against 8 days
  // back, and 10 days back against 4 ahead.
  for (const quote of [
    quoteOf(
      'quote-underfloor',
      6,
      'Underfloor heating, kitchen extension',
      leadOfCustomer('Amelia Cross'),
      '18 Berkeley Road',
      [
        ['Pipework and manifold', 'MATERIAL', 1, 1640],
        ['Fitting, two engineers', 'TIME', 4, 460],
      ],
      { status: 'SHARED', lastSharedDate: dateAgo(6) },
    ),
    quoteOf(
      'quote-wet-room',
      12,
      'Wet room with level shower',
      leadOfCustomer('Robert Ainsley'),
      '4 Downs Park West',
      [
        ['Shower, seat and rails', 'MATERIAL', 1, 1290],
        ['Tanking and tiling', 'MATERIAL', 1, 870],
        ['Labour', 'TIME', 6, 280],
      ],
      {},
    ),
    quoteOf(
      'quote-boiler',
      29,
      'New combi boiler',
      leadOfCustomer('Lucy Harcourt'),
      '62 Raleigh Road',
      [
        ['Boiler with flue', 'MATERIAL', 1, 1380],
        ['Removal and fitting', 'TIME', 1, 620],
      ],
      {
        converted: true,
        status: 'PAID',
        invoiceCreatedDate: dateAgo(22),
        invoiceDueDate: dateAgo(8),
        lastSharedDate: dateAgo(22),
        invoicePaidDate: dateAgo(15),
      },
    ),
    quoteOf(
      'quote-radiator',
      21,
      'Move a radiator',
      leadOfCustomer('Ibrahim Saleh'),
      '9 Chelsea Park',
      [
        ['Pipe and fittings', 'MATERIAL', 1, 45],
        ['Labour', 'TIME', 3, 55],
      ],
      {
        converted: true,
        status: 'SHARED',
        invoiceCreatedDate: dateAgo(10),
        invoiceDueDate: addDays(new Date(), 4),
        lastSharedDate: dateAgo(10),
      },
    ),
  ]) {
    put(`quotes/${quote.quoteId}`, quote);
  }
}
