import { useMobileMediaQuery } from '@bwk/style';
import { IS_WEB } from '@/config';
import { useNavigationLinks } from './navigationLinksContext';

export enum MainNavigationType {
  BOTTOM_TABS = 'bottomTabs',
  DRAWER = 'drawer',
}

/** The navigation that the window has room for. */
export function useFittingNavType(): MainNavigationType {
  const isMobileSized = useMobileMediaQuery();
  return IS_WEB && !isMobileSized ? MainNavigationType.DRAWER : MainNavigationType.BOTTOM_TABS;
}

/** The navigation that is shown. */
export function useMainNavType(): MainNavigationType {
  const fitting = useFittingNavType();
  return useNavigationLinks().mainNavType ?? fitting;
}
