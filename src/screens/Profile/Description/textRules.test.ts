/*
 * Tests the rating, the countdown and the wording of the last save on both sides of the values
 * where the answer changes.
 */
import {
  calculateCharacterCountRemainingMessage,
  getCharactersRemainingText,
  getTextStrength,
  showLastTimeSaved,
} from './textRules';

// Half of 301 is 150.5, so 150 rates 1 and 151 already rates 2.
it.each([
  [600, undefined, [0, 299, 300, 599, 600, 5000], [0, 1, 2, 2, 3, 3]],
  [300, 600, [149, 150, 300, 600, 601], [1, 2, 3, 3, 4]],
  [301, 0, [150, 151, 900], [1, 2, 3]],
])('rates texts against an ideal of %s and a maximum of %s', (ideal, maximum, counts, levels) => {
  expect(counts.map(count => getTextStrength(count, ideal, maximum))).toEqual(levels);
});

// At one too many the phrases differ: the first takes the singular, the second the plural.
it.each([
  [599, '1 character remaining', '1 character left'],
  [600, '0 characters remaining', '0 characters left'],
  [601, '-1 character', '-1 characters left'],
  [612, '-12 characters', '-12 characters left'],
])('counts down from 600 at %i characters', (count, remaining, left) => {
  expect(getCharactersRemainingText('x'.repeat(count), 600)).toBe(remaining);
  expect(calculateCharacterCountRemainingMessage(count)).toBe(left);
});

// Measured from 14:05. A save exactly one minute, 24 hours or six days old already gets the next
// wording.
it.each([
  ['2024-11-13T15:00:00', '< 1 minute ago'],
  ['2024-11-13T14:04:01', '< 1 minute ago'],
  ['2024-11-13T14:04:00', '1 minute ago'],
  ['2024-11-12T14:05:01', '23 hours ago'],
  ['2024-11-12T14:05:00', 'Tue 14:05'],
  ['2024-11-07T14:05:00', '07/11/2024'],
])('tells of a save at %s', (time, phrase) => {
  expect(showLastTimeSaved(new Date(time), new Date('2024-11-13T14:05:00'))).toBe(phrase);
});
