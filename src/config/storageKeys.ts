// Keys of the device store. All values are texts. Those that end with the session are listed with the sign-out.
/** Identity-server access token. */
export const STORAGE_KEY_ACCESS_TOKEN = '@BWK_TRADE_APP_AUTH_ACCESS_TOKEN';
/** Identity-server refresh token. */
export const STORAGE_KEY_REFRESH_TOKEN = '@BWK_TRADE_APP_AUTH_REFRESH_TOKEN';
/** JSON text of the privacy preferences. */
export const STORAGE_KEY_TRACKING_PREF = '@BWK_TRADE_TRACKING_PREF';
/** Analytics device id, a version-4 UUID. */
export const STORAGE_KEY_DEVICE_ID = '@BWK_TRADE_APP_DEVICE_ID';
/** Current app session id, a version-4 UUID. */
export const STORAGE_KEY_SESSION_ID = '@BWK_TRADE_APP_SESSION_ID';
/** Number of app sessions, decimal digits. */
export const STORAGE_KEY_SESSION_COUNT = 'sessionCount';
/** Last move to the background, a date-and-time text to the second with time zone. */
export const STORAGE_KEY_BACKGROUND_DATE_TIME = 'backgroundDateTime';
/** Last registered push token. */
export const STORAGE_KEY_FCM_TOKEN = '@BWK_TRADE_FCM_TOKEN';
/** Cached engagement-service external id. */
export const STORAGE_KEY_BRAZE_EXTERNAL_ID = '@BWK_BRAZE_EXTERNAL_ID';
/** ISO 8601 time of the last dashboard rebuild request. */
export const STORAGE_KEY_DASHBOARD_LAST_FETCHED_AT = '@BWK_TRADE_DASHBOARD_LAST_FETCHED_AT';
/** "true" or "false": whether Insights is the first tab. */
export const STORAGE_KEY_SHOW_INSIGHTS_AS_INITIAL_TAB = 'shouldShowInsightsAsInitialTab';
/** UTC date (ISO 8601, day only) the optimisation banners were last shown. */
export const BANNER_LAST_SEEN_DATE = 'BANNER_LAST_SEEN_DATE';
/** JSON object, banner id to the member's last action on it. */
export const BANNER_LAST_ACTION = 'BANNER_LAST_ACTION';
/** "true" once the quotes and invoices new-feature notice was closed. */
export const STORAGE_KEY_QUOTES_FEATURE_NOTICE_VIEWED = 'quotesAndInvoicesFeatureNoticedViewed';
/** "true" once the insights new-feature notice was closed. */
export const STORAGE_KEY_DASHBOARD_FEATURE_NOTICE_VIEWED = 'dashboardFeatureNoticedViewed';
/** "true" once the quotes and invoices guide was shown. */
export const STORAGE_KEY_QUOTESANDINVOICES_GUIDE_VIEWED = 'quotesAndInvoicesGuideViewed';
/** "true" once the chat guide was shown. */
export const STORAGE_KEY_CHAT_GUIDE_VIEWED = 'chatGuideViewed';
/** JSON array of the ids of the jobs-board jobs the member has opened. */
export const STORAGE_KEY_JOBS_BOARD_VIEWED_JOBS = 'jobsBoardViewedJobs';
/** Key prefix (prefix, ":", job id): the reason chosen in that job's decline survey, until the survey is submitted. */
export const STORAGE_KEY_JOB_SURVEY_DATA = 'declineReasonForJobId';
/** Key prefix, formed the same way: the survey's free other-reason text; removed when emptied or submitted. */
export const STORAGE_KEY_JOB_SURVEY_OTHER_REASON_TEXT = 'declineOtherReasonForJobId';
// The next seven are key prefixes (prefix, ":", company id).
/** "true" once the reviews to-do was seen done. */
export const STORAGE_KEY_ONBOARDING_ITEM_COMPLETION_REVIEW = 'onboardingItemCompletionReview';
/** "true" once the quote to-do was seen done; its presence also counts as a quote created. */
export const STORAGE_KEY_ONBOARDING_ITEM_COMPLETION_QUOTE = 'onboardingItemCompletionQuote';
/** "true" once the profile-description to-do was seen done. */
export const STORAGE_KEY_ONBOARDING_ITEM_COMPLETION_DESCRIPTION =
  'onboardingItemCompletionDescription';
/** "true" once the insurance to-do was seen done. */
export const STORAGE_KEY_ONBOARDING_ITEM_COMPLETION_PLI = 'onboardingItemCompletionPLI';
/** "true" once the photos to-do was seen done. */
export const STORAGE_KEY_ONBOARDING_ITEM_COMPLETION_PHOTOS = 'onboardingItemCompletionPhotos';
/** "true" once the accreditations to-do was seen done. */
export const STORAGE_KEY_ONBOARDING_ITEM_COMPLETION_ACCREDS = 'onboardingItemCompletionAccreds';
/** "true" once the in-life optimisation widget was shown; "false" once its completion message was dismissed. */
export const STORAGE_KEY_IN_SHOW_LIFE_OPTIMISATION_COMPLETED = 'inLifeOptimisationWidgetCompleted';
/** "true" once the profile was left for the first time: its drag-and-drop hint has been seen. */
export const STORAGE_KEY_PROFILE_PICTURE_HINT_SHOWN_CONFIG =
  '@BWK_PROFILE_PICTURE_HINT_SHOWN_CONFIG';
