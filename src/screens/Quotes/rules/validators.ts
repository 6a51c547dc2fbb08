import { withLatinDigits } from '@/components';
import type { HomeownerDetails } from '@/schemas';

const VAT_REG_NUMBER_REQUIRED_LENGTH = 9;

export const validateCustomerDetails = ({ name, address, city, postcode }: HomeownerDetails) =>
  ![name, address, city, postcode].includes('');

/** A UK number, or none at all. */
export function validatePhoneNumber(text?: string | null): boolean {
  if (!text) return true;
  const digits = text.replace(/^(\+44|44|0)?\s?/, '').replace(/[\s-]/g, '');
  return text.length >= 11 && /^\d{10}$/.test(digits);
}

export const validateSimpleEmail = (text?: string) => !text || text.includes('@');

/** The digits of a typed or pasted VAT number, without "GB" and blanks. */
export const toVatDigits = (text: string) =>
  withLatinDigits(text).replace(/\D/g, '').slice(0, VAT_REG_NUMBER_REQUIRED_LENGTH);

export const isCompleteVatNumber = (digits: string) =>
  digits.length === VAT_REG_NUMBER_REQUIRED_LENGTH;
