import { useSingleAction } from '@/components';
import type { Quote } from '@/schemas';
import { Filter, quoteDocument, useFirestoreCollection } from '@/services/firestore';
import { useCompanyId } from '@/session';

const CONVERTED = 'converted';
const PAGE_SIZE = 10;
const NO_COMPANY_ID =
  'Unable to retrieve quotes information, there was a problem retrieving the companyId';
const NO_QUOTES: Quote[] = [];

interface QuotesOptions {
  listInvoices?: boolean;
  /** Quotes and invoices together. */
  disableFilter?: boolean;
}

/** The company's quotes or its invoices, live, ten at a time and newest first. */
export function useQuotes({ listInvoices = false, disableFilter = false }: QuotesOptions = {}) {
  const companyId = useCompanyId(NO_COMPANY_ID);

  const [quotes, isLoading, error, loadPage, hasMore] = useFirestoreCollection({
    ...quoteDocument(companyId),
    queryFilters: disableFilter ? [] : [Filter.where(CONVERTED, '==', listInvoices)],
    paginationOptions: { orderBy: 'createdDate', orderDirection: 'desc', limit: PAGE_SIZE },
    uniqueIdFunc: ({ quoteId }) => quoteId,
  });
  const data = quotes ?? NO_QUOTES;

  // The rows stay as they are; the data layer has reported the failure.
  const [loadMore, moreDataLoading] = useSingleAction(() => loadPage().catch(() => {}), {
    rests: false,
  });

  return {
    data,
    hasData: data.length > 0,
    isLoading,
    hasFailed: data.length === 0 && error !== undefined,
    loadMore,
    moreDataLoading: moreDataLoading && hasMore,
  };
}
