/*
 * Pins down the rounding, grouping and refusals of the amount and colour formatters.
 */
import { amountFormatter } from './amountFormatter';
import { applyAlpha } from './applyAlpha';

// 0.125 is exact in binary and rounds up, but 1.005 is stored slightly below its value and rounds
// down.
test.each([
  [1234.5, '£1,234.50'],
  [1234567.891, '£1,234,567.89'],
  [0, '£0.00'],
  [999, '£999.00'],
  [100000, '£100,000.00'],
  [0.125, '£0.13'],
  [1.005, '£1.00'],
  [-1234.5, '£-1,234.50'],
])('%d pounds read %s', (amount, text) => {
  expect(amountFormatter(amount)).toBe(text);
});

// 0.1 × 255 is 25.5, rounded to 26, which is "1a".
test.each([
  ['#0058a2', 0.1, '#0058a21a'],
  ['#FFFFFF', 0.9, '#FFFFFFe6'],
  ['#0058A2', 0.5, '#0058A280'],
  ['#0058A2', 0, '#0058A200'],
  ['#0058A2', 1, '#0058A2ff'],
])('%s at %d is %s', (colour, alpha, translucent) => {
  expect(applyAlpha(colour, alpha)).toBe(translucent);
});

// The first case breaks both rules and shows that the colour is checked first.
test.each([
  ['#fff', 2, 'It is not correct color hex'],
  ['#0058A2ff', 0.5, 'It is not correct color hex'],
  ['#0058A2', 1.5, 'Alpha should be a value between 0 and 1'],
])('%s at %d is refused', (colour, alpha, message) => {
  expect(() => applyAlpha(colour, alpha)).toThrow(message);
});
