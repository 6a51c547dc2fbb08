import type { NotificationPreference } from '@/schemas';

/** The recipients by their place in the stored lists; -1 is nobody. */
export interface Choice {
  email: number;
  sms: number;
  isSmsEnabled: boolean;
}

export function storedChoice(
  emails: NotificationPreference[],
  numbers: NotificationPreference[],
): Choice {
  const sms = numbers.findIndex(({ active }) => active);
  return { email: emails.findIndex(({ active }) => active), sms, isSmsEnabled: sms >= 0 };
}

export const changeNames = (saved: Choice, chosen: Choice) =>
  [
    chosen.email !== saved.email && 'email_updated',
    chosen.sms !== saved.sms && 'sms_updated',
    chosen.isSmsEnabled && !saved.isSmsEnabled && 'sms_toggle_on',
    !chosen.isSmsEnabled && saved.isSmsEnabled && 'sms_toggle_off',
  ].filter(name => name !== false);

const IDENTITY = ['preferenceType', 'email', 'personId', 'mobileNumber'] as const;

export const identify = (recipient: Partial<NotificationPreference>) =>
  IDENTITY.map(field => recipient[field]);

export const isSameRecipient = (
  one: Partial<NotificationPreference>,
  other: NotificationPreference,
) => IDENTITY.every(field => one[field] === other[field]);
