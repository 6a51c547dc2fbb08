/*
 * Checks the suffix that asks for an image's size, turn and format.
 */
import { imageUrlBuilder } from './imageUrlBuilder';

// "c" needs equal sizes before rounding down: 100.2 and 100.7 lack it, two absent sizes get it.
it.each([
  [{ width: 118.67, height: 118.67, rotation: 90, platform: 'android' }, 'P=w118-h118-r90-c-rw'],
  [{ width: 400, height: 225, rotation: 0, platform: 'ios' }, 'P=w400-h225-rj'],
  [{ width: 100.2, height: 100.7 }, 'P=w100-h100-rj'],
  [{ platform: 'android' }, 'P=c-rw'],
])('asks for %j as %s', (options, address) => {
  expect(imageUrlBuilder({ imagePath: 'P', options })).toBe(address);
});
