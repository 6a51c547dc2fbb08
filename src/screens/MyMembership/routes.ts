import { MY_MEMBERSHIP_SCREEN, SWITCH_PLAN_SCREEN } from '@/config';
import { lazyScreen, type RouteItem } from '@/navigation';

const navGroup = 'membership';

export const myMembershipRoutes: RouteItem[] = [
  {
    key: 'my_membership',
    name: MY_MEMBERSHIP_SCREEN,
    component: lazyScreen(async () => (await import('./Overview/MyMembership')).MyMembership),
    path: 'membership',
    navGroup,
  },
  {
    key: 'my_membership_switch_plan',
    name: SWITCH_PLAN_SCREEN,
    component: lazyScreen(async () => (await import('./SwitchPlan/SwitchPlan')).SwitchPlan),
    path: 'membership/switch',
    navGroup,
    options: { title: '' },
  },
];
