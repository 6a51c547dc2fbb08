/*
 * Runs the uploads of one album and reports them through the reducer's state. A pick becomes
 * PhotoToUpload records, which pass a check and are then stored one after another, first the album
 * item and then the file. A run outlives the render that started it, so the stop flag, the
 * clearing timer and the interruptions live in refs, where the running loop reads their present
 * values. Failures end up as a status on the photo, so one of them does not end the run.
 */
import { useCallback, useEffect, useReducer, useRef } from 'react';
import { showFailureToast } from '@/components';
import { type Album, IMAGE_STATUS, IMAGE_TYPE, IMAGE_UPLOAD_TYPE } from '@/schemas';
import { useAppStateEffect, useNetwork } from '@/services/connectivity';
import { useAwakeScreen } from '@/services/device';
import { type PickedImage, uploadFile } from '@/services/storage';
import { captureException, EVENT_TYPE, logEvent } from '@/services/telemetry';
import { useCompanyId } from '@/session';
import { PHOTOS_TOAST } from '../constants';
import { deletePhotos } from '../data/albumOperations';
import { drawId, useAddItem } from '../data/useAddItem';
import { isMoved } from '../data/usePhotos';
import { showError, succeeds } from '../parts/toasts';
import { isPhotoInTheAlbum } from '../rules/items';
import { findPhotoFault } from '../rules/photoChecks';
import {
  initialPhotosUploadState,
  type PhotoToUpload,
  photosUploadReducer,
} from './photosUploadReducer';

/** How long the result of a run stays in view. */
const CLEARING_DELAY = 4000;

/**
 * Company 7, album "baths" and photo "id0" give "7/albumImages/baths/id0". A retry keeps the
 * photo's id and so writes to the same path.
 */
const ALBUM_IMAGES_STORAGE_REF = (companyId: number, albumId: string, imageId: string) =>
  `${companyId}/albumImages/${albumId}/${imageId}`;

/**
 * The id is drawn once, at the pick, and links the row, the item and the file from then on. A
 * missing name becomes an empty title and a missing size 0, which the failed row leaves out.
 */
const toPhotoToUpload = (image: PickedImage): PhotoToUpload => ({
  id: drawId(),
  url: image.uri,
  title: image.fileName ?? '',
  mimeType: image.mimeType,
  totalBytes: image.fileSize ?? 0,
  width: image.width,
  height: image.height,
  dateCreated: new Date(),
  progressStatus: 'running',
});

const doNothing = () => {};

/** Counts how often the app was offline or in the background, where a phone stops its timers. */
function useInterruptions() {
  const { isOnline } = useNetwork();
  // Starts with a resolved promise, so while online an await on untilOnline passes at once.
  const interruptions = useRef({ count: 0, untilOnline: Promise.resolve() });

  useEffect(() => {
    // Only a definite false counts as offline; an unknown state does not hold up a run.
    if (isOnline !== false) return;
    let goOn = doNothing;
    interruptions.current.count += 1;
    // The promise's executor runs at once, so goOn is already the real resolve when the cleanup is
    // returned.
    interruptions.current.untilOnline = new Promise(resolve => {
      goOn = resolve;
    });
    // Also when the screen closes, or a run that waits would never end.
    return () => goOn();
  }, [isOnline]);

  // Raises the count without a new promise to wait for: an upload that failed through a pause is
  // tried again as soon as the failure shows.
  const notePause = useCallback(() => {
    interruptions.current.count += 1;
  }, []);
  useAppStateEffect(doNothing, notePause);

  return interruptions;
}

export type UploadQueue = ReturnType<typeof useUploadPhotos>;

/**
 * Sends picked photos to an album, one at a time. A run waits while there is no connection, and stops
 * when its caller leaves the screen.
 */
