/*
 * Checks a stored review and turns it into the typed value that the app reads. The reviewer and
 * the sub-scores are nested schemas, and the two local helpers give numbers and booleans the rule
 * that null reads as absent. A review without id, companyId or rating is refused, while a missing
 * reviewer is filled in.
 */
import { z } from 'zod';
import {
  coerceNullishToOptional,
  defaultWhenMissing,
  flag,
  optionalDate,
  optionalText,
  safeNativeEnum,
  text,
} from './fieldRules';

export enum TradeReplyStatus {
  NO_TRADE_REPLY = 'NO_TRADE_REPLY',
  PENDING = 'PENDING',
  PUBLISHED = 'PUBLISHED',
  NOT_PUBLISHED = 'NOT_PUBLISHED',
}

export enum ReviewWorkStatusType {
  WORK_NOT_CARRIED_OUT = 'WORK_NOT_CARRIED_OUT',
  WORK_CARRIED_OUT = 'WORK_CARRIED_OUT',
}

const optionalNumber = () => coerceNullishToOptional(z.number());
const optionalBoolean = () => coerceNullishToOptional(z.boolean());

/**
 * Each score may be missing or null, and a null stays null instead of becoming undefined, so {
 * tidiness: null, courtesy: 9 } comes out unchanged.
 */
const ReviewSubScores = z.object({
  qualityOfWorkmanship: z.number().nullish(),
  tidiness: z.number().nullish(),
  reliabilityAndTimekeeping: z.number().nullish(),
  courtesy: z.number().nullish(),
});
export type ReviewSubScores = z.infer<typeof ReviewSubScores>;

const ReviewerSchema = z.object({
  firstName: text(),
  lastName: text(),
  postcode: text(),
  mobileNumber: optionalText(),
  phoneNumber: optionalText(),
  email: optionalText(),
  title: optionalText(),
});

/**
 * The rating is one number or a set of sub-scores: null passes, but a missing key fails. A missing
 * reviewer is parsed from {} and gets empty names, whereas a null one becomes undefined, so
 * readers must handle both.
 */
export const ReviewSchema = z.object({
  categoryId: optionalNumber(),
  companyId: z.number(),
  dateCreated: optionalDate(),
  datePublished: optionalDate(),
  dateUpdated: optionalDate(),
  /** Stored as a date text or milliseconds, unlike every other date. */
  dateWorkCompleted: coerceNullishToOptional(z.coerce.date()),
  id: z.string(),
  informedAboutExtraCosts: optionalBoolean(),
  notRecommendedReason: optionalText(),
  priceAsOriginallyQuoted: optionalText(),
  /** The member's report of this review is being looked into. */
  processingReport: flag(),
  publishFeedback: optionalBoolean(),
  rating: z.union([ReviewSubScores, z.number()]).nullable(),
  recommendTrade: optionalBoolean(),
  review: optionalText(),
  reviewer: defaultWhenMissing(coerceNullishToOptional(ReviewerSchema), {}),
  title: optionalText(),
  topLevelCategoryId: optionalNumber(),
  tradeContact: optionalBoolean(),
  tradeReply: optionalText(),
  tradeReplyStatus: safeNativeEnum(TradeReplyStatus),
  type: safeNativeEnum(ReviewWorkStatusType),
  valueForMoney: optionalBoolean(),
  valueOfWork: optionalNumber(),
  jobId: optionalText(),
});
export type Review = z.infer<typeof ReviewSchema>;
