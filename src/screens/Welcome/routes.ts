import { WELCOME_SCREEN } from '@/config';
import { Welcome } from './Welcome';

/** The screens of somebody who is not signed in. */
export const unauthenticatedRoutes = [
  {
    key: 'welcome',
    name: WELCOME_SCREEN,
    component: Welcome,
    path: 'login',
    options: { headerShown: false },
  },
];
