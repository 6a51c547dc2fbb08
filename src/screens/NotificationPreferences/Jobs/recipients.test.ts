import type { NotificationPreference } from '@/schemas';
import { type Choice, changeNames, isSameRecipient } from './recipients';

const smsOn: Choice = { email: 0, sms: 0, isSmsEnabled: true };
const smsOff: Choice = { email: 0, sms: -1, isSmsEnabled: false };

test.each<[Choice, Partial<Choice>, string[]]>([
  [smsOn, { sms: 1, email: 1 }, ['email_updated', 'sms_updated']],
  [smsOn, { isSmsEnabled: false }, ['sms_toggle_off']],
  [
    smsOff,
    { isSmsEnabled: true, sms: 0, email: 1 },
    ['email_updated', 'sms_updated', 'sms_toggle_on'],
  ],
])('the changes from %j by %j', (saved, edits, names) => {
  expect(changeNames(saved, { ...saved, ...edits })).toEqual(names);
});

test('two people who share an address are two recipients, whatever they are called', () => {
  const jo: NotificationPreference = {
    active: true,
    email: 'a@b.example',
    personId: 1,
    preferenceType: 'PERSON',
  };
  expect(isSameRecipient({ ...jo, personId: 2 }, jo)).toBe(false);
  expect(isSameRecipient({ ...jo, active: false, labelName: 'Joanna' }, jo)).toBe(true);
});
