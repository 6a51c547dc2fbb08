/*
 * Registers the subcontracting screen under its own navigation group, imported through a function
 * rather than up front, and hands the route out only when the caller passes true.
 */
import { UserHardHatFill } from '@bwk/kit/iconography';
import { SUBCONTRACTING_SCREEN } from '@/config';
import { lazyScreen, type RouteItem } from '@/navigation';

const subcontractingRoutes: RouteItem[] = [
  {
    key: 'subcontracting',
    name: SUBCONTRACTING_SCREEN,
    component: lazyScreen(async () => (await import('./Subcontracting')).Subcontracting),
    path: 'subcontracting',
    navGroup: 'subcontracting',
    tessalIcon: UserHardHatFill,
  },
];

export const createSubcontractingRoutes = (isEnabled: boolean) =>
  isEnabled ? subcontractingRoutes : [];
