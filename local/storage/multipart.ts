/*
 * Cuts a two-part body at the boundary that its content type names: the metadata first, the file's
 * bytes second.
 */
import { HttpError } from '../http';

/** A small file and its metadata in one body, as `multipart/related` puts them. */
export function parseMultipart(contentType: string, body: Buffer) {
  const boundary = /boundary="?([^";]+)/.exec(contentType)?.[1];
  const separator = Buffer.from(`\r\n--${boundary}`);
  const metadataStart = body.indexOf('\r\n\r\n') + 4;
  const metadataEnd = body.indexOf(separator, metadataStart);
  const dataStart = body.indexOf('\r\n\r\n', metadataEnd) + 4;
  const dataEnd = body.lastIndexOf(separator);
  // A failed search gives -1, which the added 4 turns into 3, so starts are tested against 4 and
  // ends against 0.
  if (!boundary || metadataStart < 4 || metadataEnd < 0 || dataStart < 4 || dataEnd < dataStart) {
    throw new HttpError(400, 'The multipart body is damaged');
  }
  return {
    metadata: body.subarray(metadataStart, metadataEnd).toString('utf8'),
    data: body.subarray(dataStart, dataEnd),
  };
}
