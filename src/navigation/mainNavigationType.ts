import { useMobileMediaQuery } from '@bwk/style';
import { IS_WEB } from '@/config';

export enum MainNavigationType {
  BOTTOM_TABS = 'bottomTabs',
  DRAWER = 'drawer',
}

export function useMainNavType(): MainNavigationType {
  const isMobileSized = useMobileMediaQuery();
  return IS_WEB && !isMobileSized ? MainNavigationType.DRAWER : MainNavigationType.BOTTOM_TABS;
}
