import { z } from 'zod';
import { coerceNullishToOptional, safeNativeEnum, timestampToDate } from './fieldRules';

export enum AccreditationStatusType {
  Pending = 'PENDING',
  Approved = 'APPROVED',
  Rejected = 'REJECTED',
}

export enum CompanyAccreditationPlatform {
  Salesforce = 'SALESFORCE',
  TradeApp = 'TRADE_APP',
}

export enum CompanyAccreditationMutationType {
  Submitted = 'SUBMITTED',
  Rejected = 'REJECTED',
  Approved = 'APPROVED',
  Deleted = 'DELETED',
  ExpiryDateUpdated = 'EXPIRY_DATE_UPDATED',
  RegistrationNumberUpdated = 'REGISTRATION_NUMBER_UPDATED',
  Migrated = 'MIGRATED',
  Restored = 'RESTORED',
  ProofAdded = 'PROOF_ADDED',
  ProofRemoved = 'PROOF_REMOVED',
  WithFurtherAction = 'WITH_FURTHER_ACTION',
}

export enum CompanyAccreditationApprovalType {
  NotRequired = 'NOT_REQUIRED',
  Agent = 'AGENT',
}

const MAX_ATTACHMENT_BYTES = 20 * 1024 * 1024;

export const AttachmentSchema = z.object({
  fileName: z.string(),
  fileSize: z.int().min(1).max(MAX_ATTACHMENT_BYTES),
  /** Its path in the file storage. */
  reference: z.string(),
  uploadedDate: timestampToDate,
  mimeType: z.string(),
});
export type Attachment = z.infer<typeof AttachmentSchema>;

const CompanyAccreditationHistorySchema = z.object({
  platform: safeNativeEnum(CompanyAccreditationPlatform),
  type: safeNativeEnum(CompanyAccreditationMutationType),
  reason: z.string().nullish(),
  updatedBy: z.string().nullish(),
  updatedDate: timestampToDate,
});

/** An accreditation that the member holds or has applied for. */
export const CompanyAccreditationSchema = z.object({
  accreditationId: z.int(),
  expiryDate: coerceNullishToOptional(timestampToDate),
  registrationNumber: coerceNullishToOptional(z.string()),
  status: safeNativeEnum(AccreditationStatusType),
  withFurtherAction: z.boolean().optional(),
  proof: coerceNullishToOptional(z.array(AttachmentSchema)),
  approvedDate: coerceNullishToOptional(timestampToDate),
  isDeleted: z.boolean(),
  approvalType: safeNativeEnum(CompanyAccreditationApprovalType),
  /** Newest first. */
  history: z
    .array(CompanyAccreditationHistorySchema)
    .transform(entries =>
      entries.sort((a, b) => b.updatedDate.getTime() - a.updatedDate.getTime()),
    ),
  modifiedDate: timestampToDate,
});
export type CompanyAccreditation = z.infer<typeof CompanyAccreditationSchema>;
