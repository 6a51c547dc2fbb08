import {
  AVAILABILITY_SCREEN,
  PROFILE_DESCRIPTION_SCREEN,
  PROFILE_SCREEN,
  PROFILE_SERVICES_SCREEN,
  SEARCH_CATEGORIES_SCREEN,
  WORK_LOCATIONS_SCREEN,
  WORK_RADIUS_SCREEN,
} from '@/config';
import { lazyScreen, type RouteItem } from '@/navigation';

const Profile = lazyScreen(async () => (await import('./descriptionScreens')).Profile);
const ProfileDescription = lazyScreen(
  async () => (await import('./descriptionScreens')).ProfileDescription,
);
const Services = lazyScreen(async () => (await import('./Services/Services')).Services);
const Availability = lazyScreen(
  async () => (await import('./Availability/Availability')).Availability,
);
const DisableWorkRadiusScreen = lazyScreen(
  async () => (await import('./WorkArea/DisableWorkRadiusScreen')).DisableWorkRadiusScreen,
);
const SearchCategories = lazyScreen(
  async () => (await import('./SearchCategories/SearchCategories')).SearchCategories,
);
const WorkLocations = lazyScreen(
  async () => (await import('./WorkArea/WorkLocations')).WorkLocations,
);

const navGroup = 'profile';

/** Pay-per-lead members set their work area and categories in their campaigns. */
export const createProfileRoutes = (isPayPerLead: boolean): RouteItem[] => [
  { key: 'profile', name: PROFILE_SCREEN, component: Profile, path: 'profile', navGroup },
  {
    key: 'profile_description',
    name: PROFILE_DESCRIPTION_SCREEN,
    component: ProfileDescription,
    path: 'profile/description',
    navGroup,
  },
  {
    key: 'profile_services',
    name: PROFILE_SERVICES_SCREEN,
    component: Services,
    path: 'profile/services',
    navGroup,
  },
  {
    key: 'profile_availability',
    name: AVAILABILITY_SCREEN,
    component: Availability,
    path: 'profile/availability',
    navGroup,
  },
  ...(isPayPerLead
    ? []
    : [
        {
          key: 'profile_work_radius',
          name: WORK_RADIUS_SCREEN,
          component: DisableWorkRadiusScreen,
          path: 'profile/work-radius',
          navGroup,
        },
        {
          key: 'search_categories',
          name: SEARCH_CATEGORIES_SCREEN,
          component: SearchCategories,
          path: 'profile/search-categories',
          navGroup,
        },
      ]),
  {
    key: 'work_locations',
    name: WORK_LOCATIONS_SCREEN,
    component: WorkLocations,
    path: 'profile/work-locations',
    navGroup,
  },
];
