import type { Attachment } from '@/schemas';
import { extensionOf } from './paths';
import type { SuccessEntry, UploadState } from './uploadService';

const mimeTypes = new Map([
  ['jpg', 'image/jpeg'],
  ['jpeg', 'image/jpeg'],
  ['png', 'image/png'],
  ['gif', 'image/gif'],
  ['bmp', 'image/bmp'],
  ['tif', 'image/tiff'],
  ['tiff', 'image/tiff'],
  ['webp', 'image/webp'],
  ['docx', 'application/vnd.openxmlformats-officedocument.wordprocessingml.document'],
  ['pdf', 'application/pdf'],
]);

const getMimeType = (extension: string): string =>
  mimeTypes.get(extension.toLowerCase()) ?? 'unknown';

const uploadToAttachment = (upload: SuccessEntry): Attachment => ({
  fileName: upload.name,
  fileSize: upload.totalBytes,
  reference: upload.reference,
  uploadedDate: upload.uploadedAt,
  mimeType: getMimeType(extensionOf(upload.name)),
});

/** Those of the files that are stored already keep what the app doesn't know of them. */
export const withStoredFields = (
  files: { reference: string }[],
  stored: { reference: string }[] | null = [],
) => files.map(file => ({ ...stored?.find(old => old.reference === file.reference), ...file }));

/** The proof that was uploaded for one accreditation, whose id is given as text. */
export const uploadStateMapToAccreditations = (
  state: UploadState,
  accreditationId: string,
): Attachment[] =>
  [...state.values()]
    .filter(upload => upload.type === 'success')
    .filter(({ meta }) => meta?.accreditationId === accreditationId)
    .map(uploadToAttachment);
