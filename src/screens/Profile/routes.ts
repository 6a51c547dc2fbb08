import {
  AVAILABILITY_SCREEN,
  PROFILE_DESCRIPTION_SCREEN,
  PROFILE_SCREEN,
  PROFILE_SERVICES_SCREEN,
  SEARCH_CATEGORIES_SCREEN,
  WORK_LOCATIONS_SCREEN,
  WORK_RADIUS_SCREEN,
} from '@/config';
import type { RouteItem } from '@/navigation';
import { NotInThisVersion } from '@/screens/NotInThisVersion';

const component = NotInThisVersion;
const navGroup = 'profile';

/** Pay-per-lead members set their work area and categories in their campaigns. */
export const createProfileRoutes = (isPayPerLead: boolean): RouteItem[] => [
  { key: 'profile', name: PROFILE_SCREEN, component, path: 'profile', navGroup },
  {
    key: 'profile_description',
    name: PROFILE_DESCRIPTION_SCREEN,
    component,
    path: 'profile/description',
    navGroup,
  },
  {
    key: 'profile_services',
    name: PROFILE_SERVICES_SCREEN,
    component,
    path: 'profile/services',
    navGroup,
  },
  {
    key: 'profile_availability',
    name: AVAILABILITY_SCREEN,
    component,
    path: 'profile/availability',
    navGroup,
  },
  ...(isPayPerLead
    ? []
    : [
        {
          key: 'profile_work_radius',
          name: WORK_RADIUS_SCREEN,
          component,
          path: 'profile/work-radius',
          navGroup,
        },
        {
          key: 'search_categories',
          name: SEARCH_CATEGORIES_SCREEN,
          component,
          path: 'profile/search-categories',
          navGroup,
        },
      ]),
  {
    key: 'work_locations',
    name: WORK_LOCATIONS_SCREEN,
    component,
    path: 'profile/work-locations',
    navGroup,
  },
];
