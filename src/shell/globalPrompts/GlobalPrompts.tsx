/*
 * Keeps the app icon's badge in step with the company's unread count, asks for push permission on
 * mount, and mounts the prompts. They share no state here, so their order in the tree ranks
 * nothing.
 */
import { useEffect } from 'react';
import { requestPushNotificationsPermission, setBadgeCount } from '@/services/push';
import { useCompanyContext } from '@/session';
import { AppReviewScore } from './appReview/AppReviewScore';
import { NewFeatureDashboardNoticeModal } from './featureNotices/NewFeatureDashboardNoticeModal';
import { NewFeatureQuotesNoticeModal } from './featureNotices/NewFeatureQuotesNoticeModal';
import { BetaInformationModal } from './labsInvitation/BetaInformationModal';

function useUpdateUnreadJobsBadgeCount() {
  const unread = useCompanyContext().companyV2?.leadCounters?.unread;

  useEffect(() => {
    // Zero passes this check and reaches the badge; only a count that hasn't loaded is skipped.
    if (unread !== undefined) setBadgeCount(unread);
  }, [unread]);
}

/** What the app may ask or tell its members on any screen. Each prompt decides when to show. */
export function GlobalPrompts() {
  useUpdateUnreadJobsBadgeCount();

  useEffect(() => {
    // A rejected request is dropped, so it can't surface as an unhandled rejection.
    requestPushNotificationsPermission().catch(() => {});
  }, []);

  return (
    <>
      <NewFeatureQuotesNoticeModal />
      <NewFeatureDashboardNoticeModal />
      <AppReviewScore />
      <BetaInformationModal />
    </>
  );
}
