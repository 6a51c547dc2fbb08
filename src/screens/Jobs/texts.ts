/*
 * Holds the wording and the choice lists for jobs, tied to the schema enums. Tables typed as a
 * full Record stop compiling when an enum gains a member without wording here. The option arrays
 * have no such check, so a new member has to be added to them by hand. The confirmation tables
 * take their sentences from one shared object.
 */
import { AcceptedStatus, DeclineReason, JobRequestedStartDate, LostStatus } from '@/schemas';

/**
 * A lookup by start date needs no fallback, because the type demands a label for each member.
 */
export const START_DATE_LABELS: Record<JobRequestedStartDate, string> = {
  [JobRequestedStartDate.ASAP]: 'As soon as possible',
  [JobRequestedStartDate.Within2Weeks]: 'Within 2 weeks',
  [JobRequestedStartDate.Within1Month]: 'Within 1 month',
  [JobRequestedStartDate.Flexible]: "I'm flexible on the start date",
  [JobRequestedStartDate.InPlanning]: "I'm budgeting/researching",
  [JobRequestedStartDate.Urgent]: 'Urgent',
  [JobRequestedStartDate.Within1Week]: 'Within one week',
  [JobRequestedStartDate.WithinFewDays]: 'Within few days',
};

/**
 * An array in spite of its name: entries keep this order, and finding the label of a reason takes
 * a search by value.
 */
export const DECLINE_REASON_MAP = [
  { label: "I'm too busy right now", value: DeclineReason.TooBusy },
  { label: "I don't do this type of work", value: DeclineReason.WrongJobType },
  { label: 'This job is too far away from me', value: DeclineReason.TooFar },
  { label: 'This job is spam', value: DeclineReason.Spam },
  { label: 'Other', value: DeclineReason.Other },
];

/**
 * The values are LostStatus members, a different enum from the AcceptedStatus.Lost that marks the
 * job itself as lost.
 */
export const lostQuestionnaireOptions = [
  { label: "Can't get hold of the customer", value: LostStatus.NoContact },
  { label: 'Customer cancelled the job', value: LostStatus.Cancelled },
  { label: 'Customer found someone else', value: LostStatus.FoundSomeoneElse },
  { label: "Customer didn't accept the quote", value: LostStatus.QuoteNotAccepted },
  { label: 'I found this job unsuitable', value: LostStatus.Unsuitable },
  { label: 'Other', value: LostStatus.Other },
];

/** The answers of the progress prompt; "No contact yet" changes nothing. */
export const AcceptedJobStatusOptions = [
  { label: 'Quoted', value: AcceptedStatus.Quoted },
  { label: 'Booked', value: AcceptedStatus.Booked },
  { label: 'Completed', value: AcceptedStatus.Completed },
  { label: 'Lost', value: AcceptedStatus.Lost },
  { label: 'No contact yet', value: '' as const },
];

/**
 * Derived from the options above, so it follows when they change. The "as const" on the last
 * option keeps that answer a literal type; widened to string, it would let any text pass as an
 * answer.
 */
export type ProgressAnswer = (typeof AcceptedJobStatusOptions)[number]['value'];

/** The entries of an accepted job's status drop-down. */
export const ACCEPTED_STATUS_OPTIONS_LIST = [
  { item: 'Interested', value: AcceptedStatus.Interested },
  { item: 'Quoted', value: AcceptedStatus.Quoted },
  { item: 'Booked', value: AcceptedStatus.Booked },
  { item: 'Completed', value: AcceptedStatus.Completed },
  { item: 'Lost', value: AcceptedStatus.Lost },
];

/**
 * Must stay above the tables below, which read it while the module loads; a const can't be read
 * before its own line has run.
 */
