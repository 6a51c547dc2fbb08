import { SUPPORTED_IMAGE_FORMATS } from '@/services/storage';

const MAX_FILE_SIZE = 20 * 1024 * 1024;

const UPLOAD_PHOTOS = {
  INCORRECT_FILE_TYPE: 'Image format must be JPG, PNG, or TIFF.',
  FILE_SIZE_TOO_LARGE: 'File size must be 20MB or less.',
  COULD_NOT_LOAD: 'Could not load image',
};

enum PhotosValidationErrorReason {
  CANNOT_LOAD = 'cannot-load',
  FILE_TYPE = 'file-type',
  FILE_SIZE = 'file-size',
}

export interface PickedFile {
  /** The local file. */
  url: string;
  /** Its name. */
  title: string;
  mimeType?: string;
  /** 0 when the picker doesn't say. */
  totalBytes: number;
  width: number;
  height: number;
}

const isImageFileTypeNotSupported = (typeOrName: string) =>
  !SUPPORTED_IMAGE_FORMATS.some(format => typeOrName.toLowerCase().endsWith(format));

const isFileSizeTooLarge = (bytes: number) => bytes > MAX_FILE_SIZE;

/** Why a picked file cannot go into an album; nothing when it can. */
export function findPhotoFault({ url, title, mimeType, totalBytes, width, height }: PickedFile) {
  const { CANNOT_LOAD, FILE_TYPE, FILE_SIZE } = PhotosValidationErrorReason;
  if (!url && !width && !height) {
    return { reason: CANNOT_LOAD, message: `${UPLOAD_PHOTOS.COULD_NOT_LOAD} - ${title}` };
  }
  // A browser's address of a file, and some of Android's, don't end in its name.
  if ((mimeType ? [mimeType] : [url, title]).every(isImageFileTypeNotSupported)) {
    return { reason: FILE_TYPE, message: UPLOAD_PHOTOS.INCORRECT_FILE_TYPE };
  }
  if (isFileSizeTooLarge(totalBytes)) {
    return { reason: FILE_SIZE, message: UPLOAD_PHOTOS.FILE_SIZE_TOO_LARGE };
  }
  return undefined;
}
