import { randomUUID } from 'node:crypto';
import { STORAGE_BUCKET } from '../addresses';
import { HttpError, Reply, type Service } from '../http';
import type { ObjectStore } from '../storage/server';
import { resize } from './resize';

const PATH = '/images';

export const imageUrl = (origin: string, storagePath: string) => `${origin}${PATH}/${storagePath}`;

/** An address of its own for each upload to one path, so that no cache shows the picture before it. */
export const versionedImageUrl = (origin: string, storagePath: string) =>
  `${imageUrl(origin, storagePath)}~${randomUUID().slice(0, 8)}`;

/**
 * The host of published photos. Apps append the size and the turn that they want, such as
 * "=w118-h118-r90-c-rw".
 */
export const createImages = (storage: ObjectStore): Service => ({
  name: 'images',
  path: PATH,
  isUnrecorded: true,
  routes: [
    [
      'GET',
      '/*',
      ({ params }) => {
        const [path = '', options = ''] = params.rest!.split(/=(?=[^/]*$)/);
        const image = storage.read(STORAGE_BUCKET, path.replace(/~\w+$/, ''));
        if (!image?.contentType.startsWith('image/')) throw new HttpError(404, 'No such image');
        const { data, contentType } = resize(image, options);
        return new Reply(200, data, { 'Content-Type': contentType, 'Cache-Control': 'no-cache' });
      },
    ],
  ],
});
