import {
  deleteObject,
  getDownloadURL as getObjectURL,
  ref,
  StorageError,
  StorageErrorCode,
  uploadBytesResumable,
} from 'firebase/storage';
import { getStorage } from '@/services/firebase';
import { WRITE_TIME_LIMIT, withTimeLimit } from '@/services/http';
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

const STALL_TIME_LIMIT = 30_000;
const WATCHDOG_STEP = 1000;

interface TransferObserver {
  onProgress(progress: UploadProgress): void;
  onError(error: StorageError): void;
  onComplete(): void;
}

export interface Transfer {
  /** Whether it was still running. It then ends with the error "canceled". */
  cancel(): boolean;
}

/** Sends a file, and ends in any case: the client alone retries for ten minutes, or hangs for good. */
export function startTransfer(
  { reference, bucketUrl, customMetadata }: UploadConfig,
  file: Blob,
  { onProgress, onError, onComplete }: TransferObserver,
): Transfer {
  const task = uploadBytesResumable(
    getReference(reference, bucketUrl),
    file,
    customMetadata && { customMetadata },
  );
  let isRunning = true;
  let bytesSent = 0;
  let silence = 0;
  let patience = STALL_TIME_LIMIT;

  // Counts its own steps, not the clock: a phone in the background stands still, and so does this.
  const watchdog = setInterval(() => {
    silence += WATCHDOG_STEP;
    if (silence >= patience) {
      stop(StorageErrorCode.RETRY_LIMIT_EXCEEDED, 'The upload has stalled.');
    }
  }, WATCHDOG_STEP);

  function end(report: () => void) {
    if (!isRunning) return false;
    isRunning = false;
    clearInterval(watchdog);
    report();
    return true;
  }

  // An upload that waits for its token never answers a cancel, so nobody waits for that answer.
  const stop = (code: StorageErrorCode, message: string) =>
    end(() => {
      task.cancel();
      onError(new StorageError(code, message));
    });

  task.on(
    'state_changed',
    ({ state, bytesTransferred, totalBytes }) => {
      if (!isRunning) return;
      if (bytesTransferred > bytesSent) {
        // The client reports whole pieces, each twice the last: a slow line is not a stalled one.
        patience = 2 * silence + STALL_TIME_LIMIT;
        silence = 0;
        bytesSent = bytesTransferred;
      }
      onProgress({ state, bytesTransferred, totalBytes });
    },
    error => end(() => onError(error)),
    () => end(onComplete),
  );
  return { cancel: () => stop(StorageErrorCode.CANCELED, 'The upload was cancelled.') };
}

/** Ends when the whole file has been stored. */
export async function uploadFile(config: UploadConfig): Promise<void> {
  const { pathToFile, progressCallback, onError, onComplete } = config;
  try {
    const file = await readFile(pathToFile);
    await new Promise<void>((resolve, reject) =>
      startTransfer(config, file, {
        onProgress: progress => progressCallback?.(progress),
        onError: reject,
        onComplete: resolve,
      }),
    );
    // The client announces every state but the last.
    progressCallback?.({ state: 'success', bytesTransferred: file.size, totalBytes: file.size });
  } catch (error) {
    onError?.(error as StorageError);
    throw error;
  }
  onComplete?.();
}

export const deleteFile = (path: string, bucketUrl?: string): Promise<void> =>
  withTimeLimit('Deleting a file', WRITE_TIME_LIMIT, deleteObject(getReference(path, bucketUrl)));

export const getDownloadURL = (path: string): Promise<string> => getObjectURL(getReference(path));
