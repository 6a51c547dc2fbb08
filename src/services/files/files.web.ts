/*
 * Downloads files into memory and shares them from there, or saves them through the browser where
 * sharing isn't possible. `download` loads a Blob, makes an object URL for it and keeps both in
 * `held` under the cleaned name, by which `share` finds the content again. An object URL keeps its
 * Blob alive until it is revoked, so entries leave the map through `release`, also when the
 * session ends.
 */
import { REQUEST_TIME_LIMIT } from '@/services/http';
import { onSessionEnd } from '@/services/sessionEnd';
import { DownloadError, type FileRequest, type Files, type LocalFile } from './files.types';
import { safeFileName } from './safeFileName';

/** A page has no folders: its files are held in memory, by name. */
const held = new Map<string, { uri: string; content: Blob }>();

function release(name: string) {
  const file = held.get(name);
  if (file) URL.revokeObjectURL(file.uri);
  held.delete(name);
}

onSessionEnd(() => {
  // A Map allows the current key to be deleted while its keys are walked.
  for (const name of held.keys()) release(name);
});

/** Not `fetch`: monitoring can leave out an address with a token only when it comes this way. */
const load = ({ url, headers = {} }: FileRequest) =>
  new Promise<Blob>((resolve, reject) => {
    const request = new XMLHttpRequest();
    request.open('GET', url);
    request.responseType = 'blob';
    request.timeout = REQUEST_TIME_LIMIT;
    for (const [name, value] of Object.entries(headers)) request.setRequestHeader(name, value);
    // `onload` also runs for answers such as 404, so the status must be checked here.
    request.onload = () =>
      request.status < 400 ? resolve(request.response) : reject(new DownloadError(request.status));
    request.onerror = () => reject(new Error('The download was cut off'));
    request.ontimeout = () => reject(new Error('The download took too long'));
    request.send();
  });

const saveToDownloads = ({ uri, name }: LocalFile) =>
  Object.assign(document.createElement('a'), { href: uri, download: name }).click();

export const files: Files = {
  async download(request) {
    const content = await load(request);
    const name = safeFileName(request.name);
    const uri = URL.createObjectURL(content);
    // Only now that the load has succeeded: a failed download leaves the earlier file of that name
    // in place.
    release(name);
    held.set(name, { uri, content });
    return { uri, name };
  },

  canShare: async () => true,

  async share(file, mimeType) {
    const content = held.get(file.name)?.content;
    if (!content) throw new Error('The file to share is gone');
    const data = { files: [new File([content], file.name, { type: mimeType ?? content.type })] };
    // Browsers without `canShare`, and those that turn this file down, save it instead.
    if (!navigator.canShare?.(data)) return saveToDownloads(file);
    try {
      await navigator.share(data);
    } catch (error) {
      // An AbortError means that the share sheet was dismissed, which counts as a normal end.
      const { name } = error as Error;
      // After a slow download the browser no longer counts the press that asked for it.
      if (name === 'NotAllowedError') saveToDownloads(file);
      else if (name !== 'AbortError') throw error;
    }
  },

  remove({ name, uri }) {
    // A later download may have taken the name; the `uri` tells whether this file is still the one
    // held.
    if (held.get(name)?.uri === uri) release(name);
  },
};
