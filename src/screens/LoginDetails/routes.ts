/*
 * Registers the "login-details" path with the general NotInThisVersion screen, imported directly
 * and not lazily.
 */
import { LOGIN_DETAILS_SCREEN } from '@/config';
import type { RouteItem } from '@/navigation';
import { NotInThisVersion } from '@/screens/NotInThisVersion';

export const loginDetailsRoutes: RouteItem[] = [
  {
    key: 'login_details',
    name: LOGIN_DETAILS_SCREEN,
    component: NotInThisVersion,
    path: 'login-details',
  },
];
