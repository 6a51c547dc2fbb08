import { UserHardHatFill } from '@bwk/kit/iconography';
import { SUBCONTRACTING_SCREEN } from '@/config';
import type { RouteItem } from '@/navigation';
import { NotInThisVersion } from '@/screens/NotInThisVersion';

const subcontractingRoutes: RouteItem[] = [
  {
    key: 'subcontracting',
    name: SUBCONTRACTING_SCREEN,
    component: NotInThisVersion,
    path: 'subcontracting',
    navGroup: 'subcontracting',
    tessalIcon: UserHardHatFill,
  },
];

export const createSubcontractingRoutes = (isEnabled: boolean) =>
  isEnabled ? subcontractingRoutes : [];
