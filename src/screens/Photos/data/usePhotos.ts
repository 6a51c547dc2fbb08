import { isImageFlagged } from '@/components';
import type { Image, ImageRotation, ImageTag } from '@/schemas';
import { memberStore } from '@/services/sessionEnd';
import { EVENT_TYPE, logEvent } from '@/services/telemetry';
import { useCompanyId } from '@/session';
import { idsOf } from '../rules/lists';
import {
  deletePhotos,
  moveAlbumItem,
  rotateAlbumPhoto,
  updateAlbumItem,
  updateAlbumItemsOrder,
  updatePhotoCaption,
} from './albumOperations';

const movedIds = memberStore(new Set<string>());

/** Whether the member has moved the item to another album since the log-in. */
export const isMoved = (imageId: string) => movedIds.has(imageId);

/** What a member does to the items of one album. Failures are the caller's. */
export function usePhotos(albumId: string) {
  const companyId = useCompanyId(
    'Unable to retrieve album information, there was a problem retrieving the companyId.',
  );
  const album = { companyId, albumId };

  const logRemoval = (images: Image[]) =>
    logEvent(EVENT_TYPE.PHOTOS_DELETE_PHOTOS, {
      albumId,
      numberOfPhotos: images.length,
      photoIds: idsOf(images),
      flaggedPhotoIds: idsOf(images.filter(({ status }) => isImageFlagged(status))),
    });

  return {
    async deleteImagesFromAlbum(images: Image[]) {
      await deletePhotos({ ...album, selectedImageIds: idsOf(images) });
      logRemoval(images);
    },
    async moveImageTo(image: Image, targetAlbumId: string) {
      await moveAlbumItem({ ...album, imageId: image.id, targetAlbumId });
      movedIds.add(image.id);
      logRemoval([image]);
    },
    async editPhotoCaption(imageId: string, caption: string) {
      await updatePhotoCaption({ ...album, imageId, caption });
      logEvent(EVENT_TYPE.PHOTOS_ADD_CAPTION, { albumId, albumItemId: imageId });
    },
    async rotateImage(imageId: string, rotation: ImageRotation) {
      await rotateAlbumPhoto({ ...album, imageId, rotation });
      logEvent(EVENT_TYPE.PHOTOS_ROTATE_PHOTO, { albumId, albumItemId: imageId });
    },
    async setPhotoTag(imageId: string, label: ImageTag) {
      await updateAlbumItem({ ...album, imageId, label });
      logEvent(EVENT_TYPE.PHOTOS_ADD_TAG, { albumId, albumItemId: imageId });
    },
    async savePhotoOrder(orderedItemIds: string[]) {
      await updateAlbumItemsOrder({ ...album, orderedItemIds });
      logEvent(EVENT_TYPE.PHOTOS_REORDER_PHOTOS, { albumId });
    },
  };
}
