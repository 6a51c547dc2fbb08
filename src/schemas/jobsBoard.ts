import { z } from 'zod';
import {
  coerceNullishToDefault,
  coerceNullishToOptional,
  defaultWhenMissing,
  flag,
  optionalDate,
  safeNativeEnum,
  text,
} from './fieldRules';

enum PreferredStartOption {
  ASAP = 'ASAP',
  WITHIN2_WEEKS = 'WITHIN2_WEEKS',
  WITHIN1_MONTH = 'WITHIN1_MONTH',
  FLEXIBLE = 'FLEXIBLE',
  IN_PLANNING = 'IN_PLANNING',
  URGENT = 'URGENT',
  WITHIN1_WEEK = 'WITHIN1_WEEK',
  WITHIN_FEW_DAYS = 'WITHIN_FEW_DAYS',
  UNKNOWN = 'UNKNOWN',
}

export enum JBLeadStatus {
  Open = 'Open',
  Pending = 'Pending',
  Accepted = 'Accepted',
  Rejected = 'Rejected',
  HomeownerAccepted = 'HomeownerAccepted',
  HomeownerDeclined = 'HomeownerDeclined',
  HomeownerDidNotRespond = 'HomeownerDidNotRespond',
  HomeownerClosed = 'HomeownerClosed',
}

export enum JBLeadSource {
  Subscription = 'Subscription',
  Manual = 'Manual',
  Extra = 'Extra',
  Billed = 'Billed',
}

/** A job on the jobs board. */
export const JBJobSchema = z.object({
  id: z.string(),
  title: text(),
  description: text(),
  categoryId: coerceNullishToOptional(z.number()),
  category: coerceNullishToOptional(z.string()),
  postcode: text(),
  preferredStart: z
    .object({
      label: coerceNullishToOptional(z.string()),
      level: coerceNullishToOptional(z.number()),
      option: defaultWhenMissing(
        safeNativeEnum(PreferredStartOption),
        PreferredStartOption.UNKNOWN,
      ),
    })
    .prefault({}),
  consumerName: text(),
  additionalData: z.array(z.object({ question: text(), answer: text() })).default([]),
  interestedTradesCount: coerceNullishToDefault(z.number(), 0),
  closedByHomeowner: z.boolean().optional(),
  dateUpdated: optionalDate(),
  dateCreated: optionalDate(),
  expiryDate: optionalDate(),
  price: coerceNullishToOptional(z.number()),
});
export type JBJob = z.infer<typeof JBJobSchema>;

/** The member's standing on the jobs board. */
export const JBTradeSchema = z.object({
  id: z.string(),
  companyId: z.string(),
  canAccessJobsBoard: flag(),
  dateUpdated: optionalDate(),
  dateCreated: optionalDate(),
  // The back end can store a negative number of credits.
  leadsRemaining: coerceNullishToDefault(z.number(), 0).transform(count => Math.max(count, 0)),
  canExpressInterest: flag(),
  canViewJobs: flag(),
  canExpressInterestByDefault: flag(),
  currentSubscriptionEndDate: optionalDate(),
  currentSubscriptionStartDate: optionalDate(),
  canViewPrices: z.unknown().transform(Boolean).optional(),
});
export type JBTrade = z.infer<typeof JBTradeSchema>;

/** A lead of the member on the jobs board. */
export const JBLeadSchema = z.object({
  id: z.string(),
  jobId: coerceNullishToOptional(z.string()),
  status: safeNativeEnum(JBLeadStatus),
  source: safeNativeEnum(JBLeadSource),
  homeowner: z.object({ mobile: z.string(), email: z.string() }).optional(),
  price: coerceNullishToOptional(z.number()),
  expiryDate: optionalDate(),
  dateUpdated: optionalDate(),
  dateCreated: optionalDate(),
  dateLeadAccepted: optionalDate(),
});
export type JBLead = z.infer<typeof JBLeadSchema>;
