import {
  JOBS_BOARD_DETAILS_SCREEN,
  JOBS_BOARD_HELP_SCREEN,
  JOBS_BOARD_SCREEN,
  OPPORTUNITIES_LEADS_SPEND_SCREEN,
} from '@/config';
import type { RouteItem } from '@/navigation';
import { NotInThisVersion } from '@/screens/NotInThisVersion';

const component = NotInThisVersion;
const navGroup = 'jobs-board';

export const JOBS_BOARD = { NEW: 'new', AWAITING_RESPONSE: 'awaiting response' };

/** The help screen depends on whether the member sees lead prices. */
export function createJobsBoardRoutes(isEnabled: boolean, _hasLeadPrices: boolean): RouteItem[] {
  if (!isEnabled) return [];
  return [
    {
      key: 'jobs_board',
      name: JOBS_BOARD_SCREEN,
      component,
      path: 'opportunities',
      paths: { [JOBS_BOARD.NEW]: 'new', [JOBS_BOARD.AWAITING_RESPONSE]: 'awaiting-response' },
      navGroup,
      iconName: 'calendar-check-fill',
    },
    {
      key: 'jobs_board_details',
      name: JOBS_BOARD_DETAILS_SCREEN,
      component,
      path: 'opportunities/:id',
      navGroup,
    },
    {
      key: 'jobs_board_help',
      name: JOBS_BOARD_HELP_SCREEN,
      component,
      path: 'opportunities/help',
      navGroup,
    },
  ];
}

export const opportunitiesLeadsSpendRoutes: RouteItem[] = [
  {
    key: 'opportunities_leads_spend',
    name: OPPORTUNITIES_LEADS_SPEND_SCREEN,
    component,
    path: 'opportunities-leads-spend',
  },
];