export function useUploadPhotos(albumId: string) {
  const companyId = useCompanyId(
    'Unable to start useUploadPhotos, there was a problem retrieving the companyId.',
  );
  const addItem = useAddItem(companyId, albumId);
  const [photosUpload, dispatch] = useReducer(photosUploadReducer, initialPhotosUploadState);
  const clearing = useRef<ReturnType<typeof setTimeout>>(undefined);
  const isStopped = useRef(false);
  const interruptions = useInterruptions();

  // The flag is reset here because React may run an effect's cleanup and setup again on the same
  // component, as Strict Mode does in development; it would otherwise stay true. On unmount the
  // flag is set before a waiting run gets to go on, so that run finds it and stops.
  useEffect(() => {
    isStopped.current = false;
    return () => {
      isStopped.current = true;
      clearTimeout(clearing.current);
    };
  }, []);

  /** Waits for the connection, and tries again what failed through an interruption. */
  async function persist(attempt: () => Promise<void>): Promise<void> {
    // The count is read after the wait, so a pause during the wait is not blamed on the attempt.
    await interruptions.current.untilOnline;
    const { count } = interruptions.current;
    try {
      await attempt();
    } catch (error) {
      // If the count was 3 at the start and is 4 now, the attempt was interrupted and gets another
      // go. With an unchanged count the error is a real one and is thrown, so a lasting fault does
      // not repeat forever.
      if (interruptions.current.count === count || isStopped.current) throw error;
      await persist(attempt);
    }
  }

  /** The item comes first: the back end looks for it as soon as the file arrives. */
  async function store({ id, url, dateCreated }: PhotoToUpload, hasItem: boolean) {
    if (!hasItem) {
      await persist(() =>
        addItem({ id, type: IMAGE_TYPE.PHOTO, status: IMAGE_STATUS.SUBMITTED, dateCreated }),
      );
    }
    // Has a persist of its own, apart from the item's: a file that fails is sent again without
    // adding the item twice.
    await persist(() =>
      uploadFile({
        reference: ALBUM_IMAGES_STORAGE_REF(companyId, albumId, id),
        pathToFile: url,
        customMetadata: {
          companyId: String(companyId),
          albumId,
          albumItemId: id,
          imageType: IMAGE_UPLOAD_TYPE.ALBUM,
        },
      }),
    );
  }

  // Turns both outcomes into a boolean, so a failed store does not break the caller's loop.
  const send = (step: string, photo: PhotoToUpload, hasItem = false) =>
    store(photo, hasItem).then(
      () => {
        dispatch({ type: 'uploadPhotoSuccess', photoId: photo.id });
        return true;
      },
      (error: Error) => {
        dispatch({ type: 'uploadingPhotoFailed', photoId: photo.id });
        logEvent(EVENT_TYPE.PHOTOS_UPLOAD_FAILED, { albumId, albumItemId: photo.id });
        captureException(new Error(`useUploadPhotos ${step} error: ${error.message}`));
        return false;
      },
    );

  // A photo that fails here gets a message, which takes Retry off its row, and is not sent.
  function passesChecks(photo: PhotoToUpload) {
    const fault = findPhotoFault(photo);
    if (!fault) return true;
    const { message, reason } = fault;
    dispatch({ type: 'uploadingPhotoFailed', photoId: photo.id, validationErrorMessage: message });
    logEvent(EVENT_TYPE.PHOTOS_VALIDATION_ERROR, { albumId, albumItemId: photo.id, reason });
    return false;
  }

  async function uploadPhotos(images: PickedImage[]) {
    const photos = images.map(toPhotoToUpload);
    // A clearing left from the last run would set the counters to 0 in the middle of this one.
    clearTimeout(clearing.current);
    dispatch({ type: 'uploadPhotos', photos });
    logEvent(EVENT_TYPE.PHOTOS_ADD_PHOTOS, { albumId, numberOfPhotos: photos.length });

    let numberOfPhotos = 0;
    for (const photo of photos) {
      // Waits before looking at the flag, as the screen may close during the wait.
      await interruptions.current.untilOnline;
      if (isStopped.current) {
        showError(PHOTOS_TOAST.UPLOADING_IMAGES_STOPPED);
        break;
      }
      if (passesChecks(photo) && (await send('uploadPhoto', photo))) numberOfPhotos += 1;
    }

    // Logged for a stopped run as well, with the photos that were really stored: 1 if the screen
    // closed during the first of 3.
    logEvent(EVENT_TYPE.PHOTOS_UPLOAD_COMPLETE, { albumId, numberOfPhotos });
    // The cleanup has already run by now and would not clear a timer set here.
    if (isStopped.current) return;
    clearing.current = setTimeout(() => dispatch({ type: 'uploadFinished' }), CLEARING_DELAY);
  }

  async function reuploadPhoto(photo: PhotoToUpload, album: Album) {
    clearTimeout(clearing.current);
    dispatch({ type: 'reuploadPhoto', photo });
    // A photo can have failed before or after its item was added. If the item exists, in this
    // album or as a moved one, only the file is sent.
    const hasItem = isPhotoInTheAlbum(photo.id, album) || isMoved(photo.id);
    // The new date matters only if the item is still to be added, as the file's metadata does not
    // carry it.
    await send('reuploadPhoto', { ...photo, dateCreated: new Date() }, hasItem);
  }

  // A photo without an item in the album has nothing to delete, so its row goes at once. Otherwise
  // the row goes only after the deletion succeeded, or the item would stay behind with no row to
  // remove it by.
  async function removeUploadPhoto({ id }: PhotoToUpload, album: Album) {
    const isGone =
      !isPhotoInTheAlbum(id, album) ||
      (await succeeds(deletePhotos({ companyId, albumId, selectedImageIds: [id] })));
    if (isGone) dispatch({ type: 'uploadPhotoRemove', photoId: id });
    else showFailureToast();
  }

  // Stays true from the pick to the last result, also while waiting for a connection, and keeps
  // the screen awake for that time.
  const isRunning = photosUpload.photos.some(({ progressStatus }) => progressStatus === 'running');
  useAwakeScreen(isRunning);

  return { photosUpload, isRunning, uploadPhotos, reuploadPhoto, removeUploadPhoto };
}
