import { PRIVACY_PREFERENCES_SCREEN } from '@/config';
import type { RouteItem } from '@/navigation';
import { PrivacyPreferences } from './PrivacyPreferences';

export const privacyPreferencesRoutes: RouteItem[] = [
  {
    key: 'privacy_preferences',
    name: PRIVACY_PREFERENCES_SCREEN,
    component: PrivacyPreferences,
    path: 'privacy-preferences',
  },
];
