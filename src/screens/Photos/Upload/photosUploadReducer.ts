/*
 * Keeps the photos of an upload run and its two counters as a pure reducer. A run starts with a
 * new pick or a retry, photos then turn from "running" to "success" or "error", and the finish
 * drops the successes and resets the counters. Failed photos stay in the list until they are
 * removed, retried or replaced by a new pick.
 */
import type { PickedFile } from '../rules/photoChecks';

export interface PhotoToUpload extends PickedFile {
  /** Becomes the id of the album's item and the name of the stored file. */
  id: string;
  dateCreated: Date;
  /** "running" from the pick on: the photo may still be waiting for its turn. */
  progressStatus: 'running' | 'success' | 'error';
  /** Why the file was refused. Sending it again would not help. */
  validationErrorMessage?: string;
}

interface PhotosUploadState {
  photos: PhotoToUpload[];
  uploadedPhotosCount: number;
  /**
   * Size of the current run, not the length of photos, which may also hold earlier failures.
   */
  totalNumberOfPhotosToUpload: number;
}

type Action =
  | { type: 'uploadPhotos'; photos: PhotoToUpload[] }
  | { type: 'reuploadPhoto'; photo: PhotoToUpload }
  | { type: 'uploadPhotoSuccess'; photoId: string }
  | { type: 'uploadingPhotoFailed'; photoId: string; validationErrorMessage?: string }
  | { type: 'uploadPhotoRemove'; photoId: string }
  | { type: 'uploadFinished' };

const runOf = (total: number, photos: PhotoToUpload[]): PhotosUploadState => ({
  photos,
  uploadedPhotosCount: 0,
  totalNumberOfPhotosToUpload: total,
});

export const initialPhotosUploadState = runOf(0, []);

export function photosUploadReducer(state: PhotosUploadState, action: Action): PhotosUploadState {
  const unfinished = state.photos.filter(({ progressStatus }) => progressStatus !== 'success');
  // Copies the one photo and the array, so React sees a new state and the other photos keep their
  // identity.
  const changed = (id: string, changes: Partial<PhotoToUpload>) =>
    state.photos.map(photo => (photo.id === id ? { ...photo, ...changes } : photo));

  switch (action.type) {
    case 'uploadPhotos':
      // Replaces the whole list, earlier failures included.
      return runOf(action.photos.length, action.photos);
    case 'reuploadPhoto':
      // The retried photo moves to the front as a run of one. With A error, B success and C error,
      // a retry of C gives C running, A error and 0 out of 1. Its old entry is filtered out, or
      // its id would occur twice.
      return runOf(1, [
        { ...action.photo, progressStatus: 'running' },
        ...unfinished.filter(({ id }) => id !== action.photo.id),
      ]);
    case 'uploadPhotoSuccess':
      return {
        ...state,
        uploadedPhotosCount: state.uploadedPhotosCount + 1,
        photos: changed(action.photoId, { progressStatus: 'success' }),
      };
    case 'uploadingPhotoFailed': {
      const { photoId, validationErrorMessage } = action;
      return {
        ...state,
        photos: changed(photoId, { progressStatus: 'error', validationErrorMessage }),
      };
    }
    case 'uploadPhotoRemove':
      return { ...state, photos: state.photos.filter(({ id }) => id !== action.photoId) };
    case 'uploadFinished':
      // The counters go back to 0, and the failures stay to be retried or removed.
      return runOf(0, unfinished);
  }
}
