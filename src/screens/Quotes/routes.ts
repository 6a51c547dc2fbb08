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
import { lazyScreen, type RouteItem } from '@/navigation';
import { INVOICES_TAB_NAME, QUOTES_TAB_NAME, TITLE } from './constants';

const navGroup = 'quotes';
const savedOptions: RouteItem['options'] = IS_WEB ? {} : { headerLeft: () => null };

export const quotesRoutes: RouteItem[] = [
  {
    key: 'quote_list',
    name: QUOTES_SCREEN,
    component: lazyScreen(
      async () => (await import('./QuotesScreen/QuotesAndInvoicesTabs')).QuotesAndInvoicesTabs,
    ),
    path: 'quotes',
    paths: { [QUOTES_TAB_NAME]: QUOTES_TAB_NAME, [INVOICES_TAB_NAME]: INVOICES_TAB_NAME },
    navGroup,
    options: { title: TITLE },
  },
  {
    key: 'quote_existing',
    name: EXISTING_QUOTE_SCREEN,
    component: lazyScreen(async () => (await import('./QuoteDetails/editorScreens')).ExistingQuote),
    path: 'quotes/quote/:quoteId',
    navGroup,
    options: { headerShown: false, gestureEnabled: false },
  },
  {
    key: 'quote_lead',
    name: LEAD_QUOTE_SCREEN,
    component: lazyScreen(async () => (await import('./QuoteDetails/editorScreens')).LeadQuote),
    // Under quotes/quote/ a reload would take the job's id for a quote's.
    path: 'quotes/lead/:jobId',
    navGroup,
    options: { headerShown: false },
  },
  {
    key: 'quote_new',
    name: BLANK_QUOTE_SCREEN,
    component: lazyScreen(async () => (await import('./QuoteDetails/editorScreens')).BlankQuote),
    path: 'quotes/quote/new',
    navGroup,
    options: { headerShown: false },
  },
  {
    key: 'saved_quote',
    name: SAVED_QUOTE_SCREEN,
    component: lazyScreen(async () => (await import('./Saved/SavedQuote')).SavedQuote),
    path: 'quotes/saved/:quoteId',
    navGroup,
    options: savedOptions,
  },
  {
    key: 'saved_invoice',
    name: SAVED_INVOICE_SCREEN,
    component: lazyScreen(async () => (await import('./Saved/SavedInvoice')).SavedInvoice),
    path: 'quotes/invoice/saved/:invoiceId',
    navGroup,
    options: savedOptions,
  },
  {
    key: 'invoice_details',
    name: QUOTES_AND_INVOICES_INVOICE_DETAILS_SCREEN,
    component: lazyScreen(
      async () => (await import('./InvoiceDetails/InvoiceDetails')).InvoiceDetails,
    ),
    path: 'quotes/invoice/:quoteId',
    navGroup,
    options: { headerShown: false },
  },
];
