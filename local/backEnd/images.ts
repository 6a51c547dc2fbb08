import { PROJECTS } from '../addresses';
import type { Fields } from '../firestore/store';
import type { Local } from '../local';
import { versionedImageUrl } from '../pages/images';
import type { Upload } from '../storage/server';
import { publishPhoto } from './albums';
import { createTimers } from './createTimers';
import { imageSizeOf } from './imageSize';

const PROCESSING_MS = 800;
/** For longer than the app waits for a write. The mark may never come, or have been removed. */
const LOOKS_FOR_RECORD = 20;

const DETAILS_FIELD: Record<string, string> = { LOGO: 'logo', HERO_BANNER: 'heroBanner' };

/** Publishes uploaded photos: their record gets an address, a size and a final status. */
export function watchImages({ origin, storage, store }: Local) {
  const timers = createTimers();

  /** The app sends the file and marks the record at the same time: the file may be here first. */
  function publishProfileImage(file: string, field: string, image: Fields, looks = 1) {
    const [companyId, , imageId] = file.split('/');
    const path = `companies/${companyId}`;
    const details = store.read(PROJECTS.main, path)?.details as Fields | undefined;
    const record = details?.[field] as Fields | undefined;
    if (record?.status === 'SUBMITTED' && record.imageId === imageId) {
      store.write(PROJECTS.main, path, { details: { [field]: image } }, { merge: true });
    } else if (looks < LOOKS_FOR_RECORD) {
      timers.later(PROCESSING_MS, file, () => publishProfileImage(file, field, image, looks + 1));
    }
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
    if (field) publishProfileImage(path, field, image);
    if (albumId && albumItemId) publishPhoto(store, companyId, albumItemId, image);
  }

  const stop = storage.onUpload(upload => {
    if (upload.metadata.imageType) timers.later(PROCESSING_MS, upload.path, () => publish(upload));
  });
  return () => {
    stop();
    timers.clear();
  };
}
