import { albumDocument, getHookState, useFirestoreDocument } from '@/services/firestore';
import { EVENT_TYPE, logEvent } from '@/services/telemetry';
import { useCompanyId } from '@/session';
import {
  type AlbumTexts,
  createAlbum,
  deleteAlbums,
  editAlbum,
  updateAlbumsOrder,
} from './albumOperations';

/** What a member does to whole albums and, given an id, that album, live. Failures are the caller's. */
export function usePhotoAlbums(openAlbumId?: string) {
  const companyId = useCompanyId(
    'usePhotoAlbums error, there was a problem retrieving the companyId.',
  );
  const [albumData, loading, error] = useFirestoreDocument({
    ...albumDocument(companyId, openAlbumId),
    enabled: Boolean(openAlbumId),
  });

  return {
    albumData,
    hookState: getHookState(loading, error),
    async createPhotoAlbum(albumId: string, formData: AlbumTexts) {
      await createAlbum({ companyId, albumId, formData });
      logEvent(EVENT_TYPE.PHOTOS_CREATE_ALBUM, { albumId });
    },
    /** Takes back a new album whose creation failed: it may have arrived, and be in use by now. */
    discardPhotoAlbum: (albumId: string) =>
      deleteAlbums({ companyId, albumIdsToDelete: [albumId], onlyEmpty: true }),
    async editPhotoAlbum(albumId: string, changes: Partial<AlbumTexts>) {
      await editAlbum({ companyId, albumId, changes });
      logEvent(EVENT_TYPE.PHOTOS_EDIT_ALBUM, { albumId });
    },
    async deletePhotoAlbums(albumIdsToDelete: string[]) {
      await deleteAlbums({ companyId, albumIdsToDelete });
      logEvent(EVENT_TYPE.PHOTOS_DELETE_ALBUMS, { numberOfAlbums: albumIdsToDelete.length });
    },
    async saveAlbumOrder(orderedAlbumIds: string[]) {
      await updateAlbumsOrder({ companyId, orderedAlbumIds });
      logEvent(EVENT_TYPE.PHOTOS_REORDER_ALBUMS);
    },
  };
}
