import { MORE_LINKS_SCREEN } from '@/config';
import type { RouteItem } from '@/navigation';
import { lazyScreen } from '@/navigation/lazyScreen';
import { MainNavigationType } from '@/navigation/mainNavigationType';

const moreLinksRoutes: RouteItem[] = [
  {
    key: 'more',
    name: MORE_LINKS_SCREEN,
    component: lazyScreen(async () => (await import('./MoreLinks')).MoreLinks),
    path: 'more',
    iconName: 'ellipsis',
    options: { headerShown: false },
  },
];

/** The drawer of wide windows lists the links itself. */
export const createMoreLinksRoutes = (type: MainNavigationType) =>
  type === MainNavigationType.BOTTOM_TABS ? moreLinksRoutes : [];
