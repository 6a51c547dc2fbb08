/*
 * Gives each member page a route list of its own, with a single entry, so that the lists can be
 * placed separately in the navigation. The page module is imported inside the function handed to
 * lazyScreen, and the six loaders pick different exports from that same module. The path here is
 * the app's own address and is independent of the one the page hands to its web view:
 * 'login-details' here shows '/membership' there, and 'whistleblower' shows '/whistle-blower'.
 */
import {
  LOGIN_DETAILS_SCREEN,
  OFFERS_AND_DISCOUNTS_SCREEN,
  ORDER_MARKETING_MATERIALS_SCREEN,
  PAY_BRINDLEWICK_SCREEN,
  USEFUL_DOCUMENTS_SCREEN,
  WHISTLEBLOWER_SCREEN,
} from '@/config';
import { lazyScreen, type RouteItem } from '@/navigation';

export const loginDetailsRoutes: RouteItem[] = [
  {
    key: 'login_details',
    name: LOGIN_DETAILS_SCREEN,
    component: lazyScreen(async () => (await import('./MemberPages')).LoginDetails),
    path: 'login-details',
  },
];

export const marketingMaterialsRoutes: RouteItem[] = [
  {
    key: 'marketing_materials',
    name: ORDER_MARKETING_MATERIALS_SCREEN,
    component: lazyScreen(async () => (await import('./MemberPages')).OrderMarketingMaterials),
    path: 'marketing-materials',
  },
];

export const offersAndDiscountsRoutes: RouteItem[] = [
  {
    key: 'offers_and_discounts',
    name: OFFERS_AND_DISCOUNTS_SCREEN,
    component: lazyScreen(async () => (await import('./MemberPages')).OffersAndDiscounts),
    path: 'offers',
  },
];

export const paymentsRoutes: RouteItem[] = [
  {
    key: 'payments',
    name: PAY_BRINDLEWICK_SCREEN,
    component: lazyScreen(async () => (await import('./MemberPages')).Payments),
    path: 'payments',
  },
];

export const usefulDocumentsRoutes: RouteItem[] = [
  {
    key: 'useful_documents',
    name: USEFUL_DOCUMENTS_SCREEN,
    component: lazyScreen(async () => (await import('./MemberPages')).UsefulDocuments),
    path: 'useful-documents',
  },
];

export const whistleblowerRoutes: RouteItem[] = [
  {
    key: 'whistleblower',
    name: WHISTLEBLOWER_SCREEN,
    component: lazyScreen(async () => (await import('./MemberPages')).Whistleblower),
    path: 'whistleblower',
  },
];
