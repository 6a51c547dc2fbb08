import { lazyScreen } from '../lazyScreen';
import { MainNavigationType, useMainNavType } from '../mainNavigationType';
import { MobileNavigation } from './MobileNavigation';

/** Only wide windows of the web edition need it. */
const DrawerNavigation = lazyScreen(
  async () => (await import('./drawer/DrawerNavigation')).DrawerNavigation,
);

export function MainNavigation() {
  const Navigation =
    useMainNavType() === MainNavigationType.BOTTOM_TABS ? MobileNavigation : DrawerNavigation;
  return <Navigation />;
}
