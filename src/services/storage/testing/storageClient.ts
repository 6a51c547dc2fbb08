import type { UploadTaskSnapshot } from 'firebase/storage';

interface Reports {
  next: (snapshot: Partial<UploadTaskSnapshot>) => void;
  error: (error: StorageError) => void;
  complete: () => void;
}

export const StorageErrorCode = {
  CANCELED: 'canceled',
  RETRY_LIMIT_EXCEEDED: 'retry-limit-exceeded',
};

export class StorageError extends Error {
  readonly code: string;

  constructor(code: string, message: string) {
    super(message);
    this.code = `storage/${code}`;
  }
}

/** Stands in for an upload task of Firebase's client. The test brings it forward. */
export class Transfer {
  private reports?: Reports;
  private bytesTransferred = 0;

  constructor(
    readonly path: string,
    private readonly file: { size: number },
    readonly metadata: unknown,
  ) {}

  on(_: string, next: Reports['next'], error: Reports['error'], complete: Reports['complete']) {
    this.reports = { next, error, complete };
    // The client may report at once.
    this.send(0);
  }

  send(bytesTransferred: number) {
    this.bytesTransferred = bytesTransferred;
    this.reports?.next({ state: 'running', bytesTransferred, totalBytes: this.file.size });
  }

  succeed() {
    if (this.bytesTransferred < this.file.size) this.send(this.file.size);
    this.end()?.complete();
  }

  fail(code = 'storage/unauthorized') {
    this.end()?.error({ code } as never);
  }

  cancel() {
    const { isRunning } = this;
    queueMicrotask(() => this.fail('storage/canceled'));
    return isRunning;
  }

  get isRunning() {
    return Boolean(this.reports);
  }

  private end() {
    const { reports } = this;
    this.reports = undefined;
    return reports;
  }
}

export const transfers: Transfer[] = [];

export const getStorage = () => undefined;
export const connectStorageEmulator = () => {};
export const ref = (_: unknown, path: string) => path;

export function uploadBytesResumable(path: string, file: { size: number }, metadata: unknown) {
  const transfer = new Transfer(path, file, metadata);
  transfers.push(transfer);
  return transfer;
}
