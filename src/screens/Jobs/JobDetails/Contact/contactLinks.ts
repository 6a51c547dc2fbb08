/*
 * Turns a homeowner's phone number and email address into a list of links, each with its label,
 * its telemetry event and what to do on open and on copy. A small factory builds each kind, and
 * getContactLinks picks those that the details allow.
 */
import {
  ContactType,
  copyTextToClipboard,
  formatPhoneNumber,
  handlePhoneContact,
  isMobileNumber,
  sendEmail,
  toasterErrorConfiguration,
} from '@/components';
import type { Lead } from '@/schemas';
import { EVENT_TYPE } from '@/services/telemetry';

export type ContactButton = 'PHONE_BUTTON' | 'EMAIL_BUTTON' | 'WHATSAPP_BUTTON' | 'SMS_BUTTON';

/**
 * The button names the kind of link, and the panel uses it both as the key and to find the test
 * id.
 */
interface ContactLink {
  label: string;
  event: string;
  button: ContactButton;
  open: () => void;
  copy: () => void;
}

/**
 * The label is formatted for reading, while calling and copying use the number as it was given.
 */
const createPhoneContactLink = (phone: string): ContactLink => ({
  label: formatPhoneNumber(phone) ?? '',
  event: EVENT_TYPE.JOBS_CALL_HOMEOWNER,
  button: 'PHONE_BUTTON',
  open: () => handlePhoneContact(ContactType.call, phone),
  copy: () => copyTextToClipboard(phone),
});

const createEmailContactLink = (email: string): ContactLink => ({
  label: email,
  event: EVENT_TYPE.JOBS_EMAIL_HOMEOWNER,
  button: 'EMAIL_BUTTON',
  open: () => sendEmail({ to: email }),
  copy: () => copyTextToClipboard(email),
});

/**
 * The WhatsApp and SMS links don't show the number they copy, and they pass a snackbar message of
 * their own.
 */
const copyNumber = (phone: string) =>
  copyTextToClipboard(phone, { snackbarMessage: toasterErrorConfiguration.text2 });

const createWhatsappContactLink = (phone: string): ContactLink => ({
  label: 'Message in WhatsApp',
  event: EVENT_TYPE.JOBS_WHATSAPP_HOMEOWNER,
  button: 'WHATSAPP_BUTTON',
  open: () => handlePhoneContact(ContactType.whatsApp, phone),
  copy: () => copyNumber(phone),
});

const createSmsContactLink = (phone: string): ContactLink => ({
  label: 'Send SMS',
  event: EVENT_TYPE.JOBS_SMS_HOMEOWNER,
  button: 'SMS_BUTTON',
  open: () => handlePhoneContact(ContactType.sms, phone),
  copy: () => copyNumber(phone),
});

/** The ways to reach a homeowner; none until the back end has passed on their details. */
export function getContactLinks(details: Lead['consumerDetails']): ContactLink[] {
  // Missing details give no links. A phone number that isn't a mobile, with an email, gives two:
  // phone and email. A mobile without an email gives three: phone, WhatsApp and SMS, in that
  // order.
  const { phone = '', email = '' } = details ?? {};
  return [
    ...(phone ? [createPhoneContactLink(phone)] : []),
    ...(email ? [createEmailContactLink(email)] : []),
    ...(isMobileNumber(phone)
      ? [createWhatsappContactLink(phone), createSmsContactLink(phone)]
      : []),
  ];
}
