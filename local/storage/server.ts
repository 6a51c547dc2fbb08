/*
 * Answers Firebase Storage's HTTP requests from an object store. A file arrives in one multipart
 * request, or through a resumable upload that is opened first and then fed piece by piece. Access
 * is checked when an upload opens, and its later requests are known by their id. Planned failures
 * are consulted before anything is stored, changed or removed. The pieces wait in the map of
 * transfers, and reach the object store, and with it the listeners, only on `finalize`.
 */
import { randomUUID } from 'node:crypto';
import type { AddressInfo } from 'node:net';
import { setTimeout as wait } from 'node:timers/promises';
import { z } from 'zod';
import { Failures } from '../failures';
import {
  ANSWERED,
  close,
  createHttpServer,
  type LocalRequest,
  listen,
  Reply,
  type Route,
} from '../http';
import { parseMultipart } from './multipart';
import type { ObjectStore, StoredObject } from './objects';
import { checkAccess, refuse } from './rules';

export { ObjectStore, type StoredObject, type Upload } from './objects';

export interface StorageOptions {
  objects: ObjectStore;
  port: number;
  host?: string;
  failures?: Failures;
  log?: (line: string) => void;
}

/**
 * Other keys, such as a name or bucket sent along, are dropped by the parse. Custom values become
 * strings, so 7 is kept as "7".
 */
const Metadata = z.object({
  // It is sent back as a header.
  contentType: z
    .string()
    .regex(/^[ -~]*$/)
    .optional(),
  metadata: z.record(z.string(), z.coerce.string()).optional(),
});
type Metadata = z.infer<typeof Metadata>;

/** A resumable upload that is under way. */
interface Transfer extends Metadata {
  bucket: string;
  path: string;
  uid?: string;
  pieces: Buffer[];
  receivedBytes: number;
}

/**
 * An empty text counts as no metadata; broken JSON and values of the wrong type end in the same
 * 400.
 */
function parseMetadata(text: string): Metadata {
  try {
    return Metadata.parse(JSON.parse(text || '{}'));
  } catch {
    throw refuse(400, 'The metadata is not valid.');
  }
}

/**
 * Size and generation go out as strings. The generation is the time of the last change in
 * milliseconds.
 */
function describe(object: StoredObject) {
  const { bucket, path, contentType, size, metadata, downloadToken, createdAt, updatedAt } = object;
  return {
    name: path,
    bucket,
    contentType,
    size: String(size),
    metadata,
    downloadTokens: downloadToken,
    timeCreated: createdAt.toISOString(),
    updated: updatedAt.toISOString(),
    generation: String(updatedAt.getTime()),
    metageneration: '1',
  };
}

class StorageService {
  private readonly transfers = new Map<string, Transfer>();

  constructor(
    private readonly objects: ObjectStore,
    private readonly failures: Failures,
  ) {}

  readonly routes: Route[] = [
    ['POST', '/v0/b/:bucket/o', request => this.upload(request)],
    ['GET', '/v0/b/:bucket/o/:path', request => this.get(request)],
    ['PATCH', '/v0/b/:bucket/o/:path', request => this.update(request)],
    ['DELETE', '/v0/b/:bucket/o/:path', request => this.remove(request)],
  ];

  /**
   * Faults go by the path of the file. For an upload the step comes before it: "start/…" opens it,
   * "upload/…" brings the first bytes and "continue/…" the later ones.
   */
  private async waitForFailure(request: LocalRequest, path: string) {
    const failure = this.failures.next('storage', path);
    // The delay comes first, so it can stand alone or precede a refusal or a drop. With a delay
    // alone the request then goes on as usual.
    if (failure?.delayMs) await wait(failure.delayMs);
    if (failure?.status) throw refuse(failure.status, 'This failure was asked for.');
    // The caller must then return `ANSWERED`, since there is no connection left to reply on.
    if (failure?.drop) request.raw.socket.destroy();
    return failure?.drop;
  }

  private async upload(request: LocalRequest) {
    const { searchParams } = request.url;
    const transferId = searchParams.get('upload_id');
    // Later requests of a resumable upload come to the same route, told apart by the id in the URL
    // handed out below.
    if (transferId) return this.continue(request, transferId);

    const bucket = request.params.bucket!;
    const isResumable = request.raw.headers['x-goog-upload-command'] === 'start';
    const body = await request.bytes();
    // The request that opens a resumable upload carries the metadata alone as its body, so there
    // are no parts to split.
    const multipart = isResumable
      ? undefined
      : parseMultipart(request.raw.headers['content-type'] ?? '', body);
    const text = multipart?.metadata ?? body.toString('utf8');
    // A missing name becomes an empty path, which belongs to no company and is refused to members.
    const path = searchParams.get('name') ?? '';
    const { uid } = checkAccess(request.raw.headers.authorization, path);
    if (await this.waitForFailure(request, `${isResumable ? 'start' : 'upload'}/${path}`)) {
      return ANSWERED;
    }
    if (multipart) {
      // The parsed data is a view into the request's body; the copy keeps the file's bytes without
      // holding on to the rest.
      const object = { ...parseMetadata(text), data: Buffer.from(multipart.data), uid };
      return describe(this.objects.upload(bucket, path, object));
    }

    const id = randomUUID();
    const transfer = { ...parseMetadata(text), bucket, path, uid, pieces: [], receivedBytes: 0 };
    this.transfers.set(id, transfer);
    return new Reply(200, '', {
      'X-Goog-Upload-Status': 'active',
      'X-Goog-Upload-URL': `${request.url.origin}${request.url.pathname}?upload_id=${id}`,
    });
  }

