/*
 * Checks how call durations and contact times are written out.
 */
import { formatSecureContactCallDuration, formatSecureContactDate } from './callLogFormats';

// The formats build their table of texts from these two members on import.
jest.mock('@/api', () => ({ SecureContactTypeEnum: { CALL: 0, SMS: 1 } }));

// 3725 seconds are 62 minutes and 5 seconds, with no hours split off.
test.each([
  [0, '00:00'],
  [65, '01:05'],
  [3725, '62:05'],
])('a call of %d seconds', (seconds, text) => {
  expect(formatSecureContactCallDuration(seconds)).toBe(text);
});

test('the time of a contact', () => {
  expect(formatSecureContactDate(new Date(2024, 1, 5, 14, 5))).toBe('2:05 PM 5th Feb');
});
