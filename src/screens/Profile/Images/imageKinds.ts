import { IMAGE_UPLOAD_TYPE } from '@/schemas';
import { EVENT_TYPE } from '@/services/telemetry';

/** All that sets the logo and the cover photo apart. */
export interface ImageKind {
  /** Its record in the company's `details`. */
  field: 'logo' | 'heroBanner';
  /** In the file storage, below the company's. */
  folder: string;
  imageType: IMAGE_UPLOAD_TYPE;
  aspectRatio: number;
  events: Record<'uploaded' | 'uploadFailed' | 'updated' | 'removed', string>;
  texts: Record<'uploaded' | 'deleted' | 'deleteFailed' | 'deleteWarning', string>;
  reports: { uploadMethod: string; deletePrefix: string };
}

export const COMPANY_LOGO: ImageKind = {
  field: 'logo',
  folder: 'companyLogo',
  imageType: IMAGE_UPLOAD_TYPE.LOGO,
  aspectRatio: 1,
  events: {
    uploaded: EVENT_TYPE.PROFILE_COMPANY_LOGO_UPLOAD_SUCCESS,
    uploadFailed: EVENT_TYPE.PROFILE_COMPANY_LOGO_UPLOAD_FAILURE,
    updated: EVENT_TYPE.PROFILE_COMPANY_LOGO_OBJECT_UPDATED,
    removed: EVENT_TYPE.PROFILE_COMPANY_LOGO_OBJECT_REMOVED,
  },
  texts: {
    uploaded: 'Company logo updated',
    deleted: 'Company logo deleted',
    deleteFailed: 'Unable to delete company logo. Try again',
    deleteWarning: "You're about to permanently delete your Brindlewick profile image. ",
  },
  reports: { uploadMethod: 'handleLogoSelect', deletePrefix: 'CompanyLogoDelete Error' },
};

export const COVER_PHOTO: ImageKind = {
  field: 'heroBanner',
  folder: 'bannerImage',
  imageType: IMAGE_UPLOAD_TYPE.HERO_BANNER,
  aspectRatio: 16 / 9,
  events: {
    uploaded: EVENT_TYPE.PROFILE_COVER_PHOTO_UPLOAD_SUCCESS,
    uploadFailed: EVENT_TYPE.PROFILE_COVER_PHOTO_UPLOAD_FAILURE,
    updated: EVENT_TYPE.PROFILE_COVER_PHOTO_OBJECT_UPDATED,
    removed: EVENT_TYPE.PROFILE_COVER_PHOTO_OBJECT_REMOVED,
  },
  texts: {
    uploaded: 'Profile cover photo updated',
    deleted: 'Profile cover photo deleted',
    deleteFailed: 'Unable to delete cover photo. Try again',
    deleteWarning: "You're about to permanently delete your Brindlewick cover photo. ",
  },
  reports: { uploadMethod: 'handleCoverPhotoSelect', deletePrefix: 'CoverPhotoDelete Error' },
};
