import { OVERRIDE_FEATURE_FLAGS_SCREEN } from '@/config';
import type { RouteItem } from '@/navigation';
import { lazyScreen } from '@/navigation';

export const overrideFeatureFlagsRoutes: RouteItem[] = [
  {
    key: 'override_feature_flags',
    name: OVERRIDE_FEATURE_FLAGS_SCREEN,
    component: lazyScreen(
      async () => (await import('./OverrideFeatureFlags')).OverrideFeatureFlags,
    ),
    path: 'override-feature-flags',
  },
];
