import { PROJECTS } from '../addresses';
import type { Fields } from '../firestore/store';
import type { Local } from '../local';
import { versionedImageUrl } from '../pages/images';
import type { Upload } from '../storage/server';
import { publishPhoto } from './albums';
import { createTimers } from './createTimers';
import { imageSizeOf } from './imageSize';

const PROCESSING_MS = 800;

const DETAILS_FIELD: Record<string, string> = { LOGO: 'logo', HERO_BANNER: 'heroBanner' };

/** Publishes uploaded photos: their record gets an address, a size and a final status. */
export function watchImages({ origin, storage, store }: Local) {
  function publishProfileImage(companyId: string, field: string, image: Fields) {
    const path = `companies/${companyId}`;
    const details = store.read(PROJECTS.main, path)?.details as Fields | undefined;
    // The member may have removed the image meanwhile.
    if (!details?.[field]) return;
    store.write(PROJECTS.main, path, { details: { [field]: image } }, { merge: true });
  }

  function publish({ bucket, path, metadata }: Upload) {
    const { imageType = '', albumId, albumItemId } = metadata;
    // The rules have checked the path, but not what the upload says of itself.
    const [companyId] = path.split('/');
    const data = storage.read(bucket, path)?.data;
    if (!companyId || !data) return;
    const image = {
      url: versionedImageUrl(origin, path),
      status: 'LIVE',
      metadata: imageSizeOf(data) ?? {},
      dateModified: new Date(),
    };
    const field = DETAILS_FIELD[imageType];
    if (field) publishProfileImage(companyId, field, image);
    if (albumId && albumItemId) publishPhoto(store, companyId, albumItemId, image);
  }

  const timers = createTimers();
  const stop = storage.onUpload(upload => {
    if (upload.metadata.imageType) timers.later(PROCESSING_MS, upload.path, () => publish(upload));
  });
  return () => {
    stop();
    timers.clear();
  };
}
