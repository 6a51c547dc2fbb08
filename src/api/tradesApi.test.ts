import { ZuoraInvoiceSchema } from './tradesApi';

const { invoiceDate } = ZuoraInvoiceSchema.shape;

test.each([
  ['2026-07-05', new Date(2026, 6, 5)],
  ['2026-07-05T23:30:00.0000000Z', new Date(2026, 6, 6, 0, 30)],
  [Date.UTC(2026, 6, 5, 12), new Date(2026, 6, 5, 13)],
  ['soon', undefined],
])('a bill of %s', (value, date) => {
  expect(invoiceDate.safeParse(value).data).toEqual(date);
});
