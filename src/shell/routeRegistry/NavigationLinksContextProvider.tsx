/*
 * Works out the member's routes, menu links and deep links from the fitting navigation type, the
 * feature flags and whether the company is known, and provides them as one object by context. Type
 * and flags are settled together as one text, and only a change of that text or of the company's
 * being known builds a new object.
 */
import { type PropsWithChildren, useMemo } from 'react';
import type { NavigationFlags } from '@/navigation';
import {
  type MainNavigationType,
  type NavigationLinks,
  NavigationLinksContext,
  useFittingNavType,
  useSettled,
} from '@/navigation';
import { generateMainRouteKeys, generateMoreLinks } from '@/screens/More';
import { preRvmRoutes } from '@/screens/Vetting/routes';
import { unauthenticatedRoutes } from '@/screens/Welcome/routes';
import { useCompanyContext } from '@/session';
import { generateLinking } from '../deepLinks/generateLinking';
import { generateGlobalRoutes } from './globalRoutes';
import { useNavigationFlags } from './useNavigationFlags';

export function createNavigationLinks(
  mainNavType: MainNavigationType,
  flags: NavigationFlags,
  isCompanyKnown: boolean,
): NavigationLinks {
  // Without a company the registry is empty and `hasNavigationLoaded` below is false; the linking
  // still gets the Welcome and Vetting routes.
  const registry = isCompanyKnown ? generateGlobalRoutes(mainNavType, flags) : [];
  const mainKeys = generateMainRouteKeys(flags);
  // The keys set the order of the main entries, and a key with no route in the registry drops out.
  const mainRoutes = mainKeys.flatMap(key => registry.find(route => route.key === key) ?? []);
  const globalRoutes = registry.filter(route => !mainKeys.includes(route.key));

  // `globalRoutesKeyedByName` is built from the whole registry, so the main routes are in it too;
  // the drawer needs them there to light an entry by its group.
  return {
    mainRoutes,
    globalRoutes,
    globalRoutesKeyedByName: Object.fromEntries(registry.map(route => [route.name, route])),
    moreLinks: generateMoreLinks(flags),
    linkingOptions: generateLinking(mainNavType, flags.enableJobsBoard, mainRoutes, [
      ...globalRoutes,
      ...unauthenticatedRoutes,
      ...preRvmRoutes,
    ]),
    mainNavType,
    isJobsBoardEnabled: flags.enableJobsBoard,
    isPayPerLeadMember: flags.enablePPLExperience,
    hasNavigationLoaded: registry.length > 0,
  };
}

/** Works out which screens the member has. All of it stays the same object until it changes. */
export function NavigationLinksContextProvider({ children }: PropsWithChildren) {
  const { company, companyV2 } = useCompanyContext();
  const isCompanyKnown = !!company && !!companyV2;
  // As a text, because equal flags must give the very same links.
  const settled = useSettled(JSON.stringify([useFittingNavType(), useNavigationFlags()]));

  const links = useMemo(() => {
    const [mainNavType, flags] = JSON.parse(settled);
    return createNavigationLinks(mainNavType, flags, isCompanyKnown);
  }, [settled, isCompanyKnown]);
  return <NavigationLinksContext value={links}>{children}</NavigationLinksContext>;
}
