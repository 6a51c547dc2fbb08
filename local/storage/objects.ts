/*
 * Keeps files under their bucket and path, and tells listeners about those that members upload.
 * `upload` stores by way of `put` before it calls anyone, so a listener can already read the file.
 * Both replace whatever was at the path.
 */
import { randomUUID } from 'node:crypto';

export interface Upload {
  bucket: string;
  path: string;
  contentType: string;
  size: number;
  /** The custom metadata that the uploader gave. */
  metadata: Record<string, string>;
  /**
   * Absent when the uploader came in as `owner`, which names no member.
   */
  uid?: string;
}

export interface StoredObject extends Upload {
  data: Buffer;
  /** Whoever knows it may download the file. */
  downloadToken: string;
  createdAt: Date;
  updatedAt: Date;
}

type NewObject = Pick<StoredObject, 'data'> &
  Partial<Pick<Upload, 'contentType' | 'metadata' | 'uid'>>;

const keyOf = (bucket: string, path: string) => `${bucket}/${path}`;

/** The files of all buckets, in memory. */
export class ObjectStore {
  private readonly objects = new Map<string, StoredObject>();
  private readonly listeners = new Set<(upload: Upload) => void>();

  read(bucket: string, path: string): StoredObject | undefined {
    return this.objects.get(keyOf(bucket, path));
  }

  /** Puts a file in place; only `upload` tells the listeners. */
  put(bucket: string, path: string, { data, contentType, metadata, uid }: NewObject): StoredObject {
    // Read before the new object goes in: a replaced file keeps its creation time, but gets a new
    // download token.
    const before = this.read(bucket, path);
    const now = new Date();
    const object: StoredObject = {
      bucket,
      path,
      data,
      uid,
      size: data.length,
      contentType: contentType || 'application/octet-stream',
      metadata: metadata ?? {},
      downloadToken: randomUUID(),
      createdAt: before?.createdAt ?? now,
      updatedAt: now,
    };
    this.objects.set(keyOf(bucket, path), object);
    return object;
  }

  /** A member's upload, to which the back end may react. */
  upload(bucket: string, path: string, object: NewObject): StoredObject {
    const stored = this.put(bucket, path, object);
    const { contentType, size, metadata, uid } = stored;
    for (const listener of this.listeners) {
      // The file is already stored, so a listener that throws neither undoes the upload nor keeps
      // the later listeners from hearing of it.
      try {
        listener({ bucket, path, contentType, size, metadata, uid });
      } catch (error) {
        console.error(`storage: the reaction to the upload of ${path} failed: ${error}`);
      }
    }
    return stored;
  }

  remove(bucket: string, path: string): boolean {
    return this.objects.delete(keyOf(bucket, path));
  }

  /**
   * Gives back the function that ends the subscription.
   */
  onUpload(listener: (upload: Upload) => void): () => void {
    this.listeners.add(listener);
    return () => this.listeners.delete(listener);
  }
}
