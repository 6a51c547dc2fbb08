/*
 * Declares the routes of the notification settings: the list of links and the two screens it leads
 * to. Each screen's code sits behind a dynamic import of its own, so opening one doesn't load the
 * others.
 */
import {
  JOB_NOTIFICATIONS_PREFERENCES_SCREEN,
  NOTIFICATION_PREFERENCES_SCREEN,
  PUSH_NOTIFICATION_PREFERENCES_SCREEN,
} from '@/config';
import { lazyScreen, type RouteItem } from '@/navigation';

const navGroup = 'notification-preferences';

/**
 * The links in NotificationPreferences navigate by these names, so both sides use the same
 * constants. The push route is listed on the web too, although no link leads to it there.
 */
export const notificationPreferencesRoutes: RouteItem[] = [
  {
    key: 'notification_preferences',
    name: NOTIFICATION_PREFERENCES_SCREEN,
    component: lazyScreen(
      async () => (await import('./NotificationPreferences')).NotificationPreferences,
    ),
    path: 'notification-preferences',
    navGroup,
  },
  {
    key: 'notification_pref_jobs',
    name: JOB_NOTIFICATIONS_PREFERENCES_SCREEN,
    component: lazyScreen(async () => (await import('./Jobs/JobNotifications')).JobNotifications),
    path: 'notification-preferences/jobs',
    navGroup,
  },
  {
    key: 'notification_pref_push',
    name: PUSH_NOTIFICATION_PREFERENCES_SCREEN,
    component: lazyScreen(
      async () => (await import('./Push/PushNotificationPreferences')).PushNotificationPreferences,
    ),
    path: 'notification-preferences/push',
    navGroup,
  },
];
