/*
 * Downloads files into the cache or document folder, shares them and deletes them. Downloads pass
 * through one queue and are written under a cleaned name; the `uri` that comes back is what
 * `share` and `remove` work with.
 */
import { File, Paths } from 'expo-file-system';
import { isAvailableAsync, shareAsync } from 'expo-sharing';
import { REQUEST_TIME_LIMIT } from '@/services/http';
import { createQueue } from '@/services/queue';
import { DownloadError, type Files } from './files.types';
import { safeFileName } from './safeFileName';

/** Two downloads must never write one file at once. */
const enqueue = createQueue();

/** The library tells a refusal only in words. */
function withStatus(error: unknown): never {
  // "status: 404" gives 404; an error without such a number is thrown on unchanged.
  const status = /status:? (\d{3})\b/.exec(String(error))?.[1];
  throw status ? new DownloadError(Number(status)) : error;
}

export const files: Files = {
  download: ({ url, name, headers = {}, folder = 'documents' }) =>
    enqueue(async () => {
      const safeName = safeFileName(name);
      const file = new File(folder === 'cache' ? Paths.cache : Paths.document, safeName);
      // Made inside the queued step, so that the wait for earlier downloads doesn't use up the
      // time limit.
      const signal = AbortSignal.timeout(REQUEST_TIME_LIMIT);
      // Without `idempotent` a file that already has this name would make the download fail.
      await File.downloadFileAsync(url, file, { headers, signal, idempotent: true }).catch(
        withStatus,
      );
      return { uri: file.uri, name: safeName };
    }),

  canShare: isAvailableAsync,

  share: ({ uri, name }, mimeType) =>
    shareAsync(uri, { mimeType, UTI: mimeType?.split('/')[1], dialogTitle: name }),

  remove({ uri }) {
    try {
      new File(uri).delete();
    } catch {
      // It was gone already.
    }
  },
};
