import { type Album, IMAGE_STATUS, IMAGE_TYPE, type Image, type ImageRotation } from '@/schemas';

export const isPhotoInTheAlbum = (id: string, { items }: Pick<Album, 'items'>) =>
  items.some(item => item.id === id);

/** The back end has published the photo, even if the app never heard that its file arrived. */
export const hasArrived = (id: string, { items }: Pick<Album, 'items'>) =>
  items.some(item => item.id === id && item.url);

const canBeThumbnail = ({ type, status, url }: Image) =>
  type === IMAGE_TYPE.VIDEO
    ? Boolean(url)
    : type === IMAGE_TYPE.PHOTO && status === IMAGE_STATUS.LIVE;

/** The first item, in display order, that is fit to stand for the album. */
export function getAlbumThumbnail({ items, itemsOrder }: Pick<Album, 'items' | 'itemsOrder'>) {
  const candidates = new Map(items.filter(canBeThumbnail).map(item => [item.id, item]));
  return itemsOrder.map(id => candidates.get(id)).find(Boolean);
}

const NEXT_ROTATION = { 0: 90, 90: 180, 180: 270, 270: null } as const;

/** A quarter turn clockwise. Upright is stored as null. */
export const updateImageRotation = (rotation?: ImageRotation): ImageRotation =>
  NEXT_ROTATION[rotation ?? 0];

function getImageAccessibilityLabel({ status }: Image) {
  if (status === IMAGE_STATUS.LIVE) return undefined;
  return status === IMAGE_STATUS.UPLOAD_FAILED ? 'Error' : 'Processing';
}

/** What a screen reader calls an item. */
export const describeItem = (item: Image) =>
  item.type === IMAGE_TYPE.VIDEO
    ? item.title || 'Video'
    : (getImageAccessibilityLabel(item) ?? (item.description || 'Photo'));
