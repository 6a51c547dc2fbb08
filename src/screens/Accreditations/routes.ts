/*
 * Registers the list, update and create screens of the accreditations for navigation. A screen's
 * module is imported only when its lazy loader runs, and the loader picks the named export out of
 * it.
 */
import {
  ACCREDITATIONS_CREATE_SCREEN,
  ACCREDITATIONS_SCREEN,
  ACCREDITATIONS_UPDATE_SCREEN,
} from '@/config';
import { lazyScreen, type RouteItem } from '@/navigation';

const navGroup = 'accreditations';

/**
 * The three routes share one navGroup. `:id` is the part of the path that varies from one
 * accreditation to the next.
 */
export const accreditationsRoutes: RouteItem[] = [
  {
    key: 'accreditations',
    name: ACCREDITATIONS_SCREEN,
    component: lazyScreen(async () => (await import('./List/Accreditations')).Accreditations),
    path: 'accreditations',
    navGroup,
  },
  {
    key: 'accreditations-single',
    name: ACCREDITATIONS_UPDATE_SCREEN,
    component: lazyScreen(
      async () => (await import('./Update/AccreditationsUpdate')).AccreditationsUpdate,
    ),
    path: 'accreditations/:id',
    navGroup,
  },
  {
    key: 'accreditations-create',
    name: ACCREDITATIONS_CREATE_SCREEN,
    component: lazyScreen(
      async () => (await import('./Create/AccreditationsCreate')).AccreditationsCreate,
    ),
    path: 'accreditations/create',
    navGroup,
  },
];
