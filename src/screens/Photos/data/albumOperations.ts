// Every change to an album. Each is one transaction over the album and its summary in the company's
// document, and starts from what is stored: the back end writes to both at any time.
import { isImageFlagged } from '@/components';
import type { Album, AlbumDetails, Image, ImageRotation, ImageTag } from '@/schemas';
import {
  type DocumentTransaction,
  FirestoreCollection,
  type PathDescriptor,
  runTransaction,
  type StoredFields,
  serverTimestamp,
} from '@/services/firestore';
import { getAlbumThumbnail, isPhotoInTheAlbum } from '../rules/items';
import { mergeOrder } from '../rules/lists';

export interface AlbumTexts {
  title: string;
  description: string;
}

interface InAlbum {
  companyId: number;
  albumId: string;
}

type OfItem = InAlbum & { imageId: string };
type Contents = Pick<Album, 'items' | 'itemsOrder'>;

const companyPath = (companyId: number): PathDescriptor => ({
  collection: FirestoreCollection.Companies,
  doc: String(companyId),
});

export const albumPath = (companyId: number, albumId?: string): PathDescriptor => ({
  ...companyPath(companyId),
  sub: { collection: FirestoreCollection.Albums, doc: albumId },
});

const missing = (operation: string, collection: string, what: string) =>
  new Error(`${operation} - collection: ${collection} - transaction failed - cannot find ${what}`);

async function readContents(operation: string, album: DocumentTransaction): Promise<Contents> {
  const stored = await album.get();
  if (!stored) throw missing(operation, 'albums', 'album');
  return { items: stored.items ?? [], itemsOrder: stored.itemsOrder ?? [] };
}

async function readAlbumLists(operation: string, company: DocumentTransaction) {
  const stored = await company.get();
  if (!stored) throw missing(operation, 'companies', 'company');
  const albums: AlbumDetails[] = stored.albums ?? [];
  const albumsOrder: string[] = stored.albumsOrder ?? [];
  return { albums, albumsOrder };
}

const withChanged = <T extends { id: string }>(list: T[], id: string, changes: Partial<T>) =>
  list.map(entry => (entry.id === id ? { ...entry, ...changes } : entry));

interface Changes {
  album: StoredFields;
  summary?: Partial<AlbumDetails>;
}

function changeAlbum(
  operation: string,
  { companyId, albumId }: InAlbum,
  change: (stored: {
    contents: Contents;
    summary: AlbumDetails;
    include: (path: PathDescriptor) => DocumentTransaction;
  }) => Changes | Promise<Changes>,
) {
  return runTransaction({
    ...albumPath(companyId, albumId),
    async transaction(album, include) {
      const company = include(companyPath(companyId));
      const [contents, stored] = await Promise.all([readContents(operation, album), company.get()]);
      const albums: AlbumDetails[] = stored?.albums ?? [];
      const summary = albums.find(({ id }) => id === albumId);
      if (!summary) {
        throw missing(
          operation,
          'companies',
          operation === 'addPhotos' ? 'companyV2.albums' : 'album',
        );
      }
      const changes = await change({ contents, summary, include });
      album.update({ ...changes.album, dateModified: serverTimestamp() });
      if (changes.summary)
        company.update({ albums: withChanged(albums, albumId, changes.summary) });
    },
  });
}

function itemOf(operation: string, { items }: Contents, imageId: string) {
  const item = items.find(({ id }) => id === imageId);
  if (!item) throw missing(operation, 'albums', 'item');
  return item;
}

/** For what the summary doesn't show. */
function changeItem(
  operation: string,
  { companyId, albumId, imageId }: OfItem,
  changes: Partial<Image>,
) {
  return runTransaction({
    ...albumPath(companyId, albumId),
    async transaction(album) {
      const contents = await readContents(operation, album);
      const { id } = itemOf(operation, contents, imageId);
      album.update({
        items: withChanged(contents.items, id, changes),
        dateModified: serverTimestamp(),
      });
    },
  });
}

function thumbnailOf(contents: Contents) {
  const item = getAlbumThumbnail(contents);
  return { thumbnail: item?.url ?? null, thumbnailMetadata: item?.metadata ?? null };
}

/** The caller draws the id, so that a second attempt makes no second album. */
export function createAlbum({
  companyId,
  albumId: id,
  formData,
}: InAlbum & { formData: AlbumTexts }) {
  return runTransaction({
    ...companyPath(companyId),
    async transaction(company, include) {
      const { albums, albumsOrder } = await readAlbumLists('createAlbum', company);
      const album = include(albumPath(companyId, id));
      const now = serverTimestamp();
      if (albums.some(summary => summary.id === id)) {
        album.update({ ...formData, dateModified: now });
        company.update({ albums: withChanged<AlbumDetails>(albums, id, formData) });
        return;
      }
      album.set(
        { id, ...formData, dateCreated: now, dateModified: now, items: [], itemsOrder: [] },
        { merge: true },
      );
      company.update({
        albums: [...albums, { id, ...formData, imageCount: 0, flaggedImageCount: 0 }],
        albumsOrder: [id, ...albumsOrder],
      });
    },
  });
}

