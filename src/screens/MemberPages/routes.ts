import {
  LOGIN_DETAILS_SCREEN,
  OFFERS_AND_DISCOUNTS_SCREEN,
  ORDER_MARKETING_MATERIALS_SCREEN,
  PAY_BRINDLEWICK_SCREEN,
  USEFUL_DOCUMENTS_SCREEN,
  WHISTLEBLOWER_SCREEN,
} from '@/config';
import { lazyScreen, type RouteItem } from '@/navigation';

const page = (name: keyof typeof import('./MemberPages')) =>
  lazyScreen(async () => (await import('./MemberPages'))[name]);

export const loginDetailsRoutes: RouteItem[] = [
  {
    key: 'login_details',
    name: LOGIN_DETAILS_SCREEN,
    component: page('LoginDetails'),
    path: 'login-details',
  },
];

export const marketingMaterialsRoutes: RouteItem[] = [
  {
    key: 'marketing_materials',
    name: ORDER_MARKETING_MATERIALS_SCREEN,
    component: page('OrderMarketingMaterials'),
    path: 'marketing-materials',
  },
];

export const offersAndDiscountsRoutes: RouteItem[] = [
  {
    key: 'offers_and_discounts',
    name: OFFERS_AND_DISCOUNTS_SCREEN,
    component: page('OffersAndDiscounts'),
    path: 'offers',
  },
];

export const paymentsRoutes: RouteItem[] = [
  { key: 'payments', name: PAY_BRINDLEWICK_SCREEN, component: page('Payments'), path: 'payments' },
];

export const usefulDocumentsRoutes: RouteItem[] = [
  {
    key: 'useful_documents',
    name: USEFUL_DOCUMENTS_SCREEN,
    component: page('UsefulDocuments'),
    path: 'useful-documents',
  },
];

export const whistleblowerRoutes: RouteItem[] = [
  {
    key: 'whistleblower',
    name: WHISTLEBLOWER_SCREEN,
    component: page('Whistleblower'),
    path: 'whistleblower',
  },
];
