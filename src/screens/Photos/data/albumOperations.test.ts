import { type Image, ImageTag } from '@/schemas';
import { timestampFromDate } from '@/schemas/timestamps';
import type { PathDescriptor, StoredFields } from '@/services/firestore';
import {
  addPhotos,
  createAlbum,
  deleteAlbums,
  deletePhotos,
  editAlbum,
  moveAlbumItem,
  rotateAlbumPhoto,
  updateAlbumItem,
  updateAlbumItemsOrder,
  updateAlbumsOrder,
  updatePhotoCaption,
} from './albumOperations';

/** The company's document and the albums, by id. */
let mockStored: Record<string, StoredFields>;
/** The documents read, and the fields sent. */
let mockTraffic: unknown[] = [];
let mockLosesAnswer = false;

jest.mock('@/components', () => jest.requireActual('@/components/images/isImageFlagged'));
jest.mock('@/services/firestore', () => ({
  ...jest.requireActual('@/services/firestore/documents'),
  serverTimestamp: () => 'now',
  arrayUnion: (value: unknown) => ({ union: value }),
  async runTransaction({
    transaction,
    ...path
  }: PathDescriptor & { transaction(...documents: unknown[]): unknown }) {
    const run = async () => {
      const written = { ...mockStored };
      const open = ({ sub }: PathDescriptor) => {
        const id = sub?.doc ?? 'company';
        const update = (fields: StoredFields) => {
          mockTraffic.push(fields);
          const stored = written[id];
          written[id] = { ...stored };
          for (const [name, value] of Object.entries(fields)) {
            written[id][name] = value?.union ? [...(stored?.[name] ?? []), value.union] : value;
          }
        };
        const get = async () => {
          mockTraffic.push(id);
          return mockStored[id];
        };
        const remove = () => delete written[id];
        return { get, update, set: update, delete: remove };
      };
      await transaction(open(path), open);
      mockStored = written;
    };
    await run();
    if (mockLosesAnswer) await run();
  },
}));

const album = { companyId: 7, albumId: 'baths' };
const formData = { title: 'New', description: 'Text' };
const live = (id: string) =>
  ({
    id,
    type: 'PHOTO',
    status: 'LIVE',
    url: `${id}.jpg`,
    dateCreated: timestampFromDate(new Date(2024, 2, 5)),
    metadata: { width: 4 },
    unknownField: 1,
  }) as unknown as Image;
const summary = () => mockStored.company!.albums[0];

beforeEach(() => {
  mockTraffic = [];
  mockLosesAnswer = false;
  mockStored = {
    company: { albums: [{ id: 'baths', imageCount: 9, thumbnail: 'a.jpg' }, { id: 'other' }] },
    baths: {
      items: [live('a'), live('b'), { ...live('c'), status: 'AI_FLAGGED' }],
      itemsOrder: ['a', 'b', 'c'],
    },
    other: {},
  };
});

it('makes one album however often the creation is repeated: first in the order, last in the list', async () => {
  await updateAlbumsOrder({ companyId: 7, orderedAlbumIds: ['baths'] });
  await createAlbum({
    companyId: 7,
    albumId: 'new',
    formData: { ...formData, title: 'First try' },
  });
  await createAlbum({ companyId: 7, albumId: 'new', formData });
  expect(mockStored.company).toMatchObject({
    albums: [{}, {}, { id: 'new', title: 'New', imageCount: 0 }],
    albumsOrder: ['new', 'baths'],
  });
});

it('changes albums and their items beside damaged ones', async () => {
  mockStored.company!.albums.push(null);
  const unseen = { ...live('unseen'), dateCreated: 'yesterday' };
  mockStored.baths!.items.push(null, unseen);
  mockStored.baths!.itemsOrder.unshift('unseen');
  await createAlbum({ companyId: 7, albumId: 'new', formData });
  await deletePhotos({ ...album, selectedImageIds: ['a'] });
  expect(mockStored.company!.albums).toMatchObject([
    { imageCount: 2, thumbnail: 'b.jpg' },
    {},
    { id: 'new' },
  ]);
  expect(mockStored.baths!.items).toContain(unseen);
});

