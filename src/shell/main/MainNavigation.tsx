import { lazyScreen, MainNavigationType, useMainNavType } from '@/navigation';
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
