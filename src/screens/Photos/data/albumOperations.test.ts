import { type Image, ImageTag } from '@/schemas';
import type { PathDescriptor, StoredFields } from '@/services/firestore';
import {
  addPhotos,
  copyAlbumItem,
  createAlbum,
  deletePhotos,
  editAlbum,
  rotateAlbumPhoto,
  updateAlbumItem,
  updateAlbumItemsOrder,
  updateAlbumsOrder,
  updatePhotoCaption,
} from './albumOperations';

/** The company's document and the albums, by id. */
let mockStored: Record<string, StoredFields>;

jest.mock('@/components', () => jest.requireActual('@/components/images/isImageFlagged'));
jest.mock('@/services/firestore', () => ({
  FirestoreCollection: {},
  serverTimestamp: () => 'now',
  async runTransaction({
    transaction,
    ...path
  }: PathDescriptor & { transaction(...documents: unknown[]): unknown }) {
    const written = { ...mockStored };
    const open = ({ sub }: PathDescriptor) => {
      const id = sub?.doc ?? 'company';
      const update = (fields: object) => {
        written[id] = { ...written[id], ...fields };
      };
      return { get: async () => mockStored[id], update, set: update };
    };
    await transaction(open(path), open);
    mockStored = written;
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
    metadata: { width: 4 },
    unknownField: 1,
  }) as unknown as Image;
const summary = () => mockStored.company!.albums[0];

beforeEach(() => {
  mockStored = {
    company: { albums: [{ id: 'baths', imageCount: 9, thumbnail: 'a.jpg' }, { id: 'other' }] },
    baths: {
      items: [live('a'), live('b'), { id: 'c', status: 'AI_FLAGGED' }],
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

it.each([
  ['an edit', () => editAlbum({ ...album, formData })],
  ['an addition', () => addPhotos({ ...album, image: live('d') })],
  ['a deletion', () => deletePhotos({ ...album, selectedImageIds: ['a'] })],
])('%s changes nothing when the summary is missing', async (_, operation) => {
  mockStored.company = {};
  const before = structuredClone(mockStored);
  await expect(operation()).rejects.toThrow('collection: companies');
  expect(mockStored).toEqual(before);
});

it('leaves an item that is added again as it is stored, and counts the items', async () => {
  await addPhotos({ ...album, image: { id: 'a', status: 'SUBMITTED' } as Image });
  expect(mockStored.baths).toMatchObject({
    items: [live('a'), {}, {}],
    itemsOrder: ['a', 'b', 'c'],
  });
  expect(summary().imageCount).toBe(3);
});

it('copies the stored item, and brings an earlier copy up to date', async () => {
  const item = { ...album, imageId: 'a' };
  await copyAlbumItem({ ...item, targetAlbumId: 'other' });
  await updatePhotoCaption({ ...item, caption: 'Later' });
  await copyAlbumItem({ ...item, targetAlbumId: 'other' });
  expect(mockStored.other!.items).toEqual([{ ...live('a'), description: 'Later' }]);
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
