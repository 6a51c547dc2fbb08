/*
 * Registers the Insights screen under its path, with the dashboard module loaded by a dynamic
 * import.
 */
import { INSIGHTS_SCREEN } from '@/config';
import type { RouteItem } from '@/navigation';
import { lazyScreen } from '@/navigation';

export const dashboardRoutes: RouteItem[] = [
  {
    key: 'insights',
    name: INSIGHTS_SCREEN,
    component: lazyScreen(async () => (await import('./Dashboard')).Dashboard),
    path: 'insights',
    iconName: 'bar-chart',
  },
];
