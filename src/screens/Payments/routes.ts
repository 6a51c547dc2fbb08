import { PAY_BRINDLEWICK_SCREEN } from '@/config';
import type { RouteItem } from '@/navigation';
import { NotInThisVersion } from '@/screens/NotInThisVersion';

export const paymentsRoutes: RouteItem[] = [
  { key: 'payments', name: PAY_BRINDLEWICK_SCREEN, component: NotInThisVersion, path: 'payments' },
];
