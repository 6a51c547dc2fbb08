/*
 * Registers the directory advertising page for navigation and imports its module only when the
 * route's lazy loader runs.
 */
import { ADVERTISE_IN_A_DIRECTORY_SCREEN } from '@/config';
import { lazyScreen, type RouteItem } from '@/navigation';

export const advertiseInADirectoryRoutes: RouteItem[] = [
  {
    key: 'advertise_in_a_directory',
    name: ADVERTISE_IN_A_DIRECTORY_SCREEN,
    component: lazyScreen(
      async () => (await import('./AdvertiseInADirectory')).AdvertiseInADirectory,
    ),
    path: 'advertise-directory',
  },
];
