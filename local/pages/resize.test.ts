/*
 * Runs `resize` on real encoded pictures and decodes the answer, so that size, crop and turn are
 * checked together.
 */
import jpeg from 'jpeg-js';
import { PNG } from 'pngjs';
import { resize } from './resize';

/** 80 by 40: white on the left, black on the right. */
const halves = Object.assign(new PNG({ width: 80, height: 40 }), {
  data: Buffer.from(
    Array.from({ length: 80 * 40 * 4 }, (_, at) => (at % 320 < 160 || at % 4 === 3 ? 255 : 0)),
  ),
});

// A quarter turn clockwise brings the white left side to the top, so r90 starts with 255 and r270
// with 0. Without "c" the picture fits inside the box: 80 by 40 in 20 by 100 gives 20 by 10.
it.each([
  ['w20-h20-c-rw', 20, 20, 255],
  ['w20-h100-rw', 20, 10, 255],
  ['w20-h20-r90-rw', 10, 20, 255],
  ['w20-h20-r270-rw', 10, 20, 0],
  ['w900-h900-rw', 80, 40, 255],
])('answers %s with %i by %i pixels, the first of them %i', (options, ...expected) => {
  const { data } = resize({ data: PNG.sync.write(halves), contentType: 'image/png' }, options);
  const picture = PNG.sync.read(data);
  expect([picture.width, picture.height, picture.data[0]]).toEqual(expected);
});

it('stands a photo upright that a phone stored on its side', () => {
  const exifBuffer = Buffer.from('004d4d002a00000008000101120003000000010006000000000000', 'hex');
  const photo = { width: 80, height: 40, data: halves.data, exifBuffer };
  const { data } = resize({ data: jpeg.encode(photo).data, contentType: 'image/jpeg' }, 'w40-h40');
  // Turned, the photo is 40 by 80 and halves to 20 by 40; unturned it would come out as 40 by 20.
  expect(jpeg.decode(data)).toMatchObject({ width: 20, height: 40 });
});
