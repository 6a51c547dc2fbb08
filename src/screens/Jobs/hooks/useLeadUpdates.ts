import { useCallback, useMemo } from 'react';
import { type AcceptedStatus, type DeclineReason, LeadStatus } from '@/schemas';
import { serverTimestamp } from '@/services/firestore';
import { useUserContext } from '@/session';
import { progressFields } from './progressFields';
import { useUpdateLeadDocument } from './useUpdateLeadDocument';

/** Everything that a member can change of a lead. The functions stay the same between renders. */
export function useLeadUpdates() {
  const { user } = useUserContext();
  const respondedBy = user?.displayName || user?.email || 'unknown';
  const updateLeadDocument = useUpdateLeadDocument();

  const updateJobStatus = useCallback(
    (jobId: string, status: LeadStatus) =>
      updateLeadDocument(
        jobId,
        { status, respondedBy, dateResponded: serverTimestamp() },
        // A job that only looks accepted is a job lost.
        { needsServer: status === LeadStatus.TentativelyAccepted },
      ),
    [updateLeadDocument, respondedBy],
  );

  const otherUpdates = useMemo(
    () => ({
      updateJobAcceptedStatus: (jobId: string, acceptedStatus: AcceptedStatus) =>
        updateLeadDocument(jobId, progressFields(acceptedStatus)),

      updateSurveyStatus: (
        jobId: string,
        declineReason: DeclineReason,
        declineReasonDescription?: string,
      ) =>
        updateLeadDocument(jobId, {
          declineReason,
          ...(declineReasonDescription && { declineReasonDescription }),
        }),

      addJobNote: (jobId: string, notes: string) =>
        updateLeadDocument(jobId, { notes, notesDateUpdated: serverTimestamp() }),

      markJobViewed: (jobId: string) =>
        updateLeadDocument(jobId, { viewed: true, dateViewed: serverTimestamp() }),
    }),
    [updateLeadDocument],
  );

  return { updateJobStatus, ...otherUpdates };
}
