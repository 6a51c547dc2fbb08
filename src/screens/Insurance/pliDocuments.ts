import { randomUUID } from 'expo-crypto';
import {
  type FileGuard,
  hasUriGuard,
  isCorrectSizeGuard,
  isSupportedTypeGuard,
} from '@/services/storage';
import { PLI_DOC_UPLOAD } from './texts';

/** A document while the form holds it. One from the record has only its stored fields. */
export interface PliDocument {
  fileName: string;
  fileSizeBytes: number;
  /** Its path in the file storage, by which the form knows it. */
  reference: string;
  /** The file on the device. */
  uri?: string;
  /** The last upload failed. */
  isRetryable?: boolean;
  /** From 0 to 1, while an upload runs. */
  uploadProgress?: number | null;
  uploadedAt?: Date;
}

const MAX_FILE_BYTES = 10 * 1024 * 1024;

export const PLI_MIME_TYPES = [
  'image/png',
  'image/jpg',
  'image/jpeg',
  'application/pdf',
  'application/vnd.openxmlformats-officedocument.wordprocessingml.document',
];

/** The MIME type's part after the slash. A camera's photo comes with an extension in its place. */
const TYPE_ENDINGS = PLI_MIME_TYPES.map(type => type.slice(type.indexOf('/') + 1));

const isFileTypeNotSupported = (type: string) =>
  !TYPE_ENDINGS.some(ending => type.toLowerCase().endsWith(ending));

export const PLI_FILE_GUARDS: FileGuard[] = [
  hasUriGuard(),
  {
    ...isSupportedTypeGuard(TYPE_ENDINGS),
    check: ({ fileType }) => !fileType || !isFileTypeNotSupported(fileType),
    message: PLI_DOC_UPLOAD.VALIDATION_RULES,
  },
  { ...isCorrectSizeGuard(MAX_FILE_BYTES), message: PLI_DOC_UPLOAD.VALIDATION_RULES },
];

/** A path in the file storage, new at every call. */
export const PLI_DOCUMENT_REF = (companyId: number) => `${companyId}/pliDocuments/${randomUUID()}`;

export const includesDocument = (list: PliDocument[], { reference }: PliDocument) =>
  list.some(entry => entry.reference === reference);

export const addOrUpdateDocument = (list: PliDocument[], document: PliDocument) =>
  includesDocument(list, document)
    ? list.map(entry => (entry.reference === document.reference ? document : entry))
    : [...list, document];

export const removeDocumentFromArray = (list: PliDocument[], { reference }: PliDocument) =>
  list.filter(entry => entry.reference !== reference);
