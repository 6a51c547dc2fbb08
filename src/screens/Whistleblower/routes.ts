/*
 * Keeps the whistleblower route registered under its name and path, with NotInThisVersion as its
 * screen.
 */
import { WHISTLEBLOWER_SCREEN } from '@/config';
import type { RouteItem } from '@/navigation';
import { NotInThisVersion } from '@/screens/NotInThisVersion';

export const whistleblowerRoutes: RouteItem[] = [
  {
    key: 'whistleblower',
    name: WHISTLEBLOWER_SCREEN,
    component: NotInThisVersion,
    path: 'whistleblower',
  },
];
