import type { NotificationPreference } from '@/schemas';

/** The ids of the chosen recipients. Without an id nobody is told. */
export interface Choice {
  email?: string;
  sms?: string;
  isSmsEnabled: boolean;
}

type Recipient = Partial<NotificationPreference>;

/** A recipient's id, which stays the same when the lists or a name change. */
export const idOf = ({ preferenceType, email, personId, mobileNumber }: Recipient) =>
  JSON.stringify([preferenceType, email, personId, mobileNumber]);

const firstActive = (recipients: NotificationPreference[]) =>
  recipients.filter(({ active }) => active).map(idOf)[0];

export function storedChoice(
  emails: NotificationPreference[],
  numbers: NotificationPreference[],
): Choice {
  const sms = firstActive(numbers);
  return { email: firstActive(emails), sms, isSmsEnabled: !!sms };
}

export const changeNames = (saved: Choice, chosen: Choice) =>
  [
    chosen.email !== saved.email && 'email_updated',
    chosen.sms !== saved.sms && 'sms_updated',
    chosen.isSmsEnabled && !saved.isSmsEnabled && 'sms_toggle_on',
    !chosen.isSmsEnabled && saved.isSmsEnabled && 'sms_toggle_off',
  ].filter(name => name !== false);
