/*
 * Pins the order of versions: parts compare as numbers, a pre-release comes before its release,
 * build metadata is ignored, and missing or malformed input gives 0.
 */
import { compareVersion } from './compareVersion';

it.each([
  ['2.5.9', '2.6.0', -1],
  ['2.6.0', '2.6.0', 0],
  ['2.10.0', '2.9.0', 1],
  ['2.6.0-beta.1', '2.6.0', -1],
  ['2.6.0+7', '2.6.0', 0],
  ['2.6.0', '2.6', 0],
  ['2.6.0', '', 0],
  [undefined, '2.6.0', 0],
])('compares %s with %s', (version, other, result) => {
  expect(compareVersion(version, other)).toBe(result);
});
