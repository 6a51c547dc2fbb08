import { INSURANCE_SCREEN } from '@/config';
import type { RouteItem } from '@/navigation';
import { NotInThisVersion } from '@/screens/NotInThisVersion';

export const insuranceRoutes: RouteItem[] = [
  { key: 'insurance', name: INSURANCE_SCREEN, component: NotInThisVersion, path: 'insurance' },
];
