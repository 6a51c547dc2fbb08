import { useToday } from '@/services/clock';
import { useCompanyContext } from '@/session';
import { useHasRecentPhoto, useHasRecentReviews } from './recentActivity';

export interface InLifeOptimisationData {
  hasRecentReviews: boolean;
  hasRecentPhoto: boolean;
  hasActivePLI: boolean;
  hasCoverImage: boolean;
  /** The cover image does not count. */
  userIsOptimised: boolean;
}

/** How fresh the member's public profile is; null until all of it is known. */
export function useInLifeOptimisation(): InLifeOptimisationData | null {
  const details = useCompanyContext().companyV2?.details;
  const hasRecentPhoto = useHasRecentPhoto();
  const hasRecentReviews = useHasRecentReviews();
  const now = useToday();

  if (hasRecentPhoto === null || hasRecentReviews === null) return null;
  const policyExpiryDate = details?.pli?.policyExpiryDate;
  const hasActivePLI = !!policyExpiryDate && now < policyExpiryDate;
  return {
    hasRecentReviews,
    hasRecentPhoto,
    hasActivePLI,
    hasCoverImage: !!details?.heroBanner?.imageId,
    userIsOptimised: hasRecentPhoto && hasActivePLI && hasRecentReviews,
  };
}
