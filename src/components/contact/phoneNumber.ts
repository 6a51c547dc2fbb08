type MaybeNumber = string | null | undefined;

/** Parts a number from what can't be dialled along with it, such as an extension. */
export function splitNumber(text: MaybeNumber) {
  // Copied numbers bring marks that nobody sees, and blanks of other kinds.
  const visible = (text ?? '').replace(/\p{Cf}/gu, '').replace(/\s/g, ' ');
  const [number = ''] = visible.match(/^[^a-z#,;]*\d/i) ?? [];
  return { number: number.trim(), rest: visible.slice(number.length) };
}

const digitsOf = (text: MaybeNumber) => splitNumber(text).number.replace(/[^\d+]/g, '');

/** Whether a number is a UK mobile: only those are offered messages. */
export const isMobileNumber = (number: MaybeNumber) => /^(\+447|07)\d/.test(digitsOf(number));

export function formatPhoneNumber(text: MaybeNumber) {
  if (!text) return null;
  const { number, rest } = splitNumber(text);
  const digits = number.replaceAll(' ', '');
  const grouped = /^\+44\d/.test(digits)
    ? digits.replace(/(.\d{2})(\d{5})/, '$1 $2 ')
    : digits.replace(/(.\d{4})(\d{3})/, '$1 $2 ');
  return grouped + rest.trimEnd();
}

/** The number as WhatsApp's links take it: the country code and digits alone. */
export const formatWhatsappPhoneNumber = (number: MaybeNumber) =>
  isMobileNumber(number) ? digitsOf(number).replace(/^\+/, '').replace(/^0/, '44') : null;
