/*
 * Registers the Labs screen under "labs", with its module behind a dynamic import.
 */
import { LABS_SCREEN } from '@/config';
import type { RouteItem } from '@/navigation';
import { lazyScreen } from '@/navigation';

export const labsRoutes: RouteItem[] = [
  {
    key: 'labs',
    name: LABS_SCREEN,
    component: lazyScreen(async () => (await import('./Labs')).Labs),
    path: 'labs',
  },
];
