import { useSyncExternalStore } from 'react';
import { IMAGE_UPLOAD_TYPE } from '@/schemas';
import type { UploadEntry, UploadService, UploadState } from './uploadService';
import { accreditationsUploadService, profileUploadService } from './uploadServices';

/** All uploads of a service, kept current. */
const useUploads = (service: UploadService): UploadState =>
  useSyncExternalStore(service.addStateSubscriber, service.getState);

const useUploadCount = (service: UploadService, type: UploadEntry['type']): number =>
  [...useUploads(service).values()].filter(entry => entry.type === type).length;

export const useFailedUploadCount = (service: UploadService) => useUploadCount(service, 'failed');

export const useAccreditationUploadIds = () => [...useUploads(accreditationsUploadService).keys()];

/** Those of one accreditation, whose id is given as text. */
export const useUploadIdsForAccreditation = (accreditationId: string) =>
  [...useUploads(accreditationsUploadService).values()]
    .filter(({ meta }) => meta?.accreditationId === accreditationId)
    .map(({ uploadId }) => uploadId);

export const useAccreditationUploadState = (uploadId: string) =>
  useUploads(accreditationsUploadService).get(uploadId);

export const useAccreditationsSuccessfulUploadCount = () =>
  useUploadCount(accreditationsUploadService, 'success');

export const useAccreditationsFailedUploadCount = () =>
  useFailedUploadCount(accreditationsUploadService);

export const useAccreditationHasIncompleteUploads = () =>
  useUploadCount(accreditationsUploadService, 'progress') > 0;

const useIsImageUploading = (imageType: IMAGE_UPLOAD_TYPE) =>
  [...useUploads(profileUploadService).values()].some(
    ({ meta, type }) => meta?.imageType === imageType && type === 'progress',
  );

export const useLogoIsUploading = () => useIsImageUploading(IMAGE_UPLOAD_TYPE.LOGO);
export const useBannerIsUploading = () => useIsImageUploading(IMAGE_UPLOAD_TYPE.HERO_BANNER);
