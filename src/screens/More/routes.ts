/*
 * Supplies the More screen as a route only where the main navigation is bottom tabs; for the other
 * types the list is empty.
 */
import { MORE_LINKS_SCREEN } from '@/config';
import type { RouteItem } from '@/navigation';
import { lazyScreen, MainNavigationType } from '@/navigation';

/**
 * With the header off, the screen's own SafeAreaView keeps its content clear of the top edge.
 */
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
