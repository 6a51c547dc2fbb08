import {
  ACCREDITATIONS_CREATE_SCREEN,
  ACCREDITATIONS_SCREEN,
  ACCREDITATIONS_UPDATE_SCREEN,
} from '@/config';
import type { RouteItem } from '@/navigation';
import { NotInThisVersion } from '@/screens/NotInThisVersion';

const component = NotInThisVersion;
const navGroup = 'accreditations';

export const accreditationsRoutes: RouteItem[] = [
  {
    key: 'accreditations',
    name: ACCREDITATIONS_SCREEN,
    component,
    path: 'accreditations',
    navGroup,
  },
  {
    key: 'accreditations-single',
    name: ACCREDITATIONS_UPDATE_SCREEN,
    component,
    path: 'accreditations/:id',
    navGroup,
  },
  {
    key: 'accreditations-create',
    name: ACCREDITATIONS_CREATE_SCREEN,
    component,
    path: 'accreditations/create',
    navGroup,
  },
];
