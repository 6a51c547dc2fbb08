import { z } from 'zod';
import { safeNativeEnum, wholeNumber } from './fieldRules';

export enum IMAGE_STATUS {
  SUBMITTED = 'SUBMITTED',
  LIVE = 'LIVE',
  AI_FLAGGED = 'AI_FLAGGED',
  HUMAN_FLAGGED = 'HUMAN_FLAGGED',
  UPLOAD_FAILED = 'UPLOAD_FAILED',
}

/** What an uploaded picture is for; part of the stored file's metadata. */
export enum IMAGE_UPLOAD_TYPE {
  ALBUM = 'ALBUM',
  LOGO = 'LOGO',
  HERO_BANNER = 'HERO_BANNER',
}

export enum IMAGE_TYPE {
  PHOTO = 'PHOTO',
  VIDEO = 'VIDEO',
}

export const ImageStatusSchema = safeNativeEnum(IMAGE_STATUS);
export const ImageTypeSchema = safeNativeEnum(IMAGE_TYPE);

/** Degrees. */
export const ImageRotation = z.literal([null, 0, 90, 180, 270]);
export type ImageRotation = z.infer<typeof ImageRotation>;

export const ImageMetadata = z.object({
  width: wholeNumber().nullish(),
  height: wholeNumber().nullish(),
  rotation: ImageRotation.optional(),
});
export type ImageMetadata = z.infer<typeof ImageMetadata>;
