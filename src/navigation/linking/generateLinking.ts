import type { LinkingOptions, ParamListBase } from '@react-navigation/native';
import { BOTTOM_TABS_SCREEN, INSIGHTS_SCREEN } from '@/config';
import { MainNavigationType } from '../mainNavigationType';
import type { RouteItem } from '../routeItem';
import { createDeepLinking } from './deepLinking';
import { generateScreens, type ScreensConfig } from './screensConfig';
import { createGetStateFromPath, type GetStateFromPath } from './statePath';
import { prefixes, shouldFilterUrlFromNavigation } from './webAppLinks';

export interface AppLinking extends LinkingOptions<ParamListBase> {
  config: { initialRouteName: string; screens: ScreensConfig };
  filter: (link: string) => boolean;
  getStateFromPath: GetStateFromPath;
  getInitialURL: () => Promise<string | undefined>;
  subscribe: (listener: (link: string) => void) => () => void;
}

export function generateLinking(
  mainNavType: MainNavigationType,
  enableJobsBoard: boolean,
  mainRoutes: RouteItem[],
  otherRoutes: RouteItem[],
): AppLinking {
  const screens = generateScreens(mainNavType, mainRoutes, otherRoutes);
  return {
    ...createDeepLinking(screens),
    prefixes,
    filter: shouldFilterUrlFromNavigation,
    getStateFromPath: createGetStateFromPath(enableJobsBoard),
    config: {
      initialRouteName:
        mainNavType === MainNavigationType.BOTTOM_TABS ? BOTTOM_TABS_SCREEN : INSIGHTS_SCREEN,
      screens,
    },
  };
}
