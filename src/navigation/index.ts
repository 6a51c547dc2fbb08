export { focusTitle } from './focusTitle';
export { HeaderTitle } from './HeaderTitle';
export { lazyScreen } from './lazyScreen';
export type { AppLinking, GetStateFromPath, ScreensConfig } from './linkingTypes';

export { MainNavigationType, useFittingNavType } from './mainNavigationType';
export type { MoreLink, MoreLinksSection } from './moreLink';
export type { NavigationFlags } from './navigationFlags';
export {
  type NavigationLinks,
  NavigationLinksContext,
  useHasScreen,
  useMainNavType,
  useNavigationLinks,
} from './navigationLinksContext';
export {
  getReadyNavigation,
  goBackIfPossible,
  setNavigationRef,
} from './navigationRef';
export type { RouteItem } from './routeItem';
export { ScreenLayout } from './ScreenLayout';
export { stackScreenOptions } from './stackScreenOptions';
export { useLateComponent } from './useLateComponent';
export { useLeaveFor } from './useLeaveFor';
export { useOnceInFront } from './useOnceInFront';
export { useSettled } from './useSettled';
