export interface FileRequest {
  url: string;
  /** With its extension. Signs that no file name may hold are replaced. */
  name: string;
  headers?: Record<string, string>;
  /** The system may empty "cache" at any time. */
  folder?: 'documents' | 'cache';
}

export interface LocalFile {
  uri: string;
  name: string;
}

/** The server refused a download. The message never holds the address, which may carry a token. */
export class DownloadError extends Error {
  constructor(readonly status: number) {
    super(`The download was refused with status ${status}`);
    this.name = 'DownloadError';
  }
}

export interface Files {
  /** Replaces an earlier file of that name. */
  download(request: FileRequest): Promise<LocalFile>;
  canShare(): Promise<boolean>;
  /** Ends when the share sheet has closed, whether or not the member sent the file. */
  share(file: LocalFile, mimeType?: string): Promise<void>;
  /** Never fails: a file that stays does no harm. */
  remove(file: LocalFile): void;
}
