import { STORAGE_BUCKET } from '../addresses';
import { HttpError, Reply, type Service } from '../http';
import type { ObjectStore } from '../storage/server';

const PATH = '/images';

export const imageUrl = (origin: string, storagePath: string) => `${origin}${PATH}/${storagePath}`;

/**
 * The host of published photos. Apps append the size that they want, such as "=w118-h118-c-rw"; here
 * every size is the original.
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
        const image = storage.read(STORAGE_BUCKET, params.rest!.replace(/=[^/]*$/, ''));
        if (!image?.contentType.startsWith('image/')) throw new HttpError(404, 'No such image');
        return new Reply(200, image.data, {
          'Content-Type': image.contentType,
          'Cache-Control': 'no-cache',
        });
      },
    ],
  ],
});
