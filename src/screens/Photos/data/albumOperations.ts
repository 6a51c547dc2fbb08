// Every change to an album. Each is one transaction over the album and its summary in the company's
// document, and starts from what is stored: the back end writes to both at any time.
import { isImageFlagged } from '@/components';
import { type Album, type AlbumDetails, Image, type ImageRotation, type ImageTag } from '@/schemas';
import {
  albumDocument,
  arrayUnion,
  companyDocument,
  type DocumentTransaction,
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

const missing = (operation: string, collection: string, what: string) =>
  new Error(`${operation} - collection: ${collection} - transaction failed - cannot find ${what}`);

/** A damaged list can hold null in place of a record. */
const recordsOf = <Entry>(list?: Entry[] | null) => (list ?? []).filter(Boolean);

async function readContents(operation: string, album: DocumentTransaction): Promise<Contents> {
  const stored = await album.get();
  if (!stored) throw missing(operation, 'albums', 'album');
  return { items: recordsOf(stored.items), itemsOrder: stored.itemsOrder ?? [] };
}

async function readSummary(
  operation: string,
  company: DocumentTransaction,
  albumId: string,
  wanted = 'album',
) {
  const stored = await company.get();
  const albums = recordsOf<AlbumDetails>(stored?.albums);
  const summary = albums.find(({ id }) => id === albumId);
  if (!summary) throw missing(operation, 'companies', wanted);
  return { albums, summary };
}

async function readAlbumLists(operation: string, company: DocumentTransaction) {
  const stored = await company.get();
  if (!stored) throw missing(operation, 'companies', 'company');
  const albums = recordsOf<AlbumDetails>(stored.albums);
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
  change: (stored: { contents: Contents; summary: AlbumDetails }) => Changes,
) {
  return runTransaction({
    ...albumDocument(companyId, albumId),
    async transaction(album, include) {
      const company = include(companyDocument(companyId));
      const [contents, { albums, summary }] = await Promise.all([
        readContents(operation, album),
        readSummary(operation, company, albumId),
      ]);
      const changes = change({ contents, summary });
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

/** Changes a field of an item that the album's summary doesn't show. */
function changeItem(
  operation: string,
  { companyId, albumId, imageId }: OfItem,
  changes: Partial<Image>,
) {
  return runTransaction({
    ...albumDocument(companyId, albumId),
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

/** Damaged items stay stored, but no screen shows them. */
const shown = (items: Image[]) => items.filter(item => Image.safeParse(item).success);

function thumbnailOf({ items, itemsOrder }: Contents) {
  const item = getAlbumThumbnail({ items: shown(items), itemsOrder });
  return { thumbnail: item?.url ?? null, thumbnailMetadata: item?.metadata ?? null };
}

export function createAlbum({
  companyId,
  albumId: id,
  formData,
}: InAlbum & { formData: AlbumTexts }) {
  return runTransaction({
    ...companyDocument(companyId),
    async transaction(company, include) {
      const { albums, albumsOrder } = await readAlbumLists('createAlbum', company);
      const album = include(albumDocument(companyId, id));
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

export const editAlbum = ({ changes, ...place }: InAlbum & { changes: Partial<AlbumTexts> }) =>
  changeAlbum('editAlbum', place, () => ({ album: changes, summary: changes }));

export function deleteAlbums({
  companyId,
  albumIdsToDelete,
  onlyEmpty = false,
}: {
  companyId: number;
  albumIdsToDelete: string[];
  onlyEmpty?: boolean;
}) {
  const stays = (id: string) => !albumIdsToDelete.includes(id);
  return runTransaction({
    ...companyDocument(companyId),
    async transaction(company, include) {
      const { albums, albumsOrder } = await readAlbumLists('deleteAlbums', company);
      if (onlyEmpty && albums.some(({ id, imageCount }) => !stays(id) && imageCount)) return;
      company.update({
        albums: albums.filter(({ id }) => stays(id)),
        albumsOrder: albumsOrder.filter(stays),
      });
      for (const id of albumIdsToDelete) include(albumDocument(companyId, id)).delete();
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
    ...companyDocument(companyId),
    async transaction(company) {
      const { albumsOrder } = await readAlbumLists('updateAlbumOrder', company);
      company.update({ albumsOrder: mergeOrder(orderedAlbumIds, albumsOrder) });
    },
  });
}

interface Addition extends InAlbum {
  image: Image;
  /** An earlier attempt seemed to fail. If the album holds the item already, nothing is written. */
  isRepeated: boolean;
}

/** Sends the new item alone: on a poor signal a long album would take longer than a write may. */
export function addPhotos({ companyId, albumId, image, isRepeated }: Addition) {
  let mayBeStored = isRepeated;
  return runTransaction({
    ...companyDocument(companyId),
    async transaction(company, include) {
      const album = include(albumDocument(companyId, albumId));
      if (mayBeStored) {
        const contents = await readContents('addPhotos', album);
        if (isPhotoInTheAlbum(image.id, contents)) return;
      }
      // Firestore runs this again by itself, also when only the answer was lost.
      mayBeStored = true;

      const { albums, summary } = await readSummary(
        'addPhotos',
        company,
        albumId,
        'companyV2.albums',
      );
      album.update({
        items: arrayUnion(image),
        itemsOrder: arrayUnion(image.id),
        dateModified: serverTimestamp(),
        lastPhotoUploadedDate: serverTimestamp(),
      });
      company.update({
        albums: withChanged(albums, albumId, { imageCount: (summary.imageCount ?? 0) + 1 }),
      });
    },
  });
}

function removing({ items, itemsOrder }: Contents, ids: string[]) {
  const removed = new Set(ids);
  const album = {
    items: items.filter(({ id }) => !removed.has(id)),
    itemsOrder: itemsOrder.filter(id => !removed.has(id)),
  };
  const left = shown(album.items);
  return {
    album,
    summary: {
      ...thumbnailOf(album),
      imageCount: left.length,
      flaggedImageCount: left.filter(({ status }) => isImageFlagged(status)).length,
    },
  };
}

export const deletePhotos = ({
  selectedImageIds,
  ...place
}: InAlbum & { selectedImageIds: string[] }) =>
  changeAlbum('deletePhotos', place, ({ contents }) => removing(contents, selectedImageIds));

/** One transaction over both albums: the item is never in both, nor in none. */
export function moveAlbumItem({
  companyId,
  albumId,
  imageId,
  targetAlbumId,
}: OfItem & { targetAlbumId: string }) {
  return runTransaction({
    ...companyDocument(companyId),
    async transaction(company, include) {
      const source = include(albumDocument(companyId, albumId));
      const target = include(albumDocument(companyId, targetAlbumId));
      const [{ albums, summary }, from, to] = await Promise.all([
        readSummary('moveAlbumItem', company, targetAlbumId),
        readContents('moveAlbumItem', source),
        readContents('moveAlbumItem', target),
      ]);
      const isThere = isPhotoInTheAlbum(imageId, to);
      // An earlier attempt arrived, and only its answer was lost.
      if (isThere && !isPhotoInTheAlbum(imageId, from)) return;

      const image = itemOf('moveAlbumItem', from, imageId);
      const left = removing(from, [imageId]);
      const items = isThere ? withChanged(to.items, imageId, image) : [...to.items, image];
      const itemsOrder = mergeOrder(to.itemsOrder, [imageId]);
      source.update({ ...left.album, dateModified: serverTimestamp() });
      target.update({
        items: isThere ? items : arrayUnion(image),
        itemsOrder: arrayUnion(imageId),
        dateModified: serverTimestamp(),
        lastPhotoUploadedDate: serverTimestamp(),
      });
      company.update({
        albums: withChanged(withChanged(albums, albumId, left.summary), targetAlbumId, {
          // The back end gives an album its cover only when a file arrives.
          ...(!summary.thumbnail && thumbnailOf({ items, itemsOrder })),
          imageCount: shown(items).length,
        }),
      });
    },
  });
}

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
