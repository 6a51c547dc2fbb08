/*
 * Checks the page counts of finished PDFs, and which VAT numbers get onto a quote.
 */
import { PDFDocument } from 'pdf-lib';
import { createPdf } from './pdf';
import { documentOf } from './quotePdf';

// Embedding the fonts takes seconds on a busy machine.
jest.setTimeout(30_000);

/**
 * The emoji and the Chinese signs exercise the replacement of characters that the font lacks.
 */
const line = { title: 'Tiles 👍 瓷砖', description: '', numberOfUnits: 1, pricePerUnit: 10 };

// The endless word has no spaces, so it must be broken inside and carried on to a second page.
test.each([
  ['a short quote', [line], 1],
  ['many lines', Array(45).fill(line), 3],
  ['one endless word', [{ ...line, description: 'x'.repeat(3000) }], 2],
])('%s gets the pages that it needs', async (_, lineItems, pages) => {
  const file = await createPdf(documentOf({ name: 'Hartley' }, { lineItems }, false));
  expect((await PDFDocument.load(file)).getPageCount()).toBe(pages);
});

test('a half-typed VAT number is not printed', () => {
  const linesWith = (vatRegistrationNumber: string) =>
    documentOf({ displayAddress: 'Bath' }, { vatRegistrationNumber }, true).sender.lines;
  expect(linesWith('123456789')).toEqual(['Bath', 'VAT number GB123456789']);
  expect(linesWith('1234')).toEqual(['Bath']);
});
