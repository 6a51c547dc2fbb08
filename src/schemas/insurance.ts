import { z } from 'zod';
import { coerceNullishToOptional, timestampToDate, wholeNumber } from './fieldRules';

export enum PliStatus {
  SelfCertified = 'SELF_CERTIFIED',
  AwaitingUploadReview = 'AWAITING_UPLOAD_REVIEW',
  UploadRejected = 'UPLOAD_REJECTED',
}

const PliStatusType = z.enum(PliStatus);

export const PliDocumentSchema = z.object({
  fileName: z.string(),
  fileSizeBytes: wholeNumber(),
  reference: z.string(),
  uploadedAt: coerceNullishToOptional(timestampToDate),
});

/** The member's public liability insurance. */
export const PLISchema = z.object({
  active: z.boolean().optional(),
  dateModified: coerceNullishToOptional(timestampToDate),
  dateVerifiedOn: timestampToDate.nullish(),
  documents: z.array(PliDocumentSchema).nullish(),
  insuredBy: coerceNullishToOptional(z.string()),
  lastFetchedAt: timestampToDate.nullish(),
  policyExpiryDate: coerceNullishToOptional(timestampToDate),
  status: PliStatusType.optional(),
});
export type PLI = z.infer<typeof PLISchema>;
