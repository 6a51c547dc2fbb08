import { createContext, useContext } from 'react';
import type { AppLinking } from './linkingTypes';
import { type MainNavigationType, useFittingNavType } from './mainNavigationType';
import type { MoreLinksSection } from './moreLink';
import type { RouteItem } from './routeItem';

export interface NavigationLinks {
  /** The bottom tabs, or the main entries of the drawer. */
  mainRoutes: RouteItem[];
  globalRoutes: RouteItem[];
  globalRoutesKeyedByName: Record<string, RouteItem>;
  moreLinks: MoreLinksSection[];
  linkingOptions?: AppLinking;
  mainNavType?: MainNavigationType;
  isJobsBoardEnabled?: boolean;
  isPayPerLeadMember?: boolean;
  /** The member's company is known, so the routes are too. */
  hasNavigationLoaded?: boolean;
}

export const NavigationLinksContext = createContext<NavigationLinks>({
  mainRoutes: [],
  globalRoutes: [],
  globalRoutesKeyedByName: {},
  moreLinks: [],
});

export const useNavigationLinks = () => useContext(NavigationLinksContext);

/** Whether the member has that screen now. A flag that has just changed may still be waiting. */
export const useHasScreen = (name: string) => name in useNavigationLinks().globalRoutesKeyedByName;

/** The navigation that is shown. */
export function useMainNavType(): MainNavigationType {
  const fitting = useFittingNavType();
  return useNavigationLinks().mainNavType ?? fitting;
}