export const editAlbum = ({ formData, ...place }: InAlbum & { formData: AlbumTexts }) =>
  changeAlbum('editAlbum', place, () => ({ album: formData, summary: formData }));

export function deleteAlbums({
  companyId,
  albumIdsToDelete,
}: {
  companyId: number;
  albumIdsToDelete: string[];
}) {
  const stays = (id: string) => !albumIdsToDelete.includes(id);
  return runTransaction({
    ...companyPath(companyId),
    async transaction(company, include) {
      const { albums, albumsOrder } = await readAlbumLists('deleteAlbums', company);
      company.update({
        albums: albums.filter(({ id }) => stays(id)),
        albumsOrder: albumsOrder.filter(stays),
      });
      for (const id of albumIdsToDelete) include(albumPath(companyId, id)).delete();
    },
  });
}

export function updateAlbumsOrder({
  companyId,
  orderedAlbumIds,
}: {
  companyId: number;
  orderedAlbumIds: string[];
}) {
  return runTransaction({
    ...companyPath(companyId),
    async transaction(company) {
      const { albumsOrder } = await readAlbumLists('updateAlbumOrder', company);
      company.update({ albumsOrder: mergeOrder(orderedAlbumIds, albumsOrder) });
    },
  });
}

function adding(contents: Contents, image: Image): Changes {
  const items = isPhotoInTheAlbum(image.id, contents) ? contents.items : [...contents.items, image];
  const itemsOrder = mergeOrder(contents.itemsOrder, [image.id]);
  return {
    album: { items, itemsOrder, lastPhotoUploadedDate: serverTimestamp() },
    summary: { imageCount: items.length },
  };
}

/** An item that the album holds already stays as it is. */
export const addPhotos = ({ image, ...place }: InAlbum & { image: Image }) =>
  changeAlbum('addPhotos', place, ({ contents }) => adding(contents, image));

/** The first half of a move. A copy that an earlier attempt left there is brought up to date. */
export const copyAlbumItem = ({
  companyId,
  albumId,
  imageId,
  targetAlbumId,
}: OfItem & { targetAlbumId: string }) =>
  changeAlbum('addPhotos', { companyId, albumId: targetAlbumId }, async ({ contents, include }) => {
    const source = await readContents('addPhotos', include(albumPath(companyId, albumId)));
    const image = itemOf('addPhotos', source, imageId);
    return adding({ ...contents, items: withChanged(contents.items, imageId, image) }, image);
  });

export const deletePhotos = ({
  selectedImageIds,
  ...place
}: InAlbum & { selectedImageIds: string[] }) =>
  changeAlbum('deletePhotos', place, ({ contents }) => {
    const deleted = new Set(selectedImageIds);
    const items = contents.items.filter(({ id }) => !deleted.has(id));
    const itemsOrder = contents.itemsOrder.filter(id => !deleted.has(id));
    return {
      album: { items, itemsOrder },
      summary: {
        ...thumbnailOf({ items, itemsOrder }),
        imageCount: items.length,
        flaggedImageCount: items.filter(({ status }) => isImageFlagged(status)).length,
      },
    };
  });

export const updateAlbumItemsOrder = ({
  orderedItemIds,
  ...place
}: InAlbum & { orderedItemIds: string[] }) =>
  changeAlbum('updatePhotoOrder', place, ({ contents }) => {
    const itemsOrder = mergeOrder(orderedItemIds, contents.itemsOrder);
    return { album: { itemsOrder }, summary: thumbnailOf({ ...contents, itemsOrder }) };
  });

export const updatePhotoCaption = ({ caption, ...item }: OfItem & { caption: string }) =>
  changeItem('updatePhotoCaption', item, { description: caption });

export const updateAlbumItem = ({ label, ...item }: OfItem & { label: ImageTag }) =>
  changeItem('updateAlbumItem', item, { label });

export const rotateAlbumPhoto = ({
  imageId,
  rotation,
  ...place
}: OfItem & { rotation: ImageRotation }) =>
  changeAlbum('rotateAlbumPhoto', place, ({ contents, summary }) => {
    const { metadata } = itemOf('rotateAlbumPhoto', contents, imageId);
    const items = withChanged(contents.items, imageId, { metadata: { ...metadata, rotation } });
    const tile = thumbnailOf({ ...contents, items });
    return { album: { items }, summary: tile.thumbnail === summary.thumbnail ? tile : undefined };
  });
