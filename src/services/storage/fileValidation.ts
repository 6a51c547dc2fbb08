import { DocUploadFailedReason } from '@/services/telemetry';
import { bytesToSize, listExtensions } from './fileTexts';
import type { NormalisedDocument } from './pickedAsset';

export const CAMERA_PERMISSIONS_DENIED_MODAL = {
  CAMERA_PERMISSION_DENIED: 'Camera permission denied',
  YOU_NEED_TO_ALLOW: 'You need to allow this app to access your camera',
  GO_TO_SETTINGS: 'Go to settings',
  OK: 'OK',
};

export const DOC_UPLOAD_ERRORS = {
  DOCUMENT_UPLOAD_FAILED: 'Document upload failed. Please try again.',
};

export const DOC_UPLOAD_STRINGS = {
  FILE_UNABLE_TO_UPLOAD: 'Unable to upload document',
  FILE_TYPE_NOT_SUPPORTED: 'File type not supported',
  FILE_SIZE_TOO_LARGE: 'File size too large',
};

enum FileValidationErrorReason {
  FileSize = 'file-size',
  FileType = 'file-type',
  CannotLoad = 'cannot-load',
}

/** A refused file. Its message is for the member. */
export class FileValidationError extends Error {
  override name = 'ValidationError';

  constructor(
    message: string,
    readonly errorReason: FileValidationErrorReason,
  ) {
    super(message);
  }
}

export interface FileGuard {
  check: (document: NormalisedDocument) => boolean;
  /** Stands beside the upload control; the error's own, shorter message is for a toast. */
  message: string;
  failedReason: DocUploadFailedReason;
  error: FileValidationError;
}

/** Throws the error of the first guard that refuses the file. */
export const createFileValidator =
  (guards: FileGuard[], onRefusal?: (guard: FileGuard) => void) =>
  (document: NormalisedDocument): void => {
    const guard = guards.find(({ check }) => !check(document));
    if (!guard) return;
    onRefusal?.(guard);
    throw guard.error;
  };

/** Refuses a file without a place or without content: there is nothing to upload. */
export const hasUriGuard = (): FileGuard => ({
  check: ({ uri, fileSizeBytes }) => Boolean(uri) && fileSizeBytes > 0,
  message: DOC_UPLOAD_ERRORS.DOCUMENT_UPLOAD_FAILED,
  failedReason: DocUploadFailedReason.Other,
  error: new FileValidationError(
    DOC_UPLOAD_STRINGS.FILE_UNABLE_TO_UPLOAD,
    FileValidationErrorReason.CannotLoad,
  ),
});

export const isSupportedTypeGuard = (extensions: string[]): FileGuard => ({
  check: ({ fileName }) =>
    extensions.some(extension => fileName.toLowerCase().endsWith(extension.toLowerCase())),
  message: `Document file type is not supported. Please upload ${listExtensions(extensions, 'or')} files only.`,
  failedReason: DocUploadFailedReason.Unsupported,
  error: new FileValidationError(
    DOC_UPLOAD_STRINGS.FILE_TYPE_NOT_SUPPORTED,
    FileValidationErrorReason.FileType,
  ),
});

export const isCorrectSizeGuard = (maxBytes: number): FileGuard => ({
  check: ({ fileSizeBytes }) => maxBytes > 0 && fileSizeBytes <= maxBytes,
  message: `Document is too large to upload. Maximum file size is ${bytesToSize(maxBytes, 0)}.`,
  failedReason: DocUploadFailedReason.FileSize,
  error: new FileValidationError(
    DOC_UPLOAD_STRINGS.FILE_SIZE_TOO_LARGE,
    FileValidationErrorReason.FileSize,
  ),
});
