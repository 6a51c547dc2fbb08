/**
 * Holds the wording of the jobs board screens, one constant for each area, so that components and
 * rules refer to a text by key. A list instead of a string means that the text is put together
 * from pieces, often because some of them look different. The pieces carry their own spaces where
 * they join, as ' Jobs ' does, so trimming one would glue words together. `as const` makes the
 * lists readonly, which the `runs` of `Paragraph` accept.
 */
export const JOBS_BOARD = {
  TITLE: 'Opportunities',
  EMPTY_AWAITING_RESPONSE:
    "Leads you have expressed interest in will appear in this tab, awaiting the homeowner's response",
  AWAITING_RESPONSE_FOOTER: [
    'Leads that have received a response from the homeowner with contact details will be moved to the',
    ' Jobs ',
    'tab.',
  ],
  CARPENTER_TRIAL_ENDS_BANNER_MESSAGE: [
    'Opportunities trial ends March 21st,',
    " when you'll continue receiving leads through your Jobs area, just like before! ",
  ],
} as const;

/**
 * `BE_THE_FIRST` is also what `InterestedTradesLabel` shows on a job that nobody has answered, so
 * rewording it changes that label too. The non-breaking space in the last piece of `HELP_TEXT`
 * keeps its two words on one line.
 */
export const FILTERS_MODAL = {
  TITLE: 'Filter Opportunities',
  UNREAD: 'Unread',
  UNREAD_DESCRIPTION: "Show leads that you haven't viewed",
  BE_THE_FIRST: 'Be the first to respond',
  BE_THE_FIRST_DESCRIPTION: 'Show leads that no other tradespeople have shown interest in',
  CATEGORIES: 'Categories',
  START_DATE: 'Start date',
  HELP_TEXT: [
    'These filters help you see the most relevant leads in your Opportunities tab. Want to change your main business search categories? Go to ',
    'My\u00A0profile',
  ],
  CLEAR_ALL: 'Clear all',
  NO_RESULTS: 'No results to show',
} as const;

/**
 * Several messages come in two versions, and the keys with `IF_PPL` or `IF_CAN_VIEW_PRICE` speak
 * of charges instead of returned leads; `AwaitingResponseCard` chooses between such a pair by
 * `canViewPrices`. The 48 hours and 7 days are plain words here, repeated in several messages, so
 * a changed limit has to be edited in each. In the list with 'No charge', that piece and the 48
 * hours stand at the odd places 1 and 3, the ones that `Paragraph` sets in bold.
 */
