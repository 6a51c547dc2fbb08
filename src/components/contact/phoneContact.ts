import { canOpenLink, copyToClipboard, openLink } from '@/services/device';
import { showToast, type ToastOptions } from '../Toast/toast';
import { formatWhatsappPhoneNumber, splitNumber } from './phoneNumber';

export const WHATSAPP_CHAT_URL = 'https://wa.me';

export enum ContactType {
  call = 'call',
  whatsApp = 'whatsApp',
  sms = 'sms',
}

export const toasterErrorConfiguration = {
  text1: 'Unable to open the app',
  text2: 'Phone number copied to clipboard',
  type: 'error',
} as const satisfies ToastOptions;

interface PhoneContactOptions {
  /** Leaves a failure to the caller. */
  disableClipboard?: boolean;
}

/** A number may come from anyone: nothing but what numbers are written with stays as it is. */
const dialled = (text: string) => splitNumber(text).number.replace(/[^\d +]+/g, encodeURIComponent);

function contactLink(type: ContactType, number: string) {
  switch (type) {
    case ContactType.whatsApp:
      return {
        link: `${WHATSAPP_CHAT_URL}/${formatWhatsappPhoneNumber(number) ?? ''}`,
        failure: 'WhatsApp not available',
      };
    case ContactType.sms:
      return { link: `sms:${dialled(number)}`, failure: 'SMS not available' };
    default:
      return { link: `tel:${dialled(number)}`, failure: 'Phone app not available' };
  }
}

/** Calls or writes to a number in the phone's own apps; without such an app the number is copied. */
export async function handlePhoneContact(
  type: ContactType,
  number: string,
  { disableClipboard }: PhoneContactOptions = {},
) {
  try {
    const { link, failure } = contactLink(type, number);
    if (!(await canOpenLink(link))) throw new Error(failure);
    await openLink(link);
  } catch (error) {
    if (disableClipboard) throw error;
    await copyToClipboard(number);
    showToast(toasterErrorConfiguration);
  }
}
