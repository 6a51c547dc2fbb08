type MaybeNumber = string | null | undefined;

const withoutSpaces = (number: string) => number.replace(/\s/g, '');

/** Whether a number is a UK mobile: only those are offered messages. */
export const isMobileNumber = (number: MaybeNumber) =>
  /^(\+447|07)\d/.test(withoutSpaces(number ?? ''));

export function formatPhoneNumber(number: MaybeNumber) {
  if (!number) return null;
  const digits = withoutSpaces(number);
  return /^\+44\d/.test(digits)
    ? digits.replace(/(.\d{2})(\d{5})/, '$1 $2 ')
    : digits.replace(/(.\d{4})(\d{3})/, '$1 $2 ');
}

/** The number as WhatsApp's links take it: the country code and digits alone. */
export function formatWhatsappPhoneNumber(number: MaybeNumber) {
  if (!number || !isMobileNumber(number)) return null;
  return withoutSpaces(number).replace(/^\+/, '').replace(/^0/, '44');
}
