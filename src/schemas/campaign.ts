import { z } from 'zod';
import {
  coerceNullishToOptional,
  defaultWhenMissing,
  optionalDate,
  safeNativeEnum,
  timestampToDate,
} from './fieldRules';

enum CampaignDatabaseTypeEnum {
  Ppl = 'PPL',
  Orvl = 'ORVL',
}

export enum GeographyTypeDatabaseEnum {
  PostcodeArea = 'POSTCODE_AREA',
  PostcodeDistrict = 'POSTCODE_DISTRICT',
}

export enum BiddingStrategyDatabaseTypeEnum {
  FullyAutomatic = 'FULLY_AUTOMATIC',
  SemiAutomatic = 'SEMI_AUTOMATIC',
  Manual = 'MANUAL',
}

const price = () => z.number().nonnegative();

const CampaignCategory = z.object({
  categoryId: z.int().positive(),
  isSearchable: z.boolean(),
});

const CampaignBudget = z.object({
  /** Can exceed the budget. */
  balance: price(),
  maxBudget: price(),
  period: timestampToDate,
});
export type CampaignBudget = z.infer<typeof CampaignBudget>;

const CampaignGeography = z.object({
  type: safeNativeEnum(GeographyTypeDatabaseEnum),
  value: z.string(),
});
export type CampaignGeography = z.infer<typeof CampaignGeography>;

/** The price of a lead of each channel for one category. */
const RateBid = z.object({
  call: price(),
  click: price(),
  directory: price(),
  message: price(),
  requestAQuote: price(),
  categoryId: price().nullish(),
  subCategoryId: price().nullish(),
  dateAgreed: optionalDate(),
});
export type RateBid = z.infer<typeof RateBid>;

/** By category id. */
const BiddingStrategyCollectionDatabaseSchema = z.record(z.string(), RateBid).nullish();

export const TradeCampaignDatabaseSchema = z.object({
  _documentId: z.string(),
  dateCreated: optionalDate(),
});

export const CampaignDatabaseSchema = z.object({
  _documentId: z.string(),
  campaignType: defaultWhenMissing(
    safeNativeEnum(CampaignDatabaseTypeEnum),
    CampaignDatabaseTypeEnum.Ppl,
  ),
  dateCreated: optionalDate(),
  dateUpdated: optionalDate(),
  /** Not the same as paused. */
  isActive: z.boolean().nullable().default(false),
  pausedUntil: optionalDate(),
  category: CampaignCategory,
  /** By the first day of the month, "YYYY-MM-DD". */
  budgetsAndBalances: z.record(z.string(), CampaignBudget),
  geographies: coerceNullishToOptional(z.array(CampaignGeography)),
  subCategories: coerceNullishToOptional(z.array(CampaignCategory)),
  biddingStrategy: z.object({
    type: safeNativeEnum(BiddingStrategyDatabaseTypeEnum),
    rateBidsByCategoryId: BiddingStrategyCollectionDatabaseSchema,
  }),
});
export type CampaignDocument = z.infer<typeof CampaignDatabaseSchema>;
