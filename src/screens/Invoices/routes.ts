import { INVOICE_DETAILS_SCREEN, INVOICES_SCREEN } from '@/config';
import type { RouteItem } from '@/navigation';
import { NotInThisVersion } from '@/screens/NotInThisVersion';

export const invoicesRoutes: RouteItem[] = [
  { key: 'invoices', name: INVOICES_SCREEN, component: NotInThisVersion, path: 'invoices' },
  {
    key: 'invoice_details',
    name: INVOICE_DETAILS_SCREEN,
    component: NotInThisVersion,
    path: 'invoices/:invoiceId',
    navGroup: 'invoices',
    options: { title: '' },
  },
];