export const JOB_DETAILS = {
  START_DATE_LABEL: 'Start date',
  LOCATION_LABEL: 'Location',
  AWAITING_RESPONSE: 'Awaiting response',
  AWAITING_RESPONSE_MESSAGE:
    'The homeowner has 48 hours to respond. If they decline or do not respond, you will get the extra lead back.',
  AWAITING_RESPONSE_MESSAGE_IF_PPL:
    "The homeowner has 48 hours to respond and share their contact details. If they decline or don't respond, you won't be charged.",
  UNAVAILABLE: 'Unavailable',
  UNAVAILABLE_MESSAGE:
    "The homeowner either didn't respond within 48 hours or declined your interest. You can now contact another homeowner with the extra lead you got back.",
  PENDING_LEAD_CONTACT_INFO:
    'Contact details will be displayed here if the homeowner accepts your interest',
  JOB_BECAME_UNAVAILABLE: 'Job became unavailable',
  EXPRESS_INTEREST_BUTTON: 'Express Interest',
  EXPRESS_INTEREST_JOB_MESSAGE_IF_PPL:
    'You will only be charged if the homeowner accepts your interest.',
  EXPRESS_INTEREST_UPGRADE_TITLE: 'Upgrade your membership',
  EXPRESS_INTEREST_UPGRADE_MESSAGE:
    "You can't respond to leads in Opportunities yet. Chat to our team to make sure you're getting the most from Brindlewick.",
  EXPRESS_INTEREST_CHECK_ACCOUNT_TITLE: 'Discuss your membership',
  EXPRESS_INTEREST_CHECK_ACCOUNT_MESSAGE:
    "You can't respond to leads in Opportunities yet. Chat to our team to make sure you're getting the most from your Brindlewick membership.",
  CALL_US: 'Call us',
  EXPRESS_INTEREST_NO_LEADS_TITLE: 'You have no more extra leads',
  EXPRESS_INTEREST_NO_LEADS_MESSAGE:
    "Don't worry, your leads will renew on the first day of your billing cycle. You'll start getting alerts about new opportunities once you have extra leads again.",
  EXPRESS_INTEREST_CONFIRM: 'Confirm',
  EXPRESS_INTEREST_CANCEL: 'Go back',
  MUTUAL_ACCEPT_EXPRESS_INTEREST_MESSAGE: [
    'The homeowner will have 48 hours to respond and share their contact details.',
    'If the homeowner does not respond within 48 hours or declines your interest, you will get the lead back.',
  ],
  MUTUAL_ACCEPT_EXPRESS_INTEREST_MESSAGE_IF_CAN_VIEW_PRICE: [
    '',
    'No charge',
    ' unless the homeowner responds within ',
    '48\u00A0hours',
    ' and shares their contact details.',
  ],
  EXPRESS_INTEREST_JOB_CLOSED_TITLE: 'Job closed',
  EXPRESS_INTEREST_JOB_CLOSED_MESSAGE:
    'This homeowner no longer needs new quotes. Check out other available leads.',
  EXPRESS_INTEREST_JOB_EXPIRED_TITLE: 'Lead expired',
  EXPRESS_INTEREST_JOB_EXPIRED_MESSAGE:
    'This lead was posted more than 7 days ago. Take a look at more recent leads.',
  EXPRESS_INTEREST_UNAVAILABLE: 'Lead no longer available',
  EXPRESS_INTEREST_UNAVAILABLE_INFO:
    'We limit the number of tradespeople who can respond to a single lead to increase the chances of getting hired.',
  GO_TO_LIST_BUTTON: 'Go to Opportunities',
} as const;

/**
 * `HELP_TEXT` has a gap between its two pieces, where the number of leads is needed to complete
 * the sentence. `RENEW_IN` and `END_IN` end with a space so that a duration such as "3 days" can
 * follow directly.
 */
export const EXTRA_LEAD_INFO_MODAL = {
  MODAL_TITLE: 'Extra leads information',
  HELP_TEXT: [
    'You have ',
    ' to express interest in the leads from Opportunities at no extra cost. All the extra leads expire if unused. Those that expire earlier will be used first.',
  ],
  RENEW_IN: 'Renew in ',
  END_IN: 'End in ',
  LEARN_MORE: 'Learn more about Opportunities',
} as const;

/**
 * `INFO_TEXT` is nested: the outer list holds paragraphs, each inner list the pieces of one
 * paragraph. In the second paragraph the days stand at the odd places, which `Paragraph` would
 * make bold. They are fixed text, not computed from anything.
 */
export const OPPORTUNITIES_TRIAL_END_MODAL = {
  MODAL_TITLE: 'Opportunities trial end',
  INFO_TEXT: [
    [
      'Thank you for participating in the Opportunities trial. The insights we received have been invaluable and will help us shape future improvements to our services.',
    ],
    [
      'You will no longer see new leads posted after ',
      'March 12th',
      ', but you can still apply to existing leads until ',
      'March 19th.',
    ],
    [
      "The trial gave you access to more leads in addition to your existing membership. While the Opportunities trial ends, your membership continues as usual, and you'll keep receiving leads through your Jobs area.",
    ],
  ],
} as const;

/**
 * `spendRows` takes the headers and subheaders of its rows from here. The tests compare the two
 * headers word for word, so rewording `CONFIRMED_SPEND` or `PENDING_SPEND` means changing them as
 * well.
 */
export const LEADS_SPEND = {
  LEADS_SPEND_HEADER: 'Track Opportunities leads spend',
  LEADS_SPEND_SUB_HEADER:
    'Opportunities leads are billed when homeowners respond to your interest in their jobs and share their contact details. These leads are included in your monthly invoice.',
  CONFIRMED_SPEND: 'Confirmed spend',
  CONTACT_DETAILS_RECEIVED: 'Leads with contact details received',
  PENDING_SPEND: 'Pending spend',
  AWAITING_CONTACT_DETAILS: "Leads awaiting homeowner's response",
  NO_SPEND: 'No spend to display for this month',
} as const;
