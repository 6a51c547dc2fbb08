/*
 * Gathers the routes of the features into one flat list, the registry that `createNavigationLinks`
 * splits into main and other routes. Some features are always in, some depend on flags, and some
 * build their routes from the flags or the navigation type passed to them. The order counts for
 * more than matching paths: `stateOfList` takes the first route of a `navGroup` as its list, so
 * another route of that group put before it would change where the way back from a link leads.
 */
import type { MainNavigationType, NavigationFlags, RouteItem } from '@/navigation';
import { accreditationsRoutes } from '@/screens/Accreditations/routes';
import { advertiseInADirectoryRoutes } from '@/screens/AdvertiseInADirectory/routes';
import { campaignsRoutes } from '@/screens/Campaigns/routes';
import { demoRoutes } from '@/screens/Demo/routes';
import { createInboxRoutes } from '@/screens/Inbox/routes';
import { dashboardRoutes } from '@/screens/Insights/routes';
import { insuranceRoutes } from '@/screens/Insurance/routes';
import { invoicesRoutes } from '@/screens/Invoices/routes';
import { jobsRoutes } from '@/screens/Jobs/routes';
import { labsRoutes } from '@/screens/Labs/routes';
import { marketingPreferencesRoutes } from '@/screens/MarketingPreferences/routes';
import {
  loginDetailsRoutes,
  marketingMaterialsRoutes,
  offersAndDiscountsRoutes,
  paymentsRoutes,
  usefulDocumentsRoutes,
  whistleblowerRoutes,
} from '@/screens/MemberPages/routes';
import { createMoreLinksRoutes } from '@/screens/More/routes';
import { myMembershipRoutes } from '@/screens/MyMembership/routes';
import { notificationPreferencesRoutes } from '@/screens/NotificationPreferences/routes';
import {
  createJobsBoardRoutes,
  opportunitiesLeadsSpendRoutes,
} from '@/screens/Opportunities/routes';
import { overrideFeatureFlagsRoutes } from '@/screens/OverrideFeatureFlags/routes';
import { pageNotFoundRoutes } from '@/screens/PageNotFound/routes';
import { photosRoutes } from '@/screens/Photos/routes';
import { privacyPreferencesRoutes } from '@/screens/PrivacyPreferences/routes';
import { createProfileRoutes } from '@/screens/Profile/routes';
import { quotesRoutes } from '@/screens/Quotes/routes';
import { reviewsRoutes } from '@/screens/Reviews/routes';
import { createSubcontractingRoutes } from '@/screens/Subcontracting/routes';

/**
 * An empty list spreads to nothing, so routes that are turned off are missing from the registry,
 * and `createNavigationLinks` passes them neither to the navigators nor to the linking. Conditions
 * can join flags: campaigns need both `enablePPLExperience` and `enableCampaigns`, while the
 * membership routes need the first to be off, so a member never has both features at once.
 */
const when = (isEnabled: boolean, routes: RouteItem[]) => (isEnabled ? routes : []);

/** Every screen that this member may open, feature by feature. */
export const generateGlobalRoutes = (
  mainNavType: MainNavigationType,
  flags: NavigationFlags,
): RouteItem[] => [
  ...when(flags.enableQuotes, quotesRoutes),
  ...createJobsBoardRoutes(flags.enableJobsBoard, flags.enableJobsBoardPullPPL),
  ...createMoreLinksRoutes(mainNavType),
  ...accreditationsRoutes,
  ...advertiseInADirectoryRoutes,
  ...dashboardRoutes,
  ...when(flags.enablePPLExperience && flags.enableCampaigns, campaignsRoutes),
  ...demoRoutes,
  ...insuranceRoutes,
  ...invoicesRoutes,
  ...jobsRoutes,
  ...loginDetailsRoutes,
  ...marketingMaterialsRoutes,
  ...marketingPreferencesRoutes,
  ...when(!flags.enablePPLExperience, myMembershipRoutes),
  ...notificationPreferencesRoutes,
  ...offersAndDiscountsRoutes,
  ...when(flags.enableJobsBoard && flags.enableJobsBoardSpending, opportunitiesLeadsSpendRoutes),
  ...paymentsRoutes,
  ...photosRoutes,
  ...privacyPreferencesRoutes,
  ...createProfileRoutes(flags.enablePPLExperience),
  ...createInboxRoutes(flags.enableChatExperience),
  ...reviewsRoutes(flags.enableChatExperience),
  ...createSubcontractingRoutes(flags.enableSubcontracting),
  ...usefulDocumentsRoutes,
  ...whistleblowerRoutes,
  ...labsRoutes,
  ...overrideFeatureFlagsRoutes,
  // Matches every path, so it stays last.
  ...pageNotFoundRoutes,
];
