import type { AlbumDetails, Image } from '@/schemas';
import { getAlbumThumbnail, updateImageRotation } from './items';
import { buildImagesListData, idsOf, sortAccordingToOrderArray, sortedAlbums } from './lists';
import { findPhotoFault } from './photoChecks';
import { readVideoLink } from './youTubeLinks';

jest.mock('@/services/storage', () => jest.requireActual('@/services/storage/pickedImage'));

const records = <T = Image>(ids: string) => [...ids].map(id => ({ id }) as T);

it.each([
  ['abc', 'cab', 'cab'],
  ['abcd', 'ca', 'bdca'],
  ['ab', 'xbab', 'ba'],
])('sorts %s by %s to %s', (ids, order, sorted) => {
  expect(idsOf(sortAccordingToOrderArray(records(ids), [...order])).join('')).toBe(sorted);
});

it('shows the albums of a company that has no order', () => {
  expect(idsOf(sortedAlbums({ albums: records<AlbumDetails>('ab') }))).toEqual(['a', 'b']);
});

it.each([
  ['abcdefg', [0, 3, 3, 1]],
  ['', []],
])('cuts the items "%s" into rows of %j', (ids, lengths) => {
  expect(buildImagesListData(3, records(ids)).map(row => row.images.length)).toEqual(lengths);
});

it.each([
  [{ type: 'PHOTO', status: 'LIVE' }, 'first'],
  [{ type: 'PHOTO', status: 'SUBMITTED', url: 'u' }, 'second'],
  [{ type: 'PHOTO', status: 'AI_FLAGGED', url: 'u' }, 'second'],
  [{ type: 'VIDEO', status: 'SUBMITTED', url: 'u' }, 'first'],
  [{ type: 'VIDEO', status: 'LIVE' }, 'second'],
])('with %j first, the thumbnail is the %s', (first, id) => {
  const items = [
    { id: 'second', type: 'PHOTO', status: 'LIVE' },
    { id: 'first', ...first },
  ] as Image[];
  expect(getAlbumThumbnail({ items, itemsOrder: ['gone', 'first', 'second'] })?.id).toBe(id);
});

it('turns a photo back to null', () => {
  expect(([undefined, null, 90, 180, 270] as const).map(updateImageRotation)).toEqual([
    90,
    90,
    180,
    270,
    null,
  ]);
});

it.each([
  [{ totalBytes: 20971520 }, undefined],
  [{ totalBytes: 20971521 }, 'file-size'],
  [{ mimeType: 'image/heic', totalBytes: 20971521 }, 'file-type'],
  [{ mimeType: undefined, url: 'file:///IMG.JPG' }, undefined],
  [{ mimeType: undefined, url: 'content://7', title: 'IMG.JPG' }, undefined],
  [{ mimeType: undefined, url: 'file:///scan.tif' }, 'file-type'],
  [{ mimeType: 'image/gif', url: '', width: 0, height: 0 }, 'cannot-load'],
])('finds in the photo %j the fault %s', (fields, reason) => {
  const photo = {
    url: 'file:///a',
    title: 'a',
    mimeType: 'image/jpeg',
    totalBytes: 0,
    width: 4,
    height: 3,
  };
  expect(findPhotoFault({ ...photo, ...fields })?.reason).toBe(reason);
});

it.each([
  ['see https://m.YouTube.com/watch?v=abc-DEF_123&t=5', { id: 'abc-DEF_123' }],
  ['youtu.be/abc-DEF_1234?si=x', { id: 'abc-DEF_123' }],
  ['youtube.com/watch?t=5&v=abc-DEF_123', {}],
  ['youtube.com/shorts/abc-DEF_123', {}],
  ['', {}],
  ['videos.example/123', { error: 'Website not supported' }],
  ['https://videos.example/123', { error: 'Invalid URL' }],
])('reads the link "%s" as %j', (text, link) => {
  expect(readVideoLink(text)).toEqual(link);
});
