/*
 * Registers the marketing preferences screen; the loader picks the named export itself, as
 * lazyScreen is given a function that resolves to the component.
 */
import { MARKETING_PREFERENCES_SCREEN } from '@/config';
import { lazyScreen, type RouteItem } from '@/navigation';

export const marketingPreferencesRoutes: RouteItem[] = [
  {
    key: 'marketing_preferences',
    name: MARKETING_PREFERENCES_SCREEN,
    component: lazyScreen(
      async () => (await import('./MarketingPreferences')).MarketingPreferences,
    ),
    path: 'marketing-preferences',
  },
];
