import { VETTING_LANDING_SCREEN, VETTING_SCREEN } from '@/config';
import type { RouteItem } from '@/navigation';
import { lazyScreen } from '@/navigation';

/** All that an applicant can open until the vetting is done. */
export const preRvmRoutes: RouteItem[] = [
  {
    key: 'vetting_landing',
    name: VETTING_LANDING_SCREEN,
    component: lazyScreen(async () => (await import('./VettingLanding')).VettingLanding),
    path: 'vetting',
    options: { title: '', headerLeft: () => null },
  },
  {
    key: 'vetting_area',
    name: VETTING_SCREEN,
    component: lazyScreen(async () => (await import('./VettingArea')).VettingArea),
    path: 'vetting/pending',
    options: { title: 'Brindlewick Vetting' },
  },
];
