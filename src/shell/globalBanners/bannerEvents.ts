/**
 * Names of the telemetry events, three for each banner: viewed, clicked and dismissed. The banner
 * definitions pair them with their banners, and useGlobalBanners logs them. Tests compare the
 * literal strings, so a new value has to be changed there as well.
 */
export const REMOTE_CONFIG_BANNER_VIEWED = 'remote_config_banner_viewed';
export const REMOTE_CONFIG_BANNER_CLICKED = 'remote_config_banner_clicked';
export const REMOTE_CONFIG_BANNER_DISMISSED = 'remote_config_banner_dismissed';

export const OPTIMISE_BANNER_PLI_EXPIRED_VIEWED = 'optimise_banner_pli_expired_viewed';
export const OPTIMISE_BANNER_PLI_EXPIRED_CLICKED = 'optimise_banner_pli_expired_clicked';
export const OPTIMISE_BANNER_PLI_EXPIRED_DISMISSED = 'optimise_banner_pli_expired_dismissed';

/**
 * These belong to USER_DEFERRED_REJECTED_PLI_BANNER, which stands for a rejected upload and an
 * unknown status as well as for no active policy.
 */
export const OPTIMISE_BANNER_NO_PLI_VIEWED = 'optimise_banner_no_pli_viewed';
export const OPTIMISE_BANNER_NO_PLI_CLICKED = 'optimise_banner_no_pli_clicked';
export const OPTIMISE_BANNER_NO_PLI_DISMISSED = 'optimise_banner_no_pli_dismissed';

export const OPTIMISE_BANNER_NO_PHOTOS_VIEWED = 'optimise_banner_no_photos_viewed';
export const OPTIMISE_BANNER_NO_PHOTOS_CLICKED = 'optimise_banner_no_photos_clicked';
export const OPTIMISE_BANNER_NO_PHOTOS_DISMISSED = 'optimise_banner_no_photos_dismissed';

export const OPTIMISE_BANNER_NO_REVIEWS_VIEWED = 'optimise_banner_no_reviews_viewed';
export const OPTIMISE_BANNER_NO_REVIEWS_CLICKED = 'optimise_banner_no_reviews_clicked';
export const OPTIMISE_BANNER_NO_REVIEWS_DISMISSED = 'optimise_banner_no_reviews_dismissed';
