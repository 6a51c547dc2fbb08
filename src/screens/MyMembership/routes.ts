import { MY_MEMBERSHIP_SCREEN, SWITCH_PLAN_SCREEN } from '@/config';
import type { RouteItem } from '@/navigation';
import { NotInThisVersion } from '@/screens/NotInThisVersion';

export const myMembershipRoutes: RouteItem[] = [
  {
    key: 'my_membership',
    name: MY_MEMBERSHIP_SCREEN,
    component: NotInThisVersion,
    path: 'membership',
  },
  {
    key: 'my_membership_switch_plan',
    name: SWITCH_PLAN_SCREEN,
    component: NotInThisVersion,
    path: 'membership/switch',
    options: { title: '' },
  },
];