it('takes a new album back only while nobody has put photos into it', async () => {
  const takeBack = () => deleteAlbums({ companyId: 7, albumIdsToDelete: ['new'], onlyEmpty: true });
  await createAlbum({ companyId: 7, albumId: 'new', formData });
  await addPhotos({ companyId: 7, albumId: 'new', image: live('d'), isRepeated: false });
  await takeBack();
  expect(mockStored.new!.items).toHaveLength(1);
  await deletePhotos({ companyId: 7, albumId: 'new', selectedImageIds: ['d'] });
  await takeBack();
  expect(mockStored.new).toBeUndefined();
  expect(mockStored.company!.albums).toHaveLength(2);
});

it.each([
  ['an edit', () => editAlbum({ ...album, changes: formData })],
  ['an addition', () => addPhotos({ ...album, image: live('d'), isRepeated: false })],
  ['a deletion', () => deletePhotos({ ...album, selectedImageIds: ['a'] })],
])('%s changes nothing when the summary is missing', async (_, operation) => {
  mockStored.company = {};
  const before = structuredClone(mockStored);
  await expect(operation()).rejects.toThrow('collection: companies');
  expect(mockStored).toEqual(before);
});

it('adds an item without reading or sending the others', async () => {
  await addPhotos({ ...album, image: live('d'), isRepeated: false });
  expect(mockTraffic).toEqual([
    'company',
    expect.objectContaining({ items: { union: live('d') }, itemsOrder: { union: 'd' } }),
    { albums: [expect.objectContaining({ imageCount: 10 }), { id: 'other' }] },
  ]);
});

it.each([
  ["the member's own retry", true, false],
  ['a lost answer', false, true],
])('after %s the item is there once, as it is stored', async (_, isRepeated, losesAnswer) => {
  mockLosesAnswer = losesAnswer;
  const id = isRepeated ? 'a' : 'd';
  await addPhotos({ ...album, image: { ...live(id), url: 'new.jpg' }, isRepeated });
  expect(mockStored.baths!.items.filter((item: Image) => item.id === id)).toHaveLength(1);
  expect(mockStored.baths!.items[0]).toEqual(live('a'));
  expect(summary().imageCount).toBe(isRepeated ? 9 : 10);
});

it.each([
  ['an album without it', []],
  ['one that holds an old copy', [{ id: 'a', description: 'Old' }]],
])('moves an item to %s, however often it is asked', async (_, items) => {
  mockStored.other = { items, itemsOrder: items.map(({ id }) => id) };
  mockLosesAnswer = true;
  await moveAlbumItem({ ...album, imageId: 'a', targetAlbumId: 'other' });
  expect(mockStored).toMatchObject({
    baths: { items: [{ id: 'b' }, { id: 'c' }], itemsOrder: ['b', 'c'] },
    other: { items: [live('a')] },
    company: {
      albums: [
        { imageCount: 2, thumbnail: 'b.jpg' },
        { imageCount: 1, thumbnail: 'a.jpg', thumbnailMetadata: { width: 4 } },
      ],
    },
  });
});

it.each([
  [['a'], { thumbnail: 'b.jpg', imageCount: 2, flaggedImageCount: 1 }],
  [
    ['a', 'b', 'c'],
    { thumbnail: null, thumbnailMetadata: null, imageCount: 0, flaggedImageCount: 0 },
  ],
])('after deleting %j the summary is %j', async (selectedImageIds, expected) => {
  await deletePhotos({ ...album, selectedImageIds });
  expect(summary()).toMatchObject(expected);
});

it('keeps an item that was added during a reorder, though another was deleted', async () => {
  await updateAlbumItemsOrder({ ...album, orderedItemIds: ['b', 'deleted', 'a'] });
  expect(mockStored.baths!.itemsOrder).toEqual(['b', 'deleted', 'a', 'c']);
  expect(summary().thumbnail).toBe('b.jpg');
});

it('tags and turns the stored item, and the tile with its thumbnail', async () => {
  await updateAlbumItem({ ...album, imageId: 'a', label: ImageTag.AFTER });
  await rotateAlbumPhoto({ ...album, imageId: 'a', rotation: 90 });
  await rotateAlbumPhoto({ ...album, imageId: 'b', rotation: 180 });
  const metadata = { width: 4, rotation: 90 };
  expect(mockStored.baths!.items[0]).toEqual({ ...live('a'), label: 'AFTER', metadata });
  expect(summary().thumbnailMetadata).toEqual(metadata);
});

it('does not report a caption as saved when its item is gone', async () => {
  await expect(updatePhotoCaption({ ...album, imageId: 'gone', caption: 'x' })).rejects.toThrow();
});
