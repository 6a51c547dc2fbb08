import { summarizeLineItems } from './costs';
import {
  canSaveLineItem,
  type LineItemDraft,
  newDraft,
  toDraft,
  toLineItem,
  withAmount,
} from './lineItemDraft';

const draft = (fields: Partial<LineItemDraft>) => ({
  ...newDraft('id'),
  title: 'Tiles',
  ...fields,
});

test.each([
  // price, units, discount, rate: subtotal, VAT, total
  ['10.50', '2', '1', 20, 21, 4, 24],
  ['10.50', '2', '1', 0, 21, 0, 20],
  ['2.50', '1', '', 5, 2.5, 0.125, 2.63],
  ['1.005', '1', '', 0, 1.005, 0, 1],
  ['100000', '1000', '', 20, 100_000_000, 20_000_000, 120_000_000],
  ['10.50', '2', '30', 20, 21, -1.8, -10.8],
])('%s × %s less %s at %d%%', (price, units, discount, vatRate, subtotal, vat, total) => {
  expect(toLineItem(draft({ price, units, discount, vatRate }))).toMatchObject({
    subtotalAmount: subtotal,
    vatAmount: expect.closeTo(vat, 10),
    totalAmount: total,
  });
});

test('a quote adds up rounded line totals and unrounded VAT', () => {
  const line = toLineItem(draft({ price: '3.50', discount: '1', vatRate: 5 }));
  // The stored subtotal of a line counts for nothing.
  const lines = Array.from({ length: 200 }, () => ({ ...line, subtotalAmount: 99 }));
  expect(summarizeLineItems(lines)).toEqual({
    subtotalAmount: 700,
    discountAmount: 200,
    vatAmount: 25,
    totalAmount: expect.closeTo(526, 8),
  });
});

test.each([
  ['price', '100,000.01', '100000'],
  ['price', '1,2345', '1,2345'],
  ['units', '1001', '1000'],
  ['discount', '45', '3.3'],
] as const)('typing into the %s "%s" leaves "%s"', (field, typed, left) => {
  expect(withAmount(draft({ price: '1.10', units: '3' }), field, typed)[field]).toBe(left);
});

test.each([
  [{ price: '1' }, true],
  [{ price: '1', title: '' }, false],
  [{ price: '' }, false],
  [{ price: '1', units: '0' }, false],
  [{ price: '10', discount: '10' }, false],
  [{ price: '0.004' }, false],
  [{ price: '10', discount: '2,5' }, true],
  [{ price: '10', discount: '2.5.0' }, false],
])('a line of %j can be saved: %s', (fields, expected) => {
  expect(canSaveLineItem(toLineItem(draft(fields)))).toBe(expected);
});

test('a stored line that is opened and saved stays as it was', () => {
  const stored = toLineItem(
    draft({ price: '0.125', units: '100.25', discount: '2.5', vatRate: 17.5 }),
  );
  expect(toLineItem(toDraft(stored))).toEqual(stored);
  expect(toDraft({ ...stored, type: undefined }).type).toBe('TIME');
});
