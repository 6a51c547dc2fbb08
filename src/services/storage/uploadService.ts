import { randomUUID } from 'expo-crypto';
import { type StorageError, StorageErrorCode } from 'firebase/storage';
import { readFile } from './localFile';
import { lastSegmentOf } from './paths';
import { type ProgressStatus, startTransfer, type Transfer, type UploadConfig } from './storage';

interface UploadDetails {
  uploadId: string;
  name: string;
  /** The custom metadata of the upload. */
  meta?: Record<string, string>;
  /** The file's path in the storage. */
  reference: string;
  /** When it was started, or last retried. */
  createdAt: Date;
  bytesTransferred: number;
  totalBytes: number;
}

interface ProgressEntry extends UploadDetails {
  type: 'progress';
  state: ProgressStatus;
}

interface FailedEntry extends UploadDetails {
  type: 'failed';
  error: StorageError;
}

export interface SuccessEntry extends UploadDetails {
  type: 'success';
  uploadedAt: Date;
}

export type UploadEntry = ProgressEntry | FailedEntry | SuccessEntry;

/** Every upload by its id, in the order in which they began. A change makes a new map. */
export type UploadState = ReadonlyMap<string, UploadEntry>;

const getFileName = ({ fileName, pathToFile }: UploadConfig): string =>
  fileName || lastSegmentOf(pathToFile) || 'Unknown Filename';

const isCancelled = (error: StorageError) => error.code === `storage/${StorageErrorCode.CANCELED}`;

/** Uploads that go on while the member uses other screens. */
export class UploadService {
  private state: UploadState = new Map();
  private readonly uploads = new Map<string, Transfer>();
  private readonly configs = new Map<string, UploadConfig>();
  private readonly subscribers = new Set<() => void>();

  constructor(
    readonly name: string,
    private readonly bucketUrl?: string,
  ) {}

  readonly getState = () => this.state;

  readonly addStateSubscriber = (callback: (state: UploadState) => void) => {
    const subscriber = () => callback(this.state);
    this.subscribers.add(subscriber);
    return () => {
      this.subscribers.delete(subscriber);
    };
  };

  /** Gives the upload's id once the transfer has started. */
  async uploadFile(config: UploadConfig): Promise<string> {
    const uploadId = randomUUID();
    this.configs.set(uploadId, { ...config, bucketUrl: config.bucketUrl || this.bucketUrl });
    try {
      await this.prepareUpload(uploadId);
    } catch (error) {
      this.configs.delete(uploadId);
      throw error;
    }
    return uploadId;
  }

  /** Sends the whole file of a failed upload again. */
  async retry(uploadId: string): Promise<true> {
    await this.prepareUpload(uploadId);
    return true;
  }

  /** Stops the transfer. The upload leaves the list: it hasn't failed. */
  async cancel(uploadId: string): Promise<boolean | undefined> {
    return this.uploads.get(uploadId)?.cancel();
  }

  async remove(uploadId: string): Promise<true> {
    this.abandon(uploadId);
    this.forget(uploadId);
    return true;
  }

  async clear(): Promise<true> {
    for (const uploadId of [...this.uploads.keys()]) this.abandon(uploadId);
    this.configs.clear();
    this.setState(new Map());
    return true;
  }

  private async prepareUpload(uploadId: string) {
    const config = this.configs.get(uploadId);
    if (!config) throw new Error(`There is no ${this.name} upload ${uploadId} to start`);

    const file = await readFile(config.pathToFile);
    // Removed while the file was read.
    if (!this.configs.has(uploadId)) return;

    // A second tap on "Retry" takes the place of the first.
    this.abandon(uploadId);

    const details = {
      uploadId,
      name: getFileName(config),
      meta: config.customMetadata,
      reference: config.reference,
      createdAt: new Date(),
    };
    const updateState = (entry: UploadEntry) =>
      this.setState(new Map(this.state).set(uploadId, entry));

    const transfer = startTransfer(config, file, {
      onProgress: progress => {
        config.progressCallback?.(progress);
        updateState({ ...details, type: 'progress', ...progress });
      },
      onError: error => {
        if (isCancelled(error)) {
          if (this.uploads.has(uploadId)) this.forget(uploadId);
          return;
        }
        config.onError?.(error);
        const { bytesTransferred = 0, totalBytes = 0 } = this.state.get(uploadId) ?? {};
        updateState({ ...details, type: 'failed', bytesTransferred, totalBytes, error });
      },
      onComplete: () => {
        config.onComplete?.();
        this.configs.delete(uploadId);
        const totalBytes = this.state.get(uploadId)?.totalBytes ?? 0;
        const uploadedAt = new Date();
        updateState({
          ...details,
          type: 'success',
          bytesTransferred: totalBytes,
          totalBytes,
          uploadedAt,
        });
      },
    });
    this.uploads.set(uploadId, transfer);
  }

  /** Stops the transfer and leaves the list as it is. */
  private abandon(uploadId: string) {
    const transfer = this.uploads.get(uploadId);
    this.uploads.delete(uploadId);
    transfer?.cancel();
  }

  private forget(uploadId: string) {
    this.configs.delete(uploadId);
    this.uploads.delete(uploadId);
    const state = new Map(this.state);
    state.delete(uploadId);
    this.setState(state);
  }

  private setState(state: UploadState) {
    this.state = state;
    for (const notify of this.subscribers) notify();
  }
}
