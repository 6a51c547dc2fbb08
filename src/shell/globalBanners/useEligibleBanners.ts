/*
 * Checks the remote configuration, insurance status, albums and reviews, and returns the banners
 * whose condition holds. It knows nothing of dismissals or routes, which useGlobalBanners applies
 * to the result.
 */
import { DocStatusType } from '@bwk/kit';
import { getPliStatus, useInsurance } from '@/screens/Insurance';
import { useToday } from '@/services/clock';
import { useCompanyContext } from '@/session';
import { useRemoteConfigBoolean, useRemoteConfigString } from '@/state';
import {
  BASE_REMOTE_CONFIG_BANNER,
  type Banner,
  USER_DEFERRED_REJECTED_PLI_BANNER,
  USER_EXPIRED_PLI_BANNER,
  USER_NO_PHOTOS_BANNER,
  USER_NO_REVIEWS_BANNER,
} from './banners';

/**
 * Statuses that count as having no insurance; an expired policy has its own banner.
 */
const MISSING_PLI = [
  DocStatusType.NO_ACTIVE_POLICY,
  DocStatusType.UPLOAD_REJECTED,
  DocStatusType.UNKNOWN,
];

/** The banners whose reason holds now, most important first. */
export function useEligibleBanners(hasRecentReviews: boolean | null): Banner[] {
  const announcement = useRemoteConfigString('remote_banner_label');
  const isPliOn = useRemoteConfigBoolean('enable_banner_pli');
  const isPhotosOn = useRemoteConfigBoolean('enable_banner_no_photos');
  const isReviewsOn = useRemoteConfigBoolean('enable_banner_no_reviews');
  const pliStatus = getPliStatus(useInsurance().insuranceData, useToday());
  // Undefined without company data or albums, which counts as having no photos.
  const hasPhotos = useCompanyContext().companyV2?.albums?.some(album => album.imageCount > 0);

  // The order here is the order of display. The announcement is a copy with its label filled in,
  // so the shared constant stays unchanged. Reviews are compared with false because null means not
  // yet known.
  const banners: [isEligible: boolean, Banner][] = [
    [announcement !== '', { ...BASE_REMOTE_CONFIG_BANNER, primaryLabel: announcement }],
    [isPliOn && pliStatus === DocStatusType.EXPIRED, USER_EXPIRED_PLI_BANNER],
    [isPliOn && MISSING_PLI.includes(pliStatus), USER_DEFERRED_REJECTED_PLI_BANNER],
    [isPhotosOn && !hasPhotos, USER_NO_PHOTOS_BANNER],
    [isReviewsOn && hasRecentReviews === false, USER_NO_REVIEWS_BANNER],
  ];
  return banners.filter(([isEligible]) => isEligible).map(([, banner]) => banner);
}
