import { Inbox } from '@bwk/kit/iconography';
import { CHANNEL_SCREEN, INBOX_SCREEN } from '@/config';
import type { RouteItem } from '@/navigation';
import { NotInThisVersion } from '@/screens/NotInThisVersion';

const inboxRoutes: RouteItem[] = [
  {
    key: 'inbox',
    name: INBOX_SCREEN,
    component: NotInThisVersion,
    path: 'inbox',
    navGroup: 'inbox',
    tessalIcon: Inbox,
  },
  {
    key: 'channel',
    name: CHANNEL_SCREEN,
    component: NotInThisVersion,
    path: 'channel',
    navGroup: 'inbox',
    options: { gestureEnabled: false, headerTitleAlign: 'left' },
  },
];

export const createInboxRoutes = (isEnabled: boolean) => (isEnabled ? inboxRoutes : []);
