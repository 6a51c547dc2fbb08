import { useCallback } from 'react';
import type { Lead } from '@/schemas';
import {
  type KnownFields,
  leadDocument,
  type StoredFields,
  serverTimestamp,
  updateConfirmed,
  updateLater,
} from '@/services/firestore';
import { useUserContext } from '@/session';

export const NO_COMPANY_ID =
  'Unable to retrieve jobs information, there was a problem retrieving the companyId';

function pathOf(companyId: number | undefined, jobId: string) {
  if (!companyId) throw new Error(`${NO_COMPANY_ID} ${companyId}`);
  return leadDocument(companyId, jobId);
}

type LeadChange<Fields> = KnownFields<Lead, Fields> &
  (Fields | ((stored: StoredFields) => Fields | undefined));

/**
 * Changes fields of an existing lead; it fails for one that was deleted meanwhile. Others change
 * leads too, so what depends on a lead's state is made from the stored one.
 */
export function useUpdateLeadDocument() {
  const { companyId } = useUserContext();

  return useCallback(
    async <Fields extends StoredFields>(
      jobId: string,
      change: LeadChange<Fields>,
    ): Promise<void> => {
      await updateConfirmed({
        ...pathOf(companyId, jobId),
        document(stored): StoredFields | undefined {
          if (!stored) throw new Error('The job no longer exists');
          const fields = typeof change === 'function' ? change(stored) : change;
          return fields && { ...fields, dateUpdated: serverTimestamp() };
        },
      });
    },
    [companyId],
  );
}

/** Notes what the member has seen. Nobody waits for it, and it may arrive late. */
export function useMarkLead() {
  const { companyId } = useUserContext();

  return useCallback(
    async (jobId: string, marks: StoredFields): Promise<void> =>
      updateLater({
        ...pathOf(companyId, jobId),
        document: { ...marks, dateUpdated: serverTimestamp() },
      }),
    [companyId],
  );
}
