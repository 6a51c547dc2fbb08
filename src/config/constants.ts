/*
 * Holds the fixed values that the app shares: cache settings and keys, limits, messages, addresses
 * and phone numbers. Nearly all of it is plain data; `getHookState` alone computes something,
 * turning a loading flag and an error into one of the states declared here. What depends on the
 * edition is settled once, when the module loads.
 */
import { IS_IOS } from './edition';

// Server-state cache.
export const QUERY_CLIENT_DEFAULT_OPTIONS = { queries: { staleTime: 5 * 60 * 1000 } };
/**
 * Queries under the same key share one cache entry, so these strings must stay different from each
 * other.
 */
export const QUERY_KEY_HAS_RECENT_REVIEWS = 'hasRecentReviews';
export const QUERY_KEY_HAS_RECENT_PHOTOS = 'hasRecentPhotos';
export const QUERY_KEY_CATEGORIES = 'categories';
export const QUERY_KEY_REGIONS = 'regions';
export const QUERY_KEY_POSTCODE_AREAS = 'postcodeAreas';
export const QUERY_KEY_PRICING = 'pricing';
export const LEGACY_COMPANY_API_QUERY_KEY = 'legacyCompanyApi';

/**
 * Android keeps the user's notification settings by channel id, so a new id would mean a new
 * channel without them.
 */
export const NOTIFICATION_CHANNEL_ID = 'brindlewick';

// Limits and breakpoints.
/** Minutes in the background after which the next return starts a new app session. */
export const MAX_MINUTES_INACTIVE = 30;
export const MAX_SESSION_COUNT = 5;
export const MAX_SESSION_LENGTH = 60;
/** Bottom-tab labels follow the system's font scale only on windows wider than this. */
export const FONT_SCALING_BREAKPOINT = 412;
/** Below this width bottom-tab labels shrink while the jobs board is enabled. */
export const OPPORTUNITIES_FONT_SCALING_BREAKPOINT = 361;

// Messages that several screens show.
export const ERROR_MESSAGE_SESSION =
  "Sorry, there's a problem with your session.\n Try signing in again.";
export const JOBS_ERROR_MESSAGE = 'Error loading jobs data.';
export const NO_JOBS_TO_SHOW = 'No jobs to show';
export const NO_LEADS_TO_SHOW = 'No leads to show';
export const NO_CONTACT_DETAILS_FOR_REVIEW = 'No contact details to send review request';
export const REVIEWS_REVIEWING_REPLY = "We're processing your reply";
export const SOMETHING_WENT_WRONG = 'Sorry, something went wrong';
export const TRY_AGAIN = 'Please try again';

/** The states of a data hook that loads with a time-out; a ready hook has none. */
export enum HOOK_STATE {
  LOADING = 'loading',
  DATA_ERROR = 'data error',
  TIMED_OUT = 'timed out',
}

/**
 * Loading goes before an error, so an error left from an earlier try is not reported while the
 * next one runs. With neither, the result is undefined, which stands for ready. `TIMED_OUT` never
 * comes from here: the caller has to set it.
 */
export function getHookState(loading: boolean, error: unknown): HOOK_STATE | undefined {
  if (loading) return HOOK_STATE.LOADING;
  return error ? HOOK_STATE.DATA_ERROR : undefined;
}

/**
 * The membership gates compare a company's level with these values as exact text, so a change of
 * case or spacing here would stop affiliates from being recognised.
 */
export enum MEMBERSHIP_LEVEL_TYPE {
  AFFILIATE_MEMBER = 'Affiliate Member',
  DIRECTORY_MEMBER = 'Directory Member',
  WEBSITE_MEMBER = 'Website Member',
}

// Outside addresses.
export const DEEP_LINK_PREFIX = 'bwktraderapp://';
/**
 * Every edition but iOS gets the second address, the web one included.
 */
export const APP_STORE_URL = IS_IOS
  ? 'https://apps.example/ios/brindlewick-trader'
  : 'https://play.example/store/apps/details?id=example.bwk.trader';
/**
 * The same in every environment: `APP_ADDRESSES` lists it beside the configured addresses, so a
 * production link counts as the app's own in a test build too.
 */
export const PROD_WEB_URL = 'https://trader.brindlewick.example';
export const PUBLIC_WEBSITE_NAME = 'Brindlewick.example';
export const SIGN_UP_URL = 'https://www.brindlewick.example/join';
export const TERMS_AND_CONDITIONS_URL = 'https://www.brindlewick.example/terms';
export const PRIVACY_NOTICE_URL = 'https://www.brindlewick.example/privacy/members';
export const FAQ_URL = 'https://help.brindlewick.example/members';
export const HIRE_APPRENTICE_URL = 'https://apprentices.example/hire';
export const QUOTING_AND_INVOICING_FAQ_URL = 'https://help.brindlewick.example/quotes-and-invoices';
export const LEAD_PRICING_FAQ_URL = 'https://help.brindlewick.example/lead-pricing';
export const GIVE_FEEDBACK_URL = 'https://www.brindlewick.example/give-feedback';
export const REVIEWS_POLICY_URL = 'https://www.brindlewick.example/blog/notice-and-takedown/';
export const DIRECTORIES_CALLBACK_FORM_URL = 'https://forms.example/directory-callback';
/**
 * Ends where the search text begins. Encode that text before appending it: a raw `&` in "Hill &
 * Son" would end the query after "Hill".
 */
export const GOOGLE_MAPS_URL = 'https://www.google.com/maps/search/?api=1&query=';
/**
 * The phone numbers are text, as a number would lose the leading zero and the spaces.
 */
export const TEL_AVAILABILITY_NUMBER = '020 7946 0101';
export const TEL_CROSS_SALES = '020 7946 0102';
export const TEL_SALES_TEAM = '020 7946 0103';
export const TEL_IMAGE_REVIEW_NUMBER = '020 7946 0104';
export const TEL_RETENTION = '020 7946 0105';
export const TEL_MEMBERSHIP_EXP = '020 7946 0106';
export const PRIVACY_EMAIL = 'privacy@brindlewick.example';
export const MEMBERSHIP_ADVICE_EMAIL = 'advice@brindlewick.example';
export const MEMBERSHIP_EMAIL = 'membership@brindlewick.example';
