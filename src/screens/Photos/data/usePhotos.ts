import { isImageFlagged } from '@/components';
import type { Image, ImageRotation, ImageTag } from '@/schemas';
import { EVENT_TYPE, logEvent } from '@/services/telemetry';
import { useCompanyId } from '@/session';
import { idsOf } from '../rules/lists';
import {
  copyAlbumItem,
  deletePhotos,
  rotateAlbumPhoto,
  updateAlbumItem,
  updateAlbumItemsOrder,
  updatePhotoCaption,
} from './albumOperations';

/** What a member does to the items of one album. Failures are the caller's. */
export function usePhotos(albumId: string) {
  const companyId = useCompanyId(
    'Unable to retrieve album information, there was a problem retrieving the companyId.',
  );
  const album = { companyId, albumId };

  return {
    async deleteImagesFromAlbum(images: Image[]) {
      const photoIds = idsOf(images);
      await deletePhotos({ ...album, selectedImageIds: photoIds });
      logEvent(EVENT_TYPE.PHOTOS_DELETE_PHOTOS, {
        albumId,
        numberOfPhotos: images.length,
        photoIds,
        flaggedPhotoIds: idsOf(images.filter(({ status }) => isImageFlagged(status))),
      });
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
    copyImageTo: (imageId: string, targetAlbumId: string) =>
      copyAlbumItem({ ...album, imageId, targetAlbumId }),
  };
}
