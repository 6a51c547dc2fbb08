/*
 * Holds the fixed content of the banners: texts, target screen, the routes that hide them and the
 * events they log. Whether a banner applies is decided in useEligibleBanners, and useGlobalBanners
 * matches the two by id, hides banners by route and turns the rest into props with handlers. A new
 * banner therefore needs an entry in ALL_BANNERS and a condition in useEligibleBanners.
 */
import {
  INSURANCE_SCREEN,
  JOBS_SCREEN,
  PHOTOS_SCREEN,
  REVIEWS_REQUEST,
  REVIEWS_REVIEWERS,
  REVIEWS_SCREEN,
  type ScreenTarget,
} from '@/config';
import * as events from './bannerEvents';

export interface Banner {
  /**
   * Also the key under which the member's last action is stored, so a changed id makes earlier
   * dismissals count for nothing.
   */
  id: string;
  badge?: string;
  primaryLabel: string;
  desktopLabel?: string;
  secondaryLabel?: string;
  buttonText: string;
  /**
   * Spread into the arguments of navigate: a screen and, if need be, its params. Without it a
   * press only logs the event and puts the banner away.
   */
  navigationRoute?: ScreenTarget;
  /** Where the banner would tell the member what the screen already shows. */
  excludedRoutes: string[];
  /** A tab of an excluded screen that shows the banner all the same. */
  includedTab?: string;
  viewedEvent: string;
  /**
   * Logged on a press, whether or not the member then finishes what the banner asks for.
   */
  convertedEvent: string;
  dismissedEvent: string;
}

/** Its label comes from the remote configuration. */
export const BASE_REMOTE_CONFIG_BANNER: Banner = {
  id: 'REMOTE_CONFIG_BANNER',
  primaryLabel: '',
  buttonText: '',
  excludedRoutes: [],
  viewedEvent: events.REMOTE_CONFIG_BANNER_VIEWED,
  convertedEvent: events.REMOTE_CONFIG_BANNER_CLICKED,
  dismissedEvent: events.REMOTE_CONFIG_BANNER_DISMISSED,
};

/**
 * Never eligible together with the next banner, because one insurance status decides between them.
 */
export const USER_EXPIRED_PLI_BANNER: Banner = {
  id: 'USER_EXPIRED_PLI_BANNER',
  badge: 'Important',
  primaryLabel:
    'Your **Public Liability Insurance** has **expired** - you could be missing out on leads.',
  desktopLabel:
    "You're likely missing out on leads as your **Public Liability Insurance** has expired. Members with up-to-date PLI get at least 25% more enquiries.",
  secondaryLabel: 'Have active PLI?',
  buttonText: 'Update now',
  navigationRoute: [INSURANCE_SCREEN],
  excludedRoutes: [INSURANCE_SCREEN],
  viewedEvent: events.OPTIMISE_BANNER_PLI_EXPIRED_VIEWED,
  convertedEvent: events.OPTIMISE_BANNER_PLI_EXPIRED_CLICKED,
  dismissedEvent: events.OPTIMISE_BANNER_PLI_EXPIRED_DISMISSED,
};

/**
 * Shares its screen with the banner above but has its own id, so dismissing one doesn't hold back
 * the other.
 */
export const USER_DEFERRED_REJECTED_PLI_BANNER: Banner = {
  id: 'USER_DEFERRED_REJECTED_PLI_BANNER',
  badge: 'Important',
  primaryLabel:
    'We still need your **Public Liability Insurance**. Act now to avoid impacting your search visibility.',
  desktopLabel:
    "Upload your **Public Liability Insurance** to avoid impacting your search visibility. If you don't upload your PLI your business won't appear in Brindlewick search results.",
  secondaryLabel: 'Have valid PLI?',
  buttonText: 'Update now',
  navigationRoute: [INSURANCE_SCREEN],
  excludedRoutes: [INSURANCE_SCREEN],
  viewedEvent: events.OPTIMISE_BANNER_NO_PLI_VIEWED,
  convertedEvent: events.OPTIMISE_BANNER_NO_PLI_CLICKED,
  dismissedEvent: events.OPTIMISE_BANNER_NO_PLI_DISMISSED,
};

export const USER_NO_PHOTOS_BANNER: Banner = {
  id: 'USER_NO_PHOTOS_BANNER',
  badge: 'Important',
  primaryLabel:
    "You're missing **photos**. Upload examples of your best work to impress potential customers.",
  desktopLabel:
    "You're missing **photos**. Showcase your work and impress potential customers by uploading some more photos to gallery. It's simple and easy to do!",
  buttonText: 'Upload photos',
  navigationRoute: [PHOTOS_SCREEN],
  excludedRoutes: [PHOTOS_SCREEN],
  viewedEvent: events.OPTIMISE_BANNER_NO_PHOTOS_VIEWED,
  convertedEvent: events.OPTIMISE_BANNER_NO_PHOTOS_CLICKED,
  dismissedEvent: events.OPTIMISE_BANNER_NO_PHOTOS_DISMISSED,
};

/**
 * Routes ['Tabs', 'Reviews', 'Reviewers'] show this banner, since the included tab outweighs the
 * excluded screen. With 'Request' as the last entry it is hidden, as that is where its button
 * leads.
 */
export const USER_NO_REVIEWS_BANNER: Banner = {
  id: 'USER_NO_REVIEWS_BANNER',
  badge: 'Important',
  primaryLabel:
    "Your search position is being impacted as you haven't had any **reviews** in the **last 6 months**.",
  desktopLabel:
    "Your position in search is being impacted as you haven't had any **reviews** in the **last 6 months**. Getting regular reviews is great for your profile, building your reputation and credibility.",
  buttonText: 'Collect a review',
  navigationRoute: [REVIEWS_SCREEN, { screen: REVIEWS_REQUEST }],
  excludedRoutes: [REVIEWS_SCREEN, JOBS_SCREEN],
  includedTab: REVIEWS_REVIEWERS,
  viewedEvent: events.OPTIMISE_BANNER_NO_REVIEWS_VIEWED,
  convertedEvent: events.OPTIMISE_BANNER_NO_REVIEWS_CLICKED,
  dismissedEvent: events.OPTIMISE_BANNER_NO_REVIEWS_DISMISSED,
};

/** In order of importance: the first that applies is shown. */
export const ALL_BANNERS = [
  BASE_REMOTE_CONFIG_BANNER,
  USER_EXPIRED_PLI_BANNER,
  USER_DEFERRED_REJECTED_PLI_BANNER,
  USER_NO_PHOTOS_BANNER,
  USER_NO_REVIEWS_BANNER,
];

/**
 * The ids that can be offered at all; a banner missing here is never shown. The order on the
 * screen follows the list in useEligibleBanners, so the two lists should be kept in the same
 * order.
 */
export const ALL_BANNER_KEYS = ALL_BANNERS.map(({ id }) => id);

/**
 * Stored as the member's last action. canOffer asks only whether there is an entry, so both values
 * hold a banner back for the same time.
 */
export const LastBannerAction = { Dismissed: 'DISMISSED', Converted: 'CONVERTED' } as const;
