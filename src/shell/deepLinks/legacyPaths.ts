import {
  ACCREDITATIONS_SCREEN,
  ADVERTISE_IN_A_DIRECTORY_SCREEN,
  ALL_JOBS,
  INSIGHTS_SCREEN,
  INSURANCE_SCREEN,
  MY_MEMBERSHIP_SCREEN,
  OFFERS_AND_DISCOUNTS_SCREEN,
  ORDER_MARKETING_MATERIALS_SCREEN,
  PAY_BRINDLEWICK_SCREEN,
  PHOTOS_SCREEN,
  PROFILE_DESCRIPTION_SCREEN,
  PROFILE_SCREEN,
  REVIEWS_OVERVIEW,
  USEFUL_DOCUMENTS_SCREEN,
  WHISTLEBLOWER_SCREEN,
  WORK_RADIUS_SCREEN,
} from '@/config';

const legacyPaths = new Map([
  ['company-logo', '/profile'],
  ['contact-preferences', '/marketing-preferences'],
  ['manage-albums', '/photos'],
  ['my-feedback', '/reviews/overview'],
  ['my-locations', 'profile/work-radius'],
  ['my-profile-page', '/profile'],
  ['my-stats', '/insights'],
  ['pay-brindlewick', '/payments'],
  ['profile-text', '/profile/description'],
  ['useful-documents', '/useful-documents'],
  ['vetting-information', '/accreditations'],
  ['whistle-blower', '/whistleblower'],
  ['work-alert', '/jobs/all'],
  ['work-area', 'profile/work-radius'],
  ['dashboard', ''],
  ['messages', '/jobs/all'],
  ['stats', '/insights'],
  ['welcome', '/login'],
]);

/** Where the pages of the jobs board lead members who don't have it. */
const jobsBoardPaths = new Map([
  ['opportunities', 'jobs'],
  ['opportunities/help', 'jobs'],
]);

/** The names that pushes use for some screens. */
const webOfficeScreens = new Map([
  ['advertise-directory', ADVERTISE_IN_A_DIRECTORY_SCREEN],
  ['affiliate-upsell', MY_MEMBERSHIP_SCREEN],
  ['company-logo', PROFILE_SCREEN],
  ['manage-albums', PHOTOS_SCREEN],
  ['marketing-materials', ORDER_MARKETING_MATERIALS_SCREEN],
  ['my-details', PROFILE_SCREEN],
  ['my-feedback', REVIEWS_OVERVIEW],
  ['pay-brindlewick', PAY_BRINDLEWICK_SCREEN],
  ['profile-text', PROFILE_DESCRIPTION_SCREEN],
  ['useful-documents', USEFUL_DOCUMENTS_SCREEN],
  ['vetting-information', ACCREDITATIONS_SCREEN],
  ['where-you-work', WORK_RADIUS_SCREEN],
  ['work-alert', ALL_JOBS],
  ['dash', INSIGHTS_SCREEN],
  ['insurance', INSURANCE_SCREEN],
  ['membership', MY_MEMBERSHIP_SCREEN],
  ['offers', OFFERS_AND_DISCOUNTS_SCREEN],
  ['whistleblower', WHISTLEBLOWER_SCREEN],
]);

const toKey = (path: string) => path.replace(/^\//, '').toLowerCase();

export const mapLegacyPath = (path: string) => legacyPaths.get(toKey(path));
export const mapJobsBoardPath = (path: string) => jobsBoardPaths.get(toKey(path));
export const mapWebOfficeScreen = (key: string) => webOfficeScreens.get(key);

/** Old links to the mobile site have an "m" in front. */
export const stripMobilePrefixFromPath = (path: string) => path.replace(/^(\/?)m\//, '$1');
