import { useMobileMediaQuery } from '@bwk/style';
import { IS_WEB } from '@/config';

export enum MainNavigationType {
  BOTTOM_TABS = 'bottomTabs',
  DRAWER = 'drawer',
}

/** The navigation that the window has room for. */
export function useFittingNavType(): MainNavigationType {
  const isMobileSized = useMobileMediaQuery();
  return IS_WEB && !isMobileSized ? MainNavigationType.DRAWER : MainNavigationType.BOTTOM_TABS;
}
