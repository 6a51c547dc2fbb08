import { useCallback } from 'react';
import {
  runTransaction,
  type StoredFields,
  serverTimestamp,
  updateDoc,
} from '@/services/firestore';
import { useUserContext } from '@/session';
import { leadDocument } from './leadDocument';

export const NO_COMPANY_ID =
  'Unable to retrieve jobs information, there was a problem retrieving the companyId';

/**
 * Changes fields of an existing lead; it fails for one that was deleted meanwhile. Screens show the
 * change at once, and go on showing it after the time limit, unless it `needsServer`.
 */
export function useUpdateLeadDocument() {
  const { companyId } = useUserContext();

  return useCallback(
    async (jobId: string, fields: StoredFields, { needsServer = false } = {}): Promise<void> => {
      if (!companyId) throw new Error(`${NO_COMPANY_ID} ${companyId}`);
      const lead = leadDocument(companyId, jobId);
      const document = { ...fields, dateUpdated: serverTimestamp() };
      if (needsServer)
        await runTransaction({ ...lead, transaction: ({ update }) => update(document) });
      else await updateDoc({ ...lead, document });
    },
    [companyId],
  );
}
