import { INSIGHTS_SCREEN } from '@/config';
import type { RouteItem } from '@/navigation';
import { NotInThisVersion } from '@/screens/NotInThisVersion';

export const dashboardRoutes: RouteItem[] = [
  {
    key: 'insights',
    name: INSIGHTS_SCREEN,
    component: NotInThisVersion,
    path: 'insights',
    iconName: 'bar-chart',
  },
];
