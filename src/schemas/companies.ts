import { z } from 'zod';
import { catchErrorTransformToOptional, readableRecords } from './catchErrorTransformToOptional';
import {
  coerceNullishToDefault,
  coerceNullishToOptional,
  flag,
  timestampToDate,
  wholeNumber,
} from './fieldRules';
import { ImageMetadata, ImageStatusSchema } from './image';
import { PLISchema } from './insurance';
import { NotificationPreferencesSchema } from './notificationPreferences';
import { ServicesSchema } from './services';

/** The summary of one photo album. */
export const AlbumDetails = z.object({
  description: coerceNullishToDefault(z.string(), ''),
  flaggedImageCount: coerceNullishToDefault(wholeNumber(), 0),
  id: z.string(),
  imageCount: coerceNullishToDefault(wholeNumber(), 0),
  thumbnail: z.string().nullish(),
  thumbnailMetadata: ImageMetadata.nullish(),
  title: coerceNullishToDefault(z.string(), ''),
  url: z.string().nullish(),
});
export type AlbumDetails = z.infer<typeof AlbumDetails>;

export const CompanyLogo = z.object({
  dateCreated: timestampToDate.nullish(),
  dateModified: timestampToDate.nullish(),
  imageId: z.string().optional(),
  metadata: ImageMetadata.nullish(),
  status: ImageStatusSchema,
  url: z.string().optional(),
});
export type CompanyLogo = z.infer<typeof CompanyLogo>;

const CoverPhoto = CompanyLogo;

const average = () => z.number().nonnegative().nullable();

export const OverallRatingSchema = z.object({
  courtesyAverage: average(),
  qualityAverage: average(),
  ratingAverage: average(),
  reviewCount: wholeNumber().nullable(),
  tidinessAverage: average(),
  timekeepingAverage: average(),
});
export type OverallRating = z.infer<typeof OverallRatingSchema>;

const CompanyCategories = z.object({
  lastFetchedAt: timestampToDate.nullish(),
  primary: z.array(z.object({ postcode: z.string(), webCatId: z.int().positive() })),
  subCategories: z.array(z.number()),
});

const CompanyDetails = z.object({
  canAccessJobsBoard: flag(),
  canViewJobsBoardPrices: flag(),
  logo: CompanyLogo.nullish(),
  heroBanner: CoverPhoto.nullish(),
  pli: coerceNullishToOptional(PLISchema),
  hasBeenPromptedForBeta: z.boolean().optional(),
  vatRegistrationNumber: z.string().nullish(),
});

const LeadCounters = z.object({
  dateUnreadAdjusted: timestampToDate.nullish(),
  dateUnreadRecalculated: timestampToDate.nullish(),
  unread: z.number().optional(),
});

const Achievement = z.object({ completed: z.boolean(), completionMessageSeen: z.boolean() });

/** What the app knows of a member's business beyond the legacy company record. */
export const CompaniesSchema = z.object({
  albums: readableRecords(AlbumDetails).nullish(),
  albumsOrder: z.array(z.string()).nullish(),
  categories: catchErrorTransformToOptional(coerceNullishToOptional(CompanyCategories)),
  companyId: z.number().nullish(),
  dateCreated: timestampToDate.nullish(),
  dateModified: timestampToDate.nullish(),
  details: CompanyDetails.optional(),
  id: z.int().positive().optional(),
  lastFetchedAt: timestampToDate.nullish(),
  lastModifiedAt: timestampToDate.nullish(),
  leadCounters: catchErrorTransformToOptional(LeadCounters.nullish()),
  notificationPreferences: NotificationPreferencesSchema.optional(),
  metrics: catchErrorTransformToOptional(z.object({ yearly: OverallRatingSchema }).nullish()),
  saasTempOnly: z.object({ companyAddress: z.string().nullish() }).nullish(),
  achievements: catchErrorTransformToOptional(z.object({ onboarding: Achievement }).nullish()),
  tradeId: z.number().nullish(),
  isPayPerLead: z.boolean().nullish(),
  services: coerceNullishToDefault(z.array(ServicesSchema), []),
});
export type CompanyV2 = z.infer<typeof CompaniesSchema>;
