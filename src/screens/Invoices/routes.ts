/*
 * Registers the invoice list and the invoice details as screens whose modules are imported lazily.
 */
import { INVOICE_DETAILS_SCREEN, INVOICES_SCREEN } from '@/config';
import { lazyScreen, type RouteItem } from '@/navigation';

const navGroup = 'invoices';

/**
 * The details screen reads invoiceId from its params, so the name after the colon in its path must
 * stay the same.
 */
export const invoicesRoutes: RouteItem[] = [
  {
    key: 'invoices',
    name: INVOICES_SCREEN,
    component: lazyScreen(async () => (await import('./Invoices')).Invoices),
    path: 'invoices',
    navGroup,
  },
  {
    key: 'invoice_details',
    name: INVOICE_DETAILS_SCREEN,
    component: lazyScreen(async () => (await import('./InvoiceDetails')).InvoiceDetails),
    path: 'invoices/:invoiceId',
    navGroup,
    options: { title: '' },
  },
];
