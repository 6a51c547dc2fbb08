import { canOpenLink, copyToClipboard, openLink } from '@/services/device';
import { showToast, type ToastOptions } from '../Toast/toast';

const toasterErrorConfiguration = {
  text1: 'Unable to open the mail app',
  text2: 'Email copied to clipboard',
  type: 'error',
} as const satisfies ToastOptions;

interface Email {
  to: string;
  subject?: string;
  body?: string;
  /** Leaves a failure to the caller. */
  disableClipboard?: boolean;
}

/** An address may come from anyone: these characters would add recipients or text to the mail. */
const encodeAddress = (address: string) => address.replace(/[%?&#,;\s]/g, encodeURIComponent);

function mailLink({ to, subject, body }: Email) {
  const query = Object.entries({ subject, body })
    .filter(([, value]) => value)
    .map(([name, value]) => `${name}=${encodeURIComponent(value!)}`)
    .join('&');
  return `mailto:${encodeAddress(to)}${query && `?${query}`}`;
}

/** Opens a new mail in the mail app; without one the address is copied. */
export async function sendEmail(email: Email) {
  try {
    const link = mailLink(email);
    if (!(await canOpenLink(link))) throw new Error('Cannot open email app');
    await openLink(link);
  } catch (error) {
    if (email.disableClipboard) throw error;
    await copyToClipboard(email.to);
    showToast(toasterErrorConfiguration);
  }
}
