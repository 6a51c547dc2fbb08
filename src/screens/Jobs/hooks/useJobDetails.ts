import { leadDocument, useFirestoreDocument } from '@/services/firestore';
import { useUserContext } from '@/session';
import { NO_COMPANY_ID } from './useUpdateLeadDocument';

const NO_USER =
  'Unable to retrieve profile information, there was an problem retrieving the user details';

/** One job of the member's company, live. */
export function useJobDetails(jobId: string) {
  const { user, companyId } = useUserContext();
  if (!user) throw new Error(NO_USER);
  if (!companyId) throw new Error(NO_COMPANY_ID);

  const [jobData, jobDataLoading] = useFirestoreDocument(leadDocument(companyId, jobId));

  return { jobData, jobDataLoading };
}
