import { ADVERTISE_IN_A_DIRECTORY_SCREEN } from '@/config';
import type { RouteItem } from '@/navigation';
import { NotInThisVersion } from '@/screens/NotInThisVersion';

export const advertiseInADirectoryRoutes: RouteItem[] = [
  {
    key: 'advertise_in_a_directory',
    name: ADVERTISE_IN_A_DIRECTORY_SCREEN,
    component: NotInThisVersion,
    path: 'advertise-directory',
  },
];
