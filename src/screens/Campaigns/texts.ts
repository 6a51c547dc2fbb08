/**
 * Holds the wording of the campaign screens as constants, grouped by the screen or dialog they
 * belong to. Entries that need a number, a name or an amount are functions that only build the
 * string, so counting and most formatting is left to the caller. The function here picks the
 * singular for exactly 1 and the plural otherwise, 0 included. It has to stay above
 * CAMPAIGN_DETAILS, which reads it as soon as the module loads.
 */
const GET_TYPES_OF_WORK_COPY = (count: number) => (count === 1 ? 'Type of work' : 'Types of work');

export const BOTTOM_STICKY_BUTTON_LABEL = 'Continue';
/**
 * Begins with a space so that it can directly follow other text: 5 gives " 5 days".
 */
export const DAYS_UNTIL_RESET_COPY = (days: number) => ` ${days} days`;
/**
 * An identifier for Sentry, not wording: don't reword or translate it with the rest.
 */
export const CAMPAIGNS_SENTRY_TAG = 'CAMPAIGNS_SENTRY';

export const CATEGORIES_LIST_ERROR = {
  TITLE: 'Categories could not be loaded',
  MESSAGE: 'Please try again later',
};

export const CAMPAIGNS_LIST_ERROR = {
  TITLE: 'Campaigns could not be loaded',
  MESSAGE: 'Please try again later',
};

export const CAMPAIGNS = {
  HEADER_DESCRIPTION:
    "Manage the types of work you do in the areas you do them. You're able to request new campaigns and edit existing campaigns",
  HEADER_BUTTON: 'Request a new campaign',
};

export const TOTAL_SPENDING = {
  TOTAL_SPEND_HEADER: 'Total spend this month',
  // Begins with a space to follow the amount spent. `amount` arrives formatted, since no currency
  // sign is added here: "£50" gives " of £50".
  OF_BUDGET: (amount: string) => ` of ${amount}`,
  // A full sentence, unlike DAYS_UNTIL_RESET_COPY, which only continues one.
  BUDGET_RESET: (days: number) => `Your budget resets in ${days} days`,
};

export const CAMPAIGN_CARD = {
  WORK_AREA_COUNT: (count: number) => `${count} Work areas`,
  // The number and its noun together: 1 gives "1 Type of work", 3 gives "3 Types of work".
  WORK_TYPE_COUNT: (count: number) => `${count} ${GET_TYPES_OF_WORK_COPY(count)}`,
  MONTHLY_BUDGET_USED: 'Monthly budget used',
  // Doesn't round: 33.3 gives "33.3%", so the caller decides on the decimals.
  USED_BUDGET_PERCENTAGE: (percentage: number) => `${percentage}%`,
};

/**
 * The page titles with `before` and `after` leave room for a piece in between, and the spaces at
 * the joins are part of the strings, so keep them when rewording. TYPES_OF_WORK_DROPDOWN_TITLE is
 * a function that wants the count, while the title for work areas beside it is a plain string. The
 * £60 in MAX_CREDIT_REACHED is fixed text: if the minimum budget changes, it has to be edited by
 * hand.
 */
