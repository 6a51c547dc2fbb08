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

const readableNumber = () => z.coerce.number().catch(0);

/** In doubt a campaign is active: its category and its budget are not free. */
const RemainsOfCampaign = z.object({
  _documentId: z.string(),
  isActive: z.boolean().catch(true),
  category: z
    .object({ categoryId: readableNumber(), isSearchable: z.boolean().catch(true) })
    .catch({ categoryId: 0, isSearchable: true }),
  budgetsAndBalances: z
    .record(
      z.string(),
      z.object({
        balance: readableNumber(),
        maxBudget: readableNumber(),
        period: timestampToDate.catch(() => new Date()),
      }),
    )
    .catch({}),
});

export type StoredCampaign = CampaignDocument & { isDamaged?: true };

/** What can still be told of a campaign that doesn't fit its schema. */
export const salvageCampaign = (fields: unknown): StoredCampaign => ({
  ...RemainsOfCampaign.parse(fields),
  campaignType: undefined,
  biddingStrategy: {},
  isDamaged: true,
});
