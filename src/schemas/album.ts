import { z } from 'zod';
import { readableRecords } from './catchErrorTransformToOptional';
import { coerceNullishToDefault, safeNativeEnum, timestampToDate } from './fieldRules';
import { ImageMetadata, ImageStatusSchema, ImageTypeSchema } from './image';

export enum ImageTag {
  NONE = 'NONE',
  BEFORE = 'BEFORE',
  DURING = 'DURING',
  AFTER = 'AFTER',
}

/** One photo or video of an album. */
export const Image = z.object({
  dateCreated: timestampToDate,
  dateModified: timestampToDate.nullish(),
  description: z.string().nullish(),
  id: z.string(),
  imageId: z.string().nullish(),
  label: safeNativeEnum(ImageTag),
  metadata: ImageMetadata.nullish(),
  migrationId: z.string().nullish(),
  status: ImageStatusSchema,
  title: z.string().nullish(),
  type: ImageTypeSchema,
  url: z.string().nullish(),
  youTubeId: z.string().nullish(),
});
export type Image = z.infer<typeof Image>;

export const AlbumSchema = z.object({
  dateCreated: timestampToDate,
  dateModified: timestampToDate,
  description: coerceNullishToDefault(z.string(), ''),
  id: z.string(),
  items: readableRecords(Image),
  itemsOrder: z.array(z.string()),
  legacyAlbumId: z.int().positive().nullish(),
  lastPhotoUploadedDate: timestampToDate.nullish(),
  title: z.string(),
  thumbnail: z.string().optional(),
  url: z.string().optional(),
});
export type Album = z.infer<typeof AlbumSchema>;