export const CAMPAIGN_DETAILS = {
  DATA_ERROR: 'Sorry we were unable to load the data',
  EXIT_MODAL: {
    TITLE: 'Discard changes?',
    MESSAGE: 'Any unsaved changes made to this campaign will be lost',
    CANCEL_BUTTON: 'Cancel',
    DISCARD_BUTTON: 'Discard changes',
  },
  CATEGORIES: {
    NAVIGATION_TITLE: 'Categories',
    PAGE_TITLE: 'Select your main category',
    PAGE_DESCRIPTION:
      'First, select the category you would like to receive customer requests from.',
  },
  TYPES_OF_WORK: {
    NAVIGATION_TITLE: 'Types of work',
    PAGE_TITLE: { before: 'What type of ', after: ' work would you like?' },
    PAGE_DESCRIPTION:
      "Let's refine your selection to exactly the types of work you're looking for.",
    DESELECT_ALL: 'Deselect all',
    SELECT_ALL: 'Select all',
    SELECTED: ' selected',
    ACCREDITATION_NEEDED: 'Accreditation required to activate this work type',
  },
  WORK_AREAS: {
    NAVIGATION_TITLE: 'Work areas',
    PAGE_TITLE: { before: 'Where do you want ', after: ' work?' },
    PAGE_DESCRIPTION:
      'Select all the areas you would like to cover and receive customer requests from',
  },
  REVIEW_AND_CONFIRM: {
    NAVIGATION_TITLE: 'Review & confirm',
    PAGE_TITLE: 'Is everything correct?',
    PAGE_DESCRIPTION:
      "Before submitting your request, check that you've added the correct types of work and work areas. Once your campaign is live, you are able to edit it at any point.",
    BUTTON_LABEL: 'Submit campaign request',
    EDIT_BUDGET_TEXT:
      'Updates to your types of work and work areas will be saved, however you are unable to make changes to your budget in the Brindlewick App.',
    TYPES_OF_WORK_DROPDOWN_TITLE: GET_TYPES_OF_WORK_COPY,
    TYPES_OF_WORK_DROPDOWN_CTA_TITLE: 'Edit',
    WORK_AREAS_DROPDOWN_TITLE: 'Work areas',
    WORK_AREAS_DROPDOWN_CTA_TITLE: 'Edit',
    ERROR_TITLE_MESSAGE: 'Campaign summary failed to load',
    ERROR_BODY_MESSAGE: 'Please try again',
    WHAT_HAPPENS_NEXT: {
      HEADER: 'What happens next',
      STEPS: [
        {
          TITLE: 'Submit your request',
          DESCRIPTION:
            'Our experts will check your campaign request and let you know if there is enough Consumer demand in your area',
        },
        {
          TITLE: 'Verify and complete your setup',
          DESCRIPTION:
            'We will send you an email once we have checked the demand and help you to complete your campaign set up',
        },
        {
          TITLE: 'Start receiving leads',
          DESCRIPTION:
            "Once your campaign is active, you'll start to receive phone calls and job requests",
        },
      ],
    },
  },
  SET_MONTHLY_BUDGET: {
    NAVIGATION_TITLE: 'Set your monthly budget & confirm rates',
    PAGE_TITLE: 'Set your maximum monthly budget',
    PAGE_DESCRIPTION:
      'This budget will be used to pay for the leads you get. You can update this at any point.',
    RATES_TITLE: 'Rates',
    BUTTON_LABEL: 'Confirm budget & accept rates',
    LEAD_PRICING_PROMPT_TITLE:
      'Due to supply and demand, you may not use all your budget every month.',
    LEAD_PRICING_PROMPT_LINK: 'Find out more about lead pricing',
    MAX_CREDIT_REACHED:
      'You have reached your credit limit, campaigns require a minimum budget of £60',
  },
  CAMPAIGN_CARD_MENU_OPTIONS: {
    PAUSE: 'Pause',
    EDIT: 'Edit',
    REMOVE: 'Remove',
    RESUME: 'Resume',
    CANCEL: 'Cancel',
  },
  CAMPAIGN_CARD_REMOVE_CONFIRMATION: {
    TITLE: 'Are you sure?',
    // The name goes in as it is given, before the word "campaign": "Plumbing" gives "your Plumbing
    // campaign". The question that follows is a string of its own so that it can be styled
    // differently.
    DESCRIPTION_BOLD: (name: string) => `You're about to permanently remove your ${name} campaign.`,
    DESCRIPTION_REGULAR: "Are you sure you'd like to do this?",
  },
};

export const SET_YOUR_MONTHLY_BUDGET_COPY = {
  // Prints the number as it is: 100 gives "£100" and 12.5 gives "£12.5". It suits whole pounds.
  BUDGET_TEXT: (amount: number) => `£${amount}`,
  ESTIMATION_TEXT: 'We estimate your average cost per lead for this category will be',
  // Fixed to two decimals, as a cost per lead can be an average: 12.5 gives "£12.50" and 0 gives
  // "£0.00". It needs a real number, because toFixed throws on null or undefined.
  BUDGET_PRICE: (cost: number) => `£${cost.toFixed(2)}`,
  CHANNEL_LIST_HEADER: { CHANNEL: 'Channel', COST_PER_LEAD: 'Cost per lead' },
};

export const CAMPAIGN_DETAILS_REQUEST_RESPONSE_COPY = {
  ERROR_FIRST_LINE: 'Something went wrong.',
  ERROR_SECOND_LINE: 'Please try again or contact support',
  ERROR_UPDATE_CAMPAIGN: 'Failed to fully update, try again',
  SUCCESS_ACTIVATE: 'Campaign activated successfully',
  SUCCESS_RESUME: 'Campaign resumed successfully',
  SUCCESS_PAUSE: 'Campaign paused successfully',
  SUCCESS_CREATE: 'Campaign created successfully',
  SUCCESS_SUBMITTED: 'Campaign request submitted',
  SUCCESS_REMOVE: 'Campaign removed successfully',
};

/**
 * The 14 days are only stated here, not enforced: a date picker has to apply the limit itself, and
 * the two must be changed together. TITLE is split like the page titles, with its spaces included.
 */
export const PAUSE_CAMPAIGN = {
  TITLE: { before: 'Pause your ', after: ' campaign' },
  DESCRIPTION:
    "You can pause your campaign for up to 14 days in the future. Whilst paused, you won't receive any leads for this category.",
  DATE_PICKER_PROMPT: 'What date would you like your campaign to resume on?',
  DATE_PICKER_PLACEHOLDER: 'Select date',
  PAUSE_BUTTON_LABEL: 'Pause campaign',
};