export const JOBS_STATUS_PROGRESS = {
  JOBS_PROGRESS_TITLE: 'Lead progress',
  COMPLETE_CONFIRM_TITLE: 'Have you completed the job?',
  COMPLETE_CONFIRM_SUBTITLE: 'Moving this job to Completed will be permanent',
  COMPLETE_CONFIRM_BUTTON: 'Move to Completed',
  COMPLETE_CANCEL_BUTTON: 'Cancel',
  COMPLETED_BANNER_TEXT: 'Job completed',
  COMPLETED_STATUS_TEXT: 'You completed this job',
  COMPLETED_TOAST_TEXT: 'Job moved to Completed',
  LOST_CONFIRM_TITLE: 'Job lost?',
  LOST_CONFIRM_SUBTITLE: 'Marking this job as lost will permanently move it to your Archive',
  LOST_CONFIRM_BUTTON: 'Move to Archive',
  LOST_STATUS_TEXT: 'You marked this job as lost',
  LOST_TOAST_TEXT: 'Job moved to Archive',
  BOOKED_STATUS_TEXT: 'Lead progress set to booked',
  QUOTED_STATUS_TEXT: 'Lead progress set to quoted',
  INTERESTED_STATUS_TEXT: 'Lead progress set to interested',
  PROGRESS_UPDATE_MODAL_TITLE: 'Update lead progress',
  PROGRESS_UPDATE_MODAL_CONFIRM_BUTTON: 'Confirm',
  PROGRESS_UPDATE_MODAL_CANCEL_BUTTON: 'Cancel',
  VIEW_JOB_TEXT: 'View job',
};

/**
 * Partial makes a lookup give string or undefined, so callers have to handle a progress that has
 * no text.
 */
type StatusTexts = Partial<Record<AcceptedStatus, string>>;

/** Only a final progress is confirmed. */
export const CONFIRM_STATUS_TITLE_TEXT: StatusTexts = {
  [AcceptedStatus.Completed]: JOBS_STATUS_PROGRESS.COMPLETE_CONFIRM_TITLE,
  [AcceptedStatus.Lost]: JOBS_STATUS_PROGRESS.LOST_CONFIRM_TITLE,
};

/**
 * Has the same two keys as the titles, which are also the two that isFinalProgress accepts. A
 * further final progress needs an entry in each of these tables.
 */
export const CONFIRM_STATUS_SUBTITLE_TEXT: StatusTexts = {
  [AcceptedStatus.Completed]: JOBS_STATUS_PROGRESS.COMPLETE_CONFIRM_SUBTITLE,
  [AcceptedStatus.Lost]: JOBS_STATUS_PROGRESS.LOST_CONFIRM_SUBTITLE,
};

/**
 * The button for Lost names the Archive, in line with its subtitle, and not the progress itself.
 */
export const CONFIRM_STATUS_BUTTON_TEXT: StatusTexts = {
  [AcceptedStatus.Completed]: JOBS_STATUS_PROGRESS.COMPLETE_CONFIRM_BUTTON,
  [AcceptedStatus.Lost]: JOBS_STATUS_PROGRESS.LOST_CONFIRM_BUTTON,
};

/**
 * Booked, for example, finds undefined here, though it does have a sentence in
 * CONFIRM_STATUS_TEXT.
 */
export const CONFIRM_STATUS_TOAST_TEXT: StatusTexts = {
  [AcceptedStatus.Completed]: JOBS_STATUS_PROGRESS.COMPLETED_TOAST_TEXT,
  [AcceptedStatus.Lost]: JOBS_STATUS_PROGRESS.LOST_TOAST_TEXT,
};

/** The sentence of an entry in a job's history. */
export const CONFIRM_STATUS_TEXT: Record<AcceptedStatus, string> = {
  [AcceptedStatus.Completed]: JOBS_STATUS_PROGRESS.COMPLETED_STATUS_TEXT,
  [AcceptedStatus.Lost]: JOBS_STATUS_PROGRESS.LOST_STATUS_TEXT,
  [AcceptedStatus.Booked]: JOBS_STATUS_PROGRESS.BOOKED_STATUS_TEXT,
  [AcceptedStatus.Quoted]: JOBS_STATUS_PROGRESS.QUOTED_STATUS_TEXT,
  [AcceptedStatus.Interested]: JOBS_STATUS_PROGRESS.INTERESTED_STATUS_TEXT,
};

/**
 * STATUS is the pill label of an offered job that has closed. BANNER_TEXT is only the end of a
 * sentence and needs its subject put before it.
 */
export const JOB_CLOSED = {
  STATUS: 'Job closed',
  BANNER_TEXT: 'no longer needs new quotes.',
};

/**
 * Takes the place of the progress label on an accepted Jobs Board lead, whatever its progress.
 */
export const JOBS_BOARD_ACCEPTED = { STATUS: 'Contact details received' };