  private async continue(request: LocalRequest, id: string) {
    const transfer = this.transfers.get(id);
    if (!transfer) throw refuse(404, 'There is no such upload.');
    const { headers } = request.raw;
    // "upload, finalize" gives two commands, so the last piece can also close the upload. A
    // missing header matches no command.
    const commands = String(headers['x-goog-upload-command']).split(/,\s*/);
    const data = await request.bytes();
    if (commands.includes('query')) return this.progressOf(transfer);
    if (commands.includes('cancel')) {
      this.transfers.delete(id);
      return new Reply(200, '', { 'X-Goog-Upload-Status': 'cancelled' });
    }

    // Goes by the bytes received, not by requests: a first piece that failed is still "upload"
    // when it is sent again.
    const step = transfer.receivedBytes === 0 ? 'upload' : 'continue';
    // Comes before the bytes are kept, so after a failure the offset is unchanged and the same
    // piece can be repeated.
    if (await this.waitForFailure(request, `${step}/${transfer.path}`)) return ANSWERED;
    if (commands.includes('upload')) {
      // With 1000 bytes received, the next piece must say 1000. A piece sent twice or a missing
      // offset, which becomes NaN, is refused.
      if (Number(headers['x-goog-upload-offset']) !== transfer.receivedBytes) {
        throw refuse(400, 'The bytes do not follow those received before.');
      }
      transfer.pieces.push(data);
      transfer.receivedBytes += data.length;
    }
    if (!commands.includes('finalize')) return this.progressOf(transfer);

    // From here on the id is unknown, so a second `finalize` gets a 404 and cannot store the file
    // twice.
    this.transfers.delete(id);
    const { bucket, path, pieces, ...object } = transfer;
    const stored = this.objects.upload(bucket, path, { ...object, data: Buffer.concat(pieces) });
    return new Reply(200, describe(stored), { 'X-Goog-Upload-Status': 'final' });
  }

  private progressOf({ receivedBytes }: Transfer) {
    return new Reply(200, '', {
      'X-Goog-Upload-Status': 'active',
      'X-Goog-Upload-Size-Received': String(receivedBytes),
    });
  }

  /** The file at the request's path, which the caller may use. */
  private async find(request: LocalRequest) {
    const { bucket, path } = request.params as { bucket: string; path: string };
    const object = this.objects.read(bucket, path);
    const downloadToken = request.url.searchParams.get('token');
    // The file's own token stands in for a login. Without a file no token can match, so a stranger
    // is refused before learning whether the path exists.
    if (!downloadToken || downloadToken !== object?.downloadToken) {
      checkAccess(request.raw.headers.authorization, path);
    }
    if (await this.waitForFailure(request, path)) return undefined;
    if (!object) throw refuse(404, 'Not Found.');
    return object;
  }

  private async get(request: LocalRequest) {
    const object = await this.find(request);
    if (!object) return ANSWERED;
    // Without `alt=media` the caller gets the description, whose download token is what a download
    // link is made from.
    if (request.url.searchParams.get('alt') !== 'media') return describe(object);
    return new Reply(200, object.data, {
      'Content-Type': object.contentType,
      'X-Content-Type-Options': 'nosniff',
    });
  }

  private async update(request: LocalRequest) {
    // `find` would also let in a caller who only has the download token; that is enough to read,
    // but not to change the file.
    checkAccess(request.raw.headers.authorization, request.params.path!);
    const object = await this.find(request);
    if (!object) return ANSWERED;
    // A field left out keeps its old value. Custom metadata that is given replaces the whole set
    // and is not merged into it.
    const { contentType = object.contentType, metadata = object.metadata } = parseMetadata(
      await request.text(),
    );
    return describe(
      this.objects.put(object.bucket, object.path, { ...object, contentType, metadata }),
    );
  }

  private async remove(request: LocalRequest) {
    // As for a change, the download token alone must not be enough to delete.
    checkAccess(request.raw.headers.authorization, request.params.path!);
    const object = await this.find(request);
    if (!object) return ANSWERED;
    this.objects.remove(object.bucket, object.path);
    return undefined;
  }
}

/** Firebase Storage for all buckets. */
export async function startStorage(options: StorageOptions) {
  const { objects, port, host = '127.0.0.1', failures = new Failures(), log } = options;
  const { routes } = new StorageService(objects, failures);
  // The HTTP layer gets an empty failure list of its own, because the service looks up the planned
  // ones itself by file path.
  const server = createHttpServer([{ name: 'storage', path: '', routes }], {
    failures: new Failures(),
    log,
  });
  await listen(server, port, host);
  // Reads the port back from the server, as a caller may ask for port 0 and be given a free one.
  return { port: (server.address() as AddressInfo).port, stop: () => close(server) };
}
