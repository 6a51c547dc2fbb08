/*
 * Joins the live read of one document with the writes of quoteOperations, both under the same
 * company, into one flat object.
 */
import { getHookState, quoteDocument, useFirestoreDocument } from '@/services/firestore';
import { useCompanyContext, useCompanyId } from '@/session';
import { quoteOperations } from './quoteOperations';

const NO_COMPANY_ID =
  'Unable to retrieve quote information, there was a problem retrieving the companyId';

/** One quote or invoice, live, and every write. Without an id it only writes. */
export function useQuoteDetails(quoteId?: string) {
  const companyId = useCompanyId(NO_COMPANY_ID);
  const { companyV2 } = useCompanyContext();

  // An empty quoteId switches the read off as well.
  const [data, isLoading, error] = useFirestoreDocument({
    ...quoteDocument(companyId, quoteId),
    enabled: Boolean(quoteId),
  });

  // An operation named data or hookState would replace the one above it.
  return {
    data,
    hookState: getHookState(isLoading, error),
    ...quoteOperations(companyId, companyV2),
  };
}
