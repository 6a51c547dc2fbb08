/*
 * Describes the inbox and channel routes, whose screens load on demand from one shared module.
 */
import { Inbox } from '@bwk/kit/iconography';
import { CHANNEL_SCREEN, INBOX_SCREEN } from '@/config';
import { lazyScreen, type RouteItem } from '@/navigation';

const inboxRoutes: RouteItem[] = [
  {
    key: 'inbox',
    name: INBOX_SCREEN,
    component: lazyScreen(async () => (await import('./chatScreens')).InboxScreen),
    path: 'inbox',
    navGroup: 'inbox',
    tessalIcon: Inbox,
  },
  {
    key: 'channel',
    name: CHANNEL_SCREEN,
    component: lazyScreen(async () => (await import('./chatScreens')).ChannelScreen),
    path: 'channel',
    navGroup: 'inbox',
    // The screen brings its own title.
    options: { gestureEnabled: false, headerTitleAlign: 'left', headerTitle: () => null },
  },
];

/**
 * When the inbox is disabled the list is empty, so neither screen gets a route from here.
 */
export const createInboxRoutes = (isEnabled: boolean) => (isEnabled ? inboxRoutes : []);
