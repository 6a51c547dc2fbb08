/*
 * Describes the navigation entries of the jobs board and of the leads spend screen. Each screen's
 * module is imported through `lazyScreen`, and the functions given to it pick a named export. The
 * board's routes are built on request from two flags, while the spend route is a plain constant
 * that neither flag touches.
 */
import {
  JOBS_BOARD_DETAILS_SCREEN,
  JOBS_BOARD_HELP_SCREEN,
  JOBS_BOARD_SCREEN,
  OPPORTUNITIES_LEADS_SPEND_SCREEN,
} from '@/config';
import { lazyScreen, type RouteItem } from '@/navigation';
import { AWAITING_RESPONSE_TAB, NEW_TAB } from './Board/tabNames';

/**
 * Made once, outside the function, so that building the routes again hands the navigator the same
 * components instead of new ones, which React would mount afresh.
 */
const JobsBoard = lazyScreen(async () => (await import('./Board/JobsBoard')).JobsBoard);
const JobDetails = lazyScreen(async () => (await import('./Details/JobDetails')).JobDetails);
const HelpScreenPPL = lazyScreen(async () => (await import('./Help/HelpScreen')).HelpScreenPPL);
const HelpScreenNonPPL = lazyScreen(
  async () => (await import('./Help/HelpScreen')).HelpScreenNonPPL,
);

const navGroup = 'jobs-board';

/** The help screen depends on whether the member sees lead prices. */
export function createJobsBoardRoutes(isEnabled: boolean, hasLeadPrices: boolean): RouteItem[] {
  // An empty list lets the caller spread the result without a check.
  if (!isEnabled) return [];
  return [
    {
      key: 'jobs_board',
      name: JOBS_BOARD_SCREEN,
      component: JobsBoard,
      path: 'opportunities',
      paths: { [NEW_TAB]: 'new', [AWAITING_RESPONSE_TAB]: 'awaiting-response' },
      navGroup,
      iconName: 'calendar-check-fill',
    },
    {
      key: 'jobs_board_details',
      name: JOBS_BOARD_DETAILS_SCREEN,
      component: JobDetails,
      path: 'opportunities/:id',
      navGroup,
    },
    {
      key: 'jobs_board_help',
      name: JOBS_BOARD_HELP_SCREEN,
      component: hasLeadPrices ? HelpScreenPPL : HelpScreenNonPPL,
      path: 'opportunities/help',
      navGroup,
    },
  ];
}

export const opportunitiesLeadsSpendRoutes: RouteItem[] = [
  {
    key: 'opportunities_leads_spend',
    name: OPPORTUNITIES_LEADS_SPEND_SCREEN,
    component: lazyScreen(
      async () => (await import('./LeadsSpend/OpportunitiesLeadsSpend')).OpportunitiesLeadsSpend,
    ),
    path: 'opportunities-leads-spend',
  },
];
