import { useCallback } from 'react';
import { type StoredFields, serverTimestamp, updateDoc } from '@/services/firestore';
import { useUserContext } from '@/session';
import { leadDocument } from './leadDocument';

export const NO_COMPANY_ID =
  'Unable to retrieve jobs information, there was a problem retrieving the companyId';

/** Changes fields of an existing lead; it fails for one that was deleted meanwhile. */
export function useUpdateLeadDocument() {
  const { companyId } = useUserContext();

  return useCallback(
    async (jobId: string, fields: StoredFields): Promise<void> => {
      if (!companyId) throw new Error(`${NO_COMPANY_ID} ${companyId}`);
      await updateDoc({
        ...leadDocument(companyId, jobId),
        document: { ...fields, dateUpdated: serverTimestamp() },
      });
    },
    [companyId],
  );
}
