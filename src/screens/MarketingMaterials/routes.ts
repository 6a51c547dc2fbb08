/*
 * Registers the "marketing-materials" path, which leads to the same NotInThisVersion screen that
 * the login details route uses.
 */
import { ORDER_MARKETING_MATERIALS_SCREEN } from '@/config';
import type { RouteItem } from '@/navigation';
import { NotInThisVersion } from '@/screens/NotInThisVersion';

export const marketingMaterialsRoutes: RouteItem[] = [
  {
    key: 'marketing_materials',
    name: ORDER_MARKETING_MATERIALS_SCREEN,
    component: NotInThisVersion,
    path: 'marketing-materials',
  },
];
