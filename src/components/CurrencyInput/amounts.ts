const AMOUNT = /^(\d*|\d{1,3}(,\d{3})+)(\.\d*)?$/;

/** In "0,500" and "12,50" the comma is the point, and in "1.250,50" the point groups the thousands. */
const HAS_COMMA_FOR_POINT = /^0*,|,\d{0,2}$/;

/** Beyond these stands only what binary arithmetic leaves, as in 3.3000000000000003. */
const MAX_DECIMALS = 6;

/** The text with the digits of Arabic, Persian and Urdu keyboards as 0 to 9. */
export const withLatinDigits = (text: string) =>
  text.replace(/[\u0660-\u0669\u06f0-\u06f9]/g, digit => `${digit.charCodeAt(0) % 16}`);

/** The number that people mean by "£1,500.50". An empty text is 0, and what can't be read is NaN. */
export function readAmount(text: string) {
  const typed = withLatinDigits(text).replace(/[£\s]/g, '');
  const british = HAS_COMMA_FOR_POINT.test(typed)
    ? typed.replace(/[.,]/g, sign => (sign === ',' ? '.' : ','))
    : typed;
  // A point alone is the beginning of an amount.
  return AMOUNT.test(british) ? Number(british.replaceAll(',', '')) || 0 : Number.NaN;
}

/** The text of an amount in its field: with so many decimals, and with more if the amount has more. */
export function writeAmount(amount: number, decimals: number) {
  const text = amount.toFixed(decimals);
  const exact = Number(amount.toFixed(MAX_DECIMALS));
  return Number(text) === exact ? text : String(exact);
}
