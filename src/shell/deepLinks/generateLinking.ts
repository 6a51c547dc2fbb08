import { APP_ADDRESSES, BOTTOM_TABS_SCREEN, INSIGHTS_SCREEN } from '@/config';
import type { AppLinking, RouteItem } from '@/navigation';
import { MainNavigationType } from '@/navigation';
import { generateScreens } from './screensConfig';
import { createGetStateFromPath } from './statePath';
import { shouldFilterUrlFromNavigation } from './webAppLinks';

export function generateLinking(
  mainNavType: MainNavigationType,
  enableJobsBoard: boolean,
  mainRoutes: RouteItem[],
  otherRoutes: RouteItem[],
): AppLinking {
  const screens = generateScreens(mainNavType, mainRoutes, otherRoutes);
  return {
    prefixes: APP_ADDRESSES,
    filter: shouldFilterUrlFromNavigation,
    getStateFromPath: createGetStateFromPath(enableJobsBoard),
    config: {
      initialRouteName:
        mainNavType === MainNavigationType.BOTTOM_TABS ? BOTTOM_TABS_SCREEN : INSIGHTS_SCREEN,
      screens,
    },
  };
}
