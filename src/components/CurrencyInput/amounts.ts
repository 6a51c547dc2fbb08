const AMOUNT = /^(\d*|\d{1,3}(,\d{3})+)(\.\d*)?$/;

/** Beyond these stands only what binary arithmetic leaves, as in 3.3000000000000003. */
const MAX_DECIMALS = 6;

/** The number that people mean by "£1,500.50". An empty text is 0, and what can't be read is NaN. */
export function readAmount(text: string) {
  const digits = text.replace(/[£\s]/g, '');
  return AMOUNT.test(digits) ? Number(digits.replaceAll(',', '')) : Number.NaN;
}

/** The text of an amount in its field: with so many decimals, and with more if the amount has more. */
export function writeAmount(amount: number, decimals: number) {
  const text = amount.toFixed(decimals);
  const exact = Number(amount.toFixed(MAX_DECIMALS));
  return Number(text) === exact ? text : String(exact);
}
