/*
 * Ties the path 'offers' and the offers and discounts screen name to the NotInThisVersion
 * component.
 */
import { OFFERS_AND_DISCOUNTS_SCREEN } from '@/config';
import type { RouteItem } from '@/navigation';
import { NotInThisVersion } from '@/screens/NotInThisVersion';

export const offersAndDiscountsRoutes: RouteItem[] = [
  {
    key: 'offers_and_discounts',
    name: OFFERS_AND_DISCOUNTS_SCREEN,
    component: NotInThisVersion,
    path: 'offers',
  },
];
