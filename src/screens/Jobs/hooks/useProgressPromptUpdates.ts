import { useCallback } from 'react';
import type { AcceptedStatus } from '@/schemas';
import { serverTimestamp } from '@/services/firestore';
import { progressFields } from './progressFields';
import { useMarkLead, useUpdateLeadDocument } from './useUpdateLeadDocument';

/** Records the progress that the member chose in the progress prompt. */
export function useProgressStatusUpdate() {
  const updateLeadDocument = useUpdateLeadDocument();

  return useCallback(
    (jobId: string, acceptedStatus: AcceptedStatus) =>
      updateLeadDocument(jobId, job => ({
        ...progressFields(acceptedStatus, job),
        progressUpdateDate: serverTimestamp(),
        progressModalViewedDate: serverTimestamp(),
      })),
    [updateLeadDocument],
  );
}

/** Records that the member has seen the progress prompt for a job. */
export function useProgressModalViewedUpdate() {
  const markLead = useMarkLead();

  return useCallback(
    (jobId: string) => markLead(jobId, { progressModalViewedDate: serverTimestamp() }),
    [markLead],
  );
}
