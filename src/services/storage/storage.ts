import {
  deleteObject,
  getDownloadURL as getObjectURL,
  ref,
  type StorageError,
  type UploadTask,
  type UploadTaskSnapshot,
  uploadBytesResumable,
} from 'firebase/storage';
import { getStorage } from '@/services/firebase';
import { readFile } from './localFile';

export const ProgressStatus = {
  canceled: 'canceled',
  error: 'error',
  paused: 'paused',
  running: 'running',
  success: 'success',
} as const;
export type ProgressStatus = keyof typeof ProgressStatus;

export interface UploadProgress {
  state: ProgressStatus;
  bytesTransferred: number;
  totalBytes: number;
}

export interface UploadConfig {
  /** The name to show for the upload. */
  fileName?: string;
  /** The file's path in the storage. */
  reference: string;
  pathToFile: string;
  customMetadata?: Record<string, string>;
  /** A "gs://" address; the default bucket when empty. */
  bucketUrl?: string;
  progressCallback?: (progress: UploadProgress) => void;
  onError?: (error: StorageError) => void;
  onComplete?: () => void;
}

const getReference = (path: string, bucketUrl?: string) => ref(getStorage(bucketUrl), path);

export const toProgress = ({ state, bytesTransferred, totalBytes }: UploadTaskSnapshot) => ({
  state,
  bytesTransferred,
  totalBytes,
});

export const createUploadTask = (
  { reference, bucketUrl, customMetadata }: UploadConfig,
  file: Blob,
): UploadTask =>
  uploadBytesResumable(
    getReference(reference, bucketUrl),
    file,
    customMetadata && { customMetadata },
  );

/** Ends when the whole file has been stored. */
export async function uploadFile(config: UploadConfig): Promise<void> {
  const { pathToFile, progressCallback, onError, onComplete } = config;
  const report = (snapshot: UploadTaskSnapshot) => progressCallback?.(toProgress(snapshot));
  try {
    const task = createUploadTask(config, await readFile(pathToFile));
    task.on('state_changed', report);
    // The client announces every state but the last.
    report(await task);
  } catch (error) {
    onError?.(error as StorageError);
    throw error;
  }
  onComplete?.();
}

export const deleteFile = (path: string, bucketUrl?: string): Promise<void> =>
  deleteObject(getReference(path, bucketUrl));

export const getDownloadURL = (path: string): Promise<string> => getObjectURL(getReference(path));
