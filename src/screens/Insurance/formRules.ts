/*
 * Turns a stored record into form state, judges that state and turns it back into fields to write,
 * for both the yes-or-no answer and the document upload. Both share one policy check, one
 * comparison and one clean-up, so the insurer is trimmed the same way when it is judged and when
 * it is saved. Documents are matched by reference.
 */
import { DocStatusType } from '@bwk/kit';
import { isSameDay } from 'date-fns/isSameDay';
import { changesTo } from '@/components';
import { type PLI, PliStatus } from '@/schemas';
import { serverTimestamp } from '@/services/firestore';
import { includesDocument, type PliDocument } from './pliDocuments';
import { getPliStatus } from './pliStatus';

export interface Policy {
  /** As typed. */
  insuredBy?: string;
  /** A chosen day's start. A stored one began in the time zone in which it was chosen. */
  policyExpiryDate?: Date;
}

export interface PliFormState extends Policy {
  /** Absent until the member has answered. */
  active?: boolean;
}

export interface AddDocumentFormState extends Policy {
  documents: PliDocument[];
  isPendingReview: boolean;
}

const MIN_INSURER_LENGTH = 3;

const cleanPliInsurerText = (text?: string) => text?.trim();

/**
 * Two missing dates are equal, a missing and a present one are not. Two present ones are compared
 * by calendar day, so 00:00 and 19:00 on 9 May match.
 */
const areDatesEqual = (one?: Date, other?: Date) =>
  one && other ? isSameDay(one, other) : one === other;

/**
 * The date must lie after this moment, not just fall on today: at noon on 9 May a policy dated 9
 * May 00:00 fails, although getPliStatus does not count it as expired that day.
 */
const isPolicyValid = ({ insuredBy, policyExpiryDate }: Policy, now: Date) =>
  (cleanPliInsurerText(insuredBy) ?? '').length >= MIN_INSURER_LENGTH &&
  !!policyExpiryDate &&
  policyExpiryDate > now;

const isPolicyChanged = (state: Policy, record?: Policy) =>
  record?.insuredBy !== cleanPliInsurerText(state.insuredBy) ||
  !areDatesEqual(record?.policyExpiryDate, state.policyExpiryDate);

const preparePolicy = ({ insuredBy, policyExpiryDate }: Policy) => ({
  insuredBy: cleanPliInsurerText(insuredBy),
  policyExpiryDate,
});

export function toPliFormState(record: PLI, now: Date): PliFormState {
  const { active, insuredBy, policyExpiryDate } = record;
  // A policy that has run out is no answer to the question.
  const hasRunOut = getPliStatus(record, now) === DocStatusType.EXPIRED;
  return { active: hasRunOut ? undefined : active, insuredBy, policyExpiryDate };
}

/**
 * Compares with true and false by name, because undefined means unanswered and must not pass as
 * "No".
 */
export const isFormStateValid = (state: PliFormState, now: Date) =>
  state.active === false || (state.active === true && isPolicyValid(state, now));

export const isFormStateDirty = (state: PliFormState, record: PliFormState) =>
  state.active !== record.active || isPolicyChanged(state, record);

/**
 * Spreading false or undefined adds nothing, so the insurer and the date are written only with a
 * "Yes".
 */
export const prepareSelfCertifyPLIData = ({ active, ...policy }: PliFormState) => ({
  active,
  dateModified: serverTimestamp(),
  ...(active && preparePolicy(policy)),
});

export function toAddDocumentFormState(record?: PLI): AddDocumentFormState {
  const isPendingReview = record?.status === PliStatus.AwaitingUploadReview;
  if (!record || record.status === PliStatus.UploadRejected) {
    return { isPendingReview, documents: [] };
  }
  const { documents, insuredBy, policyExpiryDate } = record;
  return { isPendingReview, documents: documents ?? [], insuredBy, policyExpiryDate };
}

/** Applies the member's changes to the latest record. */
export function reapplyInput(
  latest: AddDocumentFormState,
  built: AddDocumentFormState,
  { documents, insuredBy, policyExpiryDate }: AddDocumentFormState,
): AddDocumentFormState {
  // In review the form shows what was submitted.
  if (latest.isPendingReview) return latest;
  // Drops just what the member removed. If the form was built with old and wrong, now holds old
  // and mine, and the latest record lists old, wrong and theirs, then old and theirs stay.
  const kept = latest.documents.filter(
    one => includesDocument(documents, one) || !includesDocument(built.documents, one),
  );
  // In that example mine is appended. The check against kept avoids a second copy once the record
  // names it as well.
  const added = documents.filter(
    one => !includesDocument(built.documents, one) && !includesDocument(kept, one),
  );
  return {
    ...latest,
    ...changesTo<Policy>(built, { insuredBy, policyExpiryDate }),
    documents: [...kept, ...added],
  };
}

/**
 * every is true for an empty list, so the length needs its own check.
 */
export const isAddDocumentFormStateValid = (state: AddDocumentFormState, now: Date) =>
  isPolicyValid(state, now) && state.documents.length > 0 && state.documents.every(isUploaded);

/** A document that the record names counts as uploaded, also without the time of its upload. */
export const isUploaded = ({ uploadedAt, uri }: PliDocument) => !!uploadedAt || !uri;

/**
 * A rejected record is compared with an empty form, because that is what toAddDocumentFormState
 * builds from it.
 */
export function isAddDocumentFormStateDirty(state: AddDocumentFormState, record?: PLI) {
  const { documents, insuredBy, policyExpiryDate } = state;
  if (record?.status === PliStatus.UploadRejected) {
    return documents.length > 0 || !!cleanPliInsurerText(insuredBy) || !!policyExpiryDate;
  }
  const listed = record?.documents ?? [];
  return (
    documents.some(document => !includesDocument(listed, document)) ||
    listed.some(document => !includesDocument(documents, document)) ||
    isPolicyChanged(state, record)
  );
}

/**
 * Failed uploads are left out. Picking the fields one by one keeps uri, uploadProgress and
 * isPendingReview from being written.
 */
export const prepareDocUploadPLIData = ({ documents, ...policy }: AddDocumentFormState) => ({
  active: true,
  dateModified: serverTimestamp(),
  documents: documents
    .filter(({ isRetryable }) => !isRetryable)
    .map(({ fileName, fileSizeBytes, reference, uploadedAt = new Date() }) => ({
      fileName,
      fileSizeBytes,
      reference,
      uploadedAt,
    })),
  ...preparePolicy(policy),
  status: PliStatus.AwaitingUploadReview,
});
