import { z } from 'zod';
import {
  coerceNullishToDefault,
  coerceNullishToOptional,
  defaultWhenMissing,
  safeNativeEnum,
  timestampToDate,
  wholeNumber,
} from './fieldRules';

export enum LeadStatus {
  Offered = 'OFFERED',
  Accepted = 'ACCEPTED',
  Declined = 'DECLINED',
  TentativelyAccepted = 'TENTATIVELY_ACCEPTED',
  TentativelyDeclined = 'TENTATIVELY_DECLINED',
}
const LeadStatusSchema = safeNativeEnum(LeadStatus);

/** The progress that a member records on an accepted lead. */
export enum AcceptedStatus {
  Interested = 'INTERESTED',
  Booked = 'BOOKED',
  Quoted = 'QUOTED',
  Completed = 'COMPLETED',
  Lost = 'LOST',
}
const AcceptedStatusSchema = safeNativeEnum(AcceptedStatus);

export enum DeclineReason {
  WrongJobType = 'WRONG_JOB_TYPE',
  TooBusy = 'TOO_BUSY',
  TooFar = 'TOO_FAR',
  Unclear = 'UNCLEAR',
  Spam = 'SPAM',
  Other = 'OTHER',
}
const DeclineReasonSchema = safeNativeEnum(DeclineReason);

/** The answers of the lost survey; never stored. */
export enum LostStatus {
  NoContact = 'no_contact',
  Cancelled = 'cancelled',
  FoundSomeoneElse = 'found_someone_else',
  QuoteNotAccepted = 'quote_not_accepted',
  Unsuitable = 'unsuitable',
  Other = 'other',
}

export enum JobRequestedStartDate {
  ASAP = 'ASAP',
  Within2Weeks = 'WITHIN2_WEEKS',
  Within1Month = 'WITHIN1_MONTH',
  Flexible = 'FLEXIBLE',
  InPlanning = 'IN_PLANNING',
  Urgent = 'URGENT',
  Within1Week = 'WITHIN1_WEEK',
  WithinFewDays = 'WITHIN_FEW_DAYS',
}
const JobRequestedStartDateSchema = safeNativeEnum(JobRequestedStartDate);

export enum LeadSource {
  DirectMessage = 'DIRECT_MESSAGE',
  Search = 'SEARCH',
  Redirect = 'REDIRECT',
  JobsBoard = 'JOBS_BOARD',
}
const LeadSourceSchema = safeNativeEnum(LeadSource);

const PreferredStartSchema = z.object({
  option: defaultWhenMissing(JobRequestedStartDateSchema, JobRequestedStartDate.Flexible),
  level: z.number().nullish(),
  /** The start wish as the homeowner saw it. */
  label: z.string(),
});

const AcceptStatusHistorySchema = z.object({
  status: defaultWhenMissing(AcceptedStatusSchema, AcceptedStatus.Interested),
  dateUpdated: timestampToDate,
});

const ConsumerDetailsSchema = z.object({
  email: coerceNullishToDefault(z.string(), ''),
  phone: coerceNullishToDefault(z.string(), ''),
});

/** A homeowner's job request, offered to the member's company. */
export const LeadSchema = z.object({
  jobId: z.string(),
  companyId: z.int().positive().nullish(),
  title: coerceNullishToDefault(z.string(), ''),
  description: z.string(),
  postcode: z.string(),
  consumerName: z.string(),
  requestedStartDate: z.null().or(JobRequestedStartDateSchema).optional(),
  preferredStart: PreferredStartSchema.nullish(),
  dateCreated: timestampToDate,
  dateOffered: coerceNullishToOptional(timestampToDate),
  /** The order key of the jobs lists. */
  dateDisplayOrder: coerceNullishToOptional(timestampToDate),
  dateResponded: timestampToDate.nullish(),
  dateUpdated: timestampToDate.nullish(),
  respondedBy: z.string().nullish(),
  declineReason: z.null().or(DeclineReasonSchema).optional(),
  declineReasonDescription: z.string().optional(),
  status: LeadStatusSchema,
  acceptedStatus: AcceptedStatusSchema,
  acceptedStatusDateUpdated: coerceNullishToOptional(timestampToDate),
  progressUpdateDate: coerceNullishToOptional(timestampToDate),
  progressModalViewedDate: coerceNullishToOptional(timestampToDate),
  acceptStatusHistory: z.array(AcceptStatusHistorySchema).optional(),
  consumerDetails: ConsumerDetailsSchema.nullish(),
  lastFetchedAt: coerceNullishToOptional(timestampToDate),
  notes: coerceNullishToDefault(z.string(), ''),
  notesDateUpdated: coerceNullishToOptional(timestampToDate),
  additionalData: z.array(z.object({ question: z.string(), answer: z.string() })).optional(),
  viewed: z.boolean().optional(),
  dateViewed: coerceNullishToOptional(timestampToDate),
  totalAccepts: wholeNumber().optional(),
  /** The homeowner no longer needs quotes. */
  closed: z.boolean().optional(),
  dateClosed: timestampToDate.nullish(),
  source: LeadSourceSchema,
  categoryId: coerceNullishToOptional(z.number()),
  uniqueName: coerceNullishToOptional(z.string()),
  tags: z.array(z.string()).default([]),
  /** Ties the lead to its chat channel. */
  correlationId: z.string().optional(),
});
export type Lead = z.infer<typeof LeadSchema>;
