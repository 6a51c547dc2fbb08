import { IMAGE_UPLOAD_TYPE } from '@/schemas';
import { generateHooks } from './generateHooks';
import type { UploadEntry, UploadService, UploadState } from './uploadService';
import { accreditationsUploadService, profileUploadService } from './uploadServices';

const ofType = (state: UploadState, type: UploadEntry['type']) =>
  [...state.values()].filter(entry => entry.type === type);

/** The hooks that serve any upload service. */
export const hooksForUploadService = (service: UploadService) =>
  generateHooks(service, {
    uploadIds: () => state => [...state.keys()],
    uploadState: (uploadId: string) => state => state.get(uploadId),
    successfulUploadCount: () => state => ofType(state, 'success').length,
    failedUploadCount: () => state => ofType(state, 'failed').length,
    hasIncompleteUploads: () => state => ofType(state, 'progress').length > 0,
  });

export const {
  useUploadState: useAccreditationUploadState,
  useHasIncompleteUploads: useAccreditationHasIncompleteUploads,
} = hooksForUploadService(accreditationsUploadService);

const ofAccreditation = (state: UploadState, accreditationId: string) =>
  [...state.values()].filter(({ meta }) => meta?.accreditationId === accreditationId);

export const { useUploadIdsForAccreditation, useHasProofForAccreditation } = generateHooks(
  accreditationsUploadService,
  {
    uploadIdsForAccreditation: (accreditationId: string) => state =>
      ofAccreditation(state, accreditationId).map(({ uploadId }) => uploadId),
    hasProofForAccreditation: (accreditationId: string) => state =>
      ofAccreditation(state, accreditationId).some(({ type }) => type === 'success'),
  },
);

const isUploading = (imageType: IMAGE_UPLOAD_TYPE) => (state: UploadState) =>
  ofType(state, 'progress').some(({ meta }) => meta?.imageType === imageType);

export const { useLogoIsUploading, useBannerIsUploading } = generateHooks(profileUploadService, {
  logoIsUploading: () => isUploading(IMAGE_UPLOAD_TYPE.LOGO),
  bannerIsUploading: () => isUploading(IMAGE_UPLOAD_TYPE.HERO_BANNER),
});
