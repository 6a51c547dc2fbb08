/*
 * Holds the wording of the Insights screen in one place, along with the names of its two
 * completion dialogs. The to-do labels do more than inform: MemberTodo uses them as row keys.
 */
import { MEMBERSHIP_ADVICE_EMAIL } from '@/config';

export const TITLE = 'Insights';

export const COMPLETION_MODAL_EVENT_NAME = 'completionModal';
export const ONBOARDING_COMPLETION_MODAL = {
  TITLE: 'Great job!',
  DESCRIPTION: "You've completed all of your tasks to get your profile set up and running",
  BUTTON_LABEL: 'OK',
};

/**
 * Must differ from the onboarding name above, so that the two dialogs can be told apart.
 */
export const IN_LIFE_COMPLETION_MODAL_EVENT_NAME = 'inLifeCompletionModal';
export const IN_LIFE_COMPLETION_MODAL = {
  TITLE: 'Keep it up!',
  DESCRIPTION: "You've strengthened your profile by completing your optimisation tasks",
  BUTTON_LABEL: 'OK',
};

export const GETTING_STARTED = {
  HEADER: 'Getting started',
  SUBHEADER: '5 simple steps to get you up and running',
  // Takes a fraction from 0 to 1 and rounds to whole percents: one step of six gives 17, five give
  // 83.
  GET_PROGRESS_LABEL: (fraction: number) => `${Math.round(fraction * 100)}% complete`,
};

/**
 * ACCREDS and NO_REQUIRED_ACCREDS belong to the same step; getOnboardingSteps picks one, so they
 * never appear together.
 */
export const NEW_MEMBER_TODO_LABELS = {
  REVIEW: 'Collect a review',
  QUOTE: 'Create a quote',
  DESCRIPTION: 'Complete your profile description',
  PLI: 'Upload Public Liability Insurance (PLI)',
  PHOTOS: 'Upload photos',
  ACCREDS: 'Upload accreditations',
  NO_REQUIRED_ACCREDS: 'No required accreditations',
};

/**
 * Having this message keeps the arrow on a row that is already ticked, in line with its invitation
 * to upload.
 */
export const NO_REQUIRED_ACCREDS_ADDITIONAL_MESSAGE =
  "Your categories don't require any mandatory accreditations, but you can still upload the ones you do have here.";

/**
 * Keep the four task labels distinct, since each is the key of its row.
 */
export const IN_LIFE_OPTIMISATION_LABELS = {
  HEADER: 'Profile optimisation',
  SUBHEADER: 'Complete these tasks to strengthen your profile',
  REVIEW: 'Collect another review',
  PLI: 'Valid Public Liability Insurance (PLI)',
  PHOTOS: 'Upload a recent photo',
  COVER_IMAGE: 'Upload Cover Image',
};

export const NO_STATS = {
  HEADER: 'Performance',
  DESCRIPTION: 'Statistics and insights are exclusive to members who pay for leads.',
  UPGRADE_BUTTON_LABEL: 'Upgrade Membership',
};

export const CHANNEL_PERFORMANCE = {
  TIME_PERIOD_SELECTOR: {
    HEADER: 'Performance',
    NO_DATA_WARNING: 'Your stats will appear here as your leads come in',
  },
};

export const METRIC_TITLES = { PHONE_CALLS: 'Phone Calls', SMS: 'SMS', JOBS: 'Jobs' };

export const QUERY_LABELS = {
  JOB_QUERY: 'Jobs is your Direct messages and Request a quotes combined',
};

export const PERCENTAGE_LABELS = { UP: 'Up +', DOWN: 'Down', NO_CHANGE: 'Same as last week' };

export const JOBS_ALERT_REGULAR_TEXT = 'waiting on your response';

/**
 * The hidden-from-search body is cut in two around the email address. The first part ends with a
 * space and the last begins with one, so keep both when rewording.
 */
export const PROMPT_ALERT = {
  AVAILABILITY_TITLE: "You're currently unavailable for work",
  AVAILABILITY_BODY: 'Want to get leads and performance data?',
  AVAILABILITY_LINK_TEXT: 'Turn your availability back on',
  SEARCH_HIDDEN_TITLE: "You're currently hidden from search",
  SEARCH_HIDDEN_BODY_START:
    "You're not receiving leads so your performance data is paused. Email us ",
  SEARCH_HIDDEN_EMAIL: MEMBERSHIP_ADVICE_EMAIL,
  SEARCH_HIDDEN_EMAIL_SUBJECT: 'Query about my account status',
  SEARCH_HIDDEN_BODY_END: ' to discuss your account status',
};
