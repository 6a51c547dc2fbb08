import { useCallback } from 'react';
import type { AcceptedStatus } from '@/schemas';
import { serverTimestamp } from '@/services/firestore';
import { progressFields } from './progressFields';
import { useUpdateLeadDocument } from './useUpdateLeadDocument';

/** Records the progress that the member chose in the progress prompt. */
export function useProgressStatusUpdate() {
  const updateLeadDocument = useUpdateLeadDocument();

  return useCallback(
    (jobId: string, acceptedStatus: AcceptedStatus) =>
      updateLeadDocument(jobId, {
        ...progressFields(acceptedStatus),
        progressUpdateDate: serverTimestamp(),
        progressModalViewedDate: serverTimestamp(),
      }),
    [updateLeadDocument],
  );
}

/** Records that the member has seen the progress prompt for a job. */
export function useProgressModalViewedUpdate() {
  const updateLeadDocument = useUpdateLeadDocument();

  return useCallback(
    (jobId: string) => updateLeadDocument(jobId, { progressModalViewedDate: serverTimestamp() }),
    [updateLeadDocument],
  );
}
