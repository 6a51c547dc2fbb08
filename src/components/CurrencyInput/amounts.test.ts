import { readAmount, writeAmount } from './amounts';

test.each([
  ['', 0],
  ['£', 0],
  ['£ 200', 200],
  ['1,234,567.89', 1_234_567.89],
  ['1 500.', 1500],
  ['.5', 0.5],
  ['.', 0],
  ['1,500', 1500],
  ['1,', 1],
  ['2,5', 2.5],
  ['12,50', 12.5],
  ['1.250,50', 1250.5],
  ['1 250,50', 1250.5],
  ['0,500', 0.5],
  [',125', 0.125],
  ['\u0661\u0662.\u0665', 12.5],
  ['\u06f1,\u06f2\u06f5\u06f0', 1250],
  ['1,5000', Number.NaN],
  ['1,234,56', Number.NaN],
  ['0,500.25', Number.NaN],
  ['1.50,25', Number.NaN],
  ['1.2.3', Number.NaN],
  ['-1', Number.NaN],
  ['1e5', Number.NaN],
])('"%s" means %d', (text, amount) => {
  expect(readAmount(text)).toBe(amount);
});

test.each([
  [0, 2, '0.00'],
  [250, 2, '250.00'],
  [0.125, 2, '0.125'],
  [1.1 * 3, 2, '3.30'],
  [100.25, 0, '100.25'],
  [3, 0, '3'],
])('%d with %d decimals reads "%s"', (amount, decimals, text) => {
  expect(writeAmount(amount, decimals)).toBe(text);
});
