/*
 * Checks the cropping arithmetic with plain numbers: the rectangle cut from the picture, and where
 * zoom and offset come to rest.
 */
import { getCropRectangle, resistShrinking, settleOffset, settleScale } from './geometry';

const framing = (width: number, height: number, guideRatio: number) => ({
  image: { width, height },
  guideWidth: 360,
  guideRatio,
});
/**
 * At zoom 1 it is drawn 360 by 270 behind a guide 202.5 high: 67.5 of play vertically, none
 * sideways.
 */
const cover = framing(4000, 3000, 16 / 9);

// The offset is rounded in layout units first, hence 378 and not 375: round(33.75) / 67.5 * 750 =
// 377.8.
it.each([
  ['a cover as it opens', cover, 1, [0, 0], [0, 378, 4000, 2250]],
  ['a cover at zoom 2', cover, 2, [0, 0], [1000, 939, 2000, 1125]],
  ['a cover on its far edge', cover, 1, [0, -33.75], [0, 750, 4000, 2250]],
  ['a cover that is still springing back', cover, 2, [900, -900], [0, 1875, 2000, 1125]],
  ['an upright logo', framing(3000, 4000, 1), 1, [0, 0], [0, 500, 3000, 3000]],
  ['a logo pinched below its floor', framing(800, 600, 1), 0.7, [0, 0], [100, 0, 600, 600]],
  ['a sliver', framing(100, 10, 1), 3, [0, 0], [45, 0, 10, 10]],
] as const)('crops %s', (_, given, zoom, [x, y], [originX, originY, width, height]) => {
  expect(getCropRectangle(given, zoom, { x, y })).toEqual({ originX, originY, width, height });
});

// The cover's ceiling is 3000 / 4 = 750. The sliver's floor, 10, beats its ceiling.
it.each([
  [cover, 0.7, 1],
  [cover, 2, 2],
  [cover, 900, 750],
  // A picture that can be zoomed to 3 at the most.
  [framing(100, 10, 1), 12, 10],
])('settles the zoom within its range (%#)', (given, zoom, settled) => {
  expect(settleScale(given, zoom)).toBe(settled);
});

// Half the play at zoom 2 is 180 and 168.75.
it('brings the picture back over the whole guide', () => {
  expect(settleOffset(cover, 2, { x: -500, y: 500 })).toEqual({ x: -180, y: 168.75 });
  expect(settleOffset(cover, 2, { x: 20, y: -30 })).toEqual({ x: 20, y: -30 });
});

it('resists a pinch below zoom 1', () => {
  expect([0, 0.5, 1, 3].map(resistShrinking)).toEqual([0.6, 0.65, 1, 3]);
});
