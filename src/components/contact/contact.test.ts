/*
 * Checks how phone numbers and mail addresses are read, shown and turned into links, and what
 * happens when no app can open them. The device service and the toast are mocked, so the tests
 * look at the link passed to `openLink`, or at the copied text and the toast that replace it.
 */
import * as device from '@/services/device';
import * as toast from '../Toast/toast';
import { ContactType, handlePhoneContact } from './phoneContact';
import { formatPhoneNumber, formatWhatsappPhoneNumber, isMobileNumber } from './phoneNumber';
import { sendEmail } from './sendEmail';

jest.mock('@/services/device');
jest.mock('../Toast/toast');

const { canOpenLink, copyToClipboard, openLink } = jest.mocked(device);
const { showToast } = jest.mocked(toast);

beforeEach(() => {
  // The reset also wipes mock implementations, so `canOpenLink` needs its answer again; with
  // undefined every contact would take the failure path.
  jest.resetAllMocks();
  canOpenLink.mockResolvedValue(true);
});

// "+44 7700 900123" loses its blanks and is grouped as three characters, five digits and the rest.
// Other numbers are grouped five, three and the rest, if they have an unbroken run that long:
// "0123" and the hyphenated number stay as they are.
test.each([
  ['+447700900123', '+44 77009 00123', '447700900123'],
  ['+44 7700 900123', '+44 77009 00123', '447700900123'],
  ['07700 900123', '07700 900 123', '447700900123'],
  ['07 700 900123', '07700 900 123', '447700900123'],
  ['07700-900-123', '07700-900-123', '447700900123'],
  ['07700 900123 ext. 12', '07700 900 123 ext. 12', '447700900123'],
  ['07700 900123 (Jo)', '07700 900 123 (Jo)', '447700900123'],
  ['\u202a+44\u00a07700\u00a0900123\u202c', '+44 77009 00123', '447700900123'],
  ['02079460000', '02079 460 000', null],
  ['+12025550123', '+1202 555 0123', null],
  ['0123', '0123', null],
  ['', null, null],
  [undefined, null, null],
])('the number %s reads %s and is %s to WhatsApp', (number, shown, whatsApp) => {
  expect(formatPhoneNumber(number)).toBe(shown);
  expect(formatWhatsappPhoneNumber(number)).toBe(whatsApp);
  expect(isMobileNumber(number)).toBe(whatsApp !== null);
});

// In an address "?", "&" and "," are encoded, so it can add neither fields nor recipients, while
// "+" and "=" stay.
test.each([
  [{ to: 'sam+jobs@example.com' }, 'mailto:sam+jobs@example.com'],
  [
    { to: 'sam@example.com', subject: 'A & B', body: 'Hi?' },
    'mailto:sam@example.com?subject=A%20%26%20B&body=Hi%3F',
  ],
  [{ to: 'a@x.example?bcc=b@x.example&body=c' }, 'mailto:a@x.example%3Fbcc=b@x.example%26body=c'],
  [{ to: 'a@x.example,b@x.example' }, 'mailto:a@x.example%2Cb@x.example'],
])('a mail to %j opens %s', async (email, link) => {
  await sendEmail(email);
  expect(openLink).toHaveBeenCalledWith(link);
});

// The number ends at its last digit before a letter, which drops "x12" and "?body=1". Marks
// between digits remain part of it and are encoded.
test.each([
  [ContactType.call, '+44 7700 900123', 'tel:+44 7700 900123'],
  [ContactType.call, '0117 496 0000 x12', 'tel:0117 496 0000'],
  [ContactType.sms, '07700900123?body=1', 'sms:07700900123'],
  [ContactType.sms, '07700?&900123', 'sms:07700%3F%26900123'],
  [ContactType.whatsApp, '07700900123?text=x', 'https://wa.me/447700900123'],
])('%s to %s opens %s', async (type, number, link) => {
  await handlePhoneContact(type, number);
  expect(openLink).toHaveBeenCalledWith(link);
});

describe('without an app for it', () => {
  // Runs after the outer `beforeEach`, so this answer replaces the true one.
  beforeEach(() => canOpenLink.mockResolvedValue(false));

  const cases = [
    [
      'a mail',
      'sam@example.com',
      (options: object) => sendEmail({ to: 'sam@example.com', ...options }),
      { text1: 'Unable to open the mail app', text2: 'Email copied to clipboard' },
      'Cannot open email app',
    ],
    [
      'an SMS',
      '07700 900123',
      (options: object) => handlePhoneContact(ContactType.sms, '07700 900123', options),
      { text1: 'Unable to open the app', text2: 'Phone number copied to clipboard' },
      'SMS not available',
    ],
  ] as const;

  test.each(cases)('%s is copied unchanged, and a toast says so', async (_, text, send, texts) => {
    // Checks the order: a toast shown before the copy would fail here, since it would announce
    // something not yet done.
    copyToClipboard.mockImplementation(async () => {
      expect(showToast).not.toHaveBeenCalled();
    });
    await send({});
    expect(copyToClipboard).toHaveBeenCalledWith(text);
    expect(showToast).toHaveBeenCalledWith({ ...texts, type: 'error' });
  });

  test.each(cases)(
    '%s fails for a caller that asks for it',
    async (_, _text, send, _texts, error) => {
      await expect(send({ disableClipboard: true })).rejects.toThrow(error);
      expect(copyToClipboard).not.toHaveBeenCalled();
    },
  );
});
