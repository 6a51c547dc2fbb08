/*
 * Registers the insurance screen at the path 'insurance' and hands lazyScreen the import of its
 * module.
 */
import { INSURANCE_SCREEN } from '@/config';
import { lazyScreen, type RouteItem } from '@/navigation';

export const insuranceRoutes: RouteItem[] = [
  {
    key: 'insurance',
    name: INSURANCE_SCREEN,
    component: lazyScreen(async () => (await import('./Insurance')).Insurance),
    path: 'insurance',
  },
];
