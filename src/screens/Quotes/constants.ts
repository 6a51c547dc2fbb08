export const QUOTES_TAB_NAME = 'all-quotes';
export const INVOICES_TAB_NAME = 'all-invoices';
export const TITLE = 'Quoting and invoicing';

/** Where the member came from to a saved quote or invoice. */
export enum SCREEN_TYPE {
  Blank = 'BLANK',
  Lead = 'LEAD',
  List = 'LIST',
}
