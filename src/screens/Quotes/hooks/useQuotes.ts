import { Filter, quoteDocument, usePagedList } from '@/services/firestore';
import { useCompanyId } from '@/session';

const CONVERTED = 'converted';
const NO_COMPANY_ID =
  'Unable to retrieve quotes information, there was a problem retrieving the companyId';

interface QuotesOptions {
  listInvoices?: boolean;
  /** Quotes and invoices together. */
  disableFilter?: boolean;
}

/** The company's quotes or its invoices, live, ten at a time and newest first. */
export const useQuotes = ({ listInvoices = false, disableFilter = false }: QuotesOptions = {}) =>
  usePagedList({
    ...quoteDocument(useCompanyId(NO_COMPANY_ID)),
    queryFilters: disableFilter ? [] : [Filter.where(CONVERTED, '==', listInvoices)],
    paginationOptions: { orderBy: 'createdDate', orderDirection: 'desc', limit: 10 },
    uniqueIdFunc: ({ quoteId }) => quoteId,
  });
