import { useState } from 'react';
import { isImageFlagged, showToast, useHasLasted, useSingleAction } from '@/components';
import { IMAGE_STATUS } from '@/schemas';
import { FirestoreCollection, generateId } from '@/services/firestore';
import {
  createFileValidator,
  DOC_UPLOAD_STRINGS,
  FileValidationError,
  fileToImagePicked,
  hasUriGuard,
  isCorrectSizeGuard,
  isSupportedTypeGuard,
  normaliseDocument,
  type PickedImage,
  SUPPORTED_IMAGE_FORMATS,
} from '@/services/storage';
import { captureException, logEvent } from '@/services/telemetry';
import { useCompanyContext, useUserContext } from '@/session';
import { useFeatureFlag } from '@/state';
import type { ImageKind } from './imageKinds';
import { deleteProfileImage, sendProfileImage } from './imageWrites';

const VALID_FILE_SIZE = 20 * 1024 * 1024;
const LONGEST_PROCESSING_MS = 60_000;

const refuse = (text1: string) => showToast({ type: 'error', text1, visibilityTime: 4000 });

async function checkFile(image: PickedImage, reference: string) {
  const file = await normaliseDocument(image, reference);
  createFileValidator([
    hasUriGuard(),
    isSupportedTypeGuard(SUPPORTED_IMAGE_FORMATS),
    isCorrectSizeGuard(VALID_FILE_SIZE),
  ])(file);
  return file;
}

export type ProfileImage = ReturnType<typeof useProfileImage>;

/** The logo or the cover photo: its record, and the way from a chosen picture to a stored one. */
export function useProfileImage(kind: ImageKind, isSending: boolean) {
  const { user, companyId } = useUserContext();
  const record = useCompanyContext().companyV2?.details?.[kind.field];
  const hasCropper = useFeatureFlag('enable_cropping_utility');
  const [isValid, setIsValid] = useState(true);
  const [openMenu, setOpenMenu] = useState<'upload' | 'flagged' | 'delete'>();
  const [imageToCrop, setImageToCrop] = useState<PickedImage>();

  const report = (error: unknown) =>
    captureException(error, { tags: { module: 'Profile', method: kind.reports.uploadMethod } });

  async function upload(image: PickedImage) {
    if (!user || !companyId) return;
    // An earlier file may still be on its way. By its id the back end tells it from this one.
    const isSettled = !isSending && !isSubmitted;
    const imageId = (isSettled && record?.imageId) || generateId(FirestoreCollection.Companies);
    setIsValid(true);
    const file = await checkFile(image, `${companyId}/${kind.folder}/${imageId}`).catch(error => {
      if (error instanceof FileValidationError) {
        setIsValid(false);
        refuse(error.message);
      } else {
        report(error);
        refuse(DOC_UPLOAD_STRINGS.FILE_UNABLE_TO_UPLOAD);
      }
    });
    if (!file) return;

    await sendProfileImage(kind, { companyId, userId: user.uid, imageId, file, record }).then(
      stands => {
        if (!stands) return;
        logEvent(kind.events.uploaded);
        showToast({ type: 'success', text1: kind.texts.uploaded });
      },
      error => {
        logEvent(kind.events.uploadFailed);
        report(error);
        showToast({ type: 'error', text1: 'Unable to upload image. Try again' });
      },
    );
  }

  function select(image: PickedImage) {
    // What can't be drawn, such as a TIFF, can't be framed. Its size is 0, or -1 on Android.
    if (hasCropper && image.width > 0 && image.height > 0) setImageToCrop(image);
    else upload(image);
  }

  async function drop([file]: File[]) {
    const image = file && (await fileToImagePicked(file));
    if (image) select(image);
    else refuse(DOC_UPLOAD_STRINGS.FILE_UNABLE_TO_UPLOAD);
  }

  const [remove, isRemoving] = useSingleAction(async () => {
    if (!companyId) return;
    await deleteProfileImage(kind, { companyId, record }).then(
      stands => stands && showToast({ type: 'success', text1: kind.texts.deleted }),
      (error: Error) => {
        captureException(new Error(`${kind.reports.deletePrefix}: ${error.message}`));
        showToast({ type: 'error', text1: kind.texts.deleteFailed });
      },
    );
  });

  const { status, url } = record ?? {};
  const isFlagged = isImageFlagged(status);
  // An app that was ended during an upload leaves "SUBMITTED" behind, which nobody will change.
  const isSubmitted = status === IMAGE_STATUS.SUBMITTED;
  const isAbandoned = useHasLasted(isSubmitted && !isSending, LONGEST_PROCESSING_MS);

  return {
    kind,
    url,
    isFlagged,
    isUploading:
      isSending ||
      isRemoving ||
      (isSubmitted && !isAbandoned) ||
      (status === IMAGE_STATUS.LIVE && !url),
    /** False once a chosen file has been refused, until the next one. */
    isValid,
    openMenu,
    setOpenMenu,
    showMenu: () => setOpenMenu(isFlagged ? 'flagged' : 'upload'),
    imageToCrop,
    closeCropper: () => setImageToCrop(undefined),
    select,
    drop,
    upload,
    remove,
  };
}
