/*
 * Checks which change names come from comparing two choices, and which fields make a recipient's
 * id.
 */
import type { NotificationPreference } from '@/schemas';
import { type Choice, changeNames, idOf } from './recipients';

const smsOn: Choice = { email: 'Jo', sms: 'Jo', isSmsEnabled: true };
const smsOff: Choice = { email: 'Jo', isSmsEnabled: false };

// The edits are laid over the saved choice. Turning SMS off leaves the sms id in place, so only
// the toggle is named.
test.each<[Choice, Partial<Choice>, string[]]>([
  [smsOn, { sms: 'Al', email: 'Al' }, ['email_updated', 'sms_updated']],
  [smsOn, { isSmsEnabled: false }, ['sms_toggle_off']],
  [
    smsOff,
    { isSmsEnabled: true, sms: 'Jo', email: 'Al' },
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
  // The person's id tells the two apart, while the active flag and the label aren't part of the
  // id.
  expect(idOf({ ...jo, personId: 2 })).not.toBe(idOf(jo));
  expect(idOf({ ...jo, active: false, labelName: 'Joanna' })).toBe(idOf(jo));
});
