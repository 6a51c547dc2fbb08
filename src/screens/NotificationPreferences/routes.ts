import {
  JOB_NOTIFICATIONS_PREFERENCES_SCREEN,
  NOTIFICATION_PREFERENCES_SCREEN,
  PUSH_NOTIFICATION_PREFERENCES_SCREEN,
} from '@/config';
import type { RouteItem } from '@/navigation';
import { NotInThisVersion } from '@/screens/NotInThisVersion';

const component = NotInThisVersion;

export const notificationPreferencesRoutes: RouteItem[] = [
  {
    key: 'notification_preferences',
    name: NOTIFICATION_PREFERENCES_SCREEN,
    component,
    path: 'notification-preferences',
  },
  {
    key: 'notification_pref_jobs',
    name: JOB_NOTIFICATIONS_PREFERENCES_SCREEN,
    component,
    path: 'notification-preferences/jobs',
  },
  {
    key: 'notification_pref_push',
    name: PUSH_NOTIFICATION_PREFERENCES_SCREEN,
    component,
    path: 'notification-preferences/push',
  },
];
