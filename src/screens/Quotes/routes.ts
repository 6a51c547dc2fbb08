import {
  BLANK_QUOTE_SCREEN,
  EXISTING_QUOTE_SCREEN,
  IS_WEB,
  LEAD_QUOTE_SCREEN,
  QUOTES_AND_INVOICES_INVOICE_DETAILS_SCREEN,
  QUOTES_SCREEN,
  SAVED_INVOICE_SCREEN,
  SAVED_QUOTE_SCREEN,
} from '@/config';
import type { RouteItem } from '@/navigation';
import { NotInThisVersion } from '@/screens/NotInThisVersion';

export const QUOTES_TAB_NAME = 'all-quotes';
export const INVOICES_TAB_NAME = 'all-invoices';

const component = NotInThisVersion;
const navGroup = 'quotes';
const savedOptions: RouteItem['options'] = IS_WEB ? {} : { headerLeft: () => null };

export const quotesRoutes: RouteItem[] = [
  {
    key: 'quote_list',
    name: QUOTES_SCREEN,
    component,
    path: 'quotes',
    paths: { [QUOTES_TAB_NAME]: QUOTES_TAB_NAME, [INVOICES_TAB_NAME]: INVOICES_TAB_NAME },
    navGroup,
    options: { title: 'Quoting and invoicing' },
  },
  {
    key: 'quote_existing',
    name: EXISTING_QUOTE_SCREEN,
    component,
    path: 'quotes/quote/:quoteId',
    navGroup,
    options: { headerShown: false, gestureEnabled: false },
  },
  {
    key: 'quote_lead',
    name: LEAD_QUOTE_SCREEN,
    component,
    path: 'quotes/quote/:jobId',
    navGroup,
    options: { headerShown: false },
  },
  {
    key: 'quote_new',
    name: BLANK_QUOTE_SCREEN,
    component,
    path: 'quotes/quote/new',
    navGroup,
    options: { headerShown: false },
  },
  {
    key: 'saved_quote',
    name: SAVED_QUOTE_SCREEN,
    component,
    path: 'quotes/saved/:quoteId',
    navGroup,
    options: savedOptions,
  },
  {
    key: 'saved_invoice',
    name: SAVED_INVOICE_SCREEN,
    component,
    path: 'quotes/invoice/saved/:invoiceId',
    navGroup,
    options: savedOptions,
  },
  {
    key: 'invoice_details',
    name: QUOTES_AND_INVOICES_INVOICE_DETAILS_SCREEN,
    component,
    path: 'quotes/invoice/:quoteId',
    navGroup,
    options: { headerShown: false },
  },
];
