import { MARKETING_PREFERENCES_SCREEN } from '@/config';
import type { RouteItem } from '@/navigation';
import { NotInThisVersion } from '@/screens/NotInThisVersion';

export const marketingPreferencesRoutes: RouteItem[] = [
  {
    key: 'marketing_preferences',
    name: MARKETING_PREFERENCES_SCREEN,
    component: NotInThisVersion,
    path: 'marketing-preferences',
  },
];
