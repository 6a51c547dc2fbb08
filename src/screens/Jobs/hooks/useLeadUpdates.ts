import { getDefaultStore, useAtomValue } from 'jotai';
import { useCallback, useMemo } from 'react';
import { type AcceptedStatus, type DeclineReason, LeadStatus } from '@/schemas';
import { serverTimestamp } from '@/services/firestore';
import { memberAtom } from '@/services/sessionEnd';
import { useUserContext } from '@/session';
import {
  isJobAccepted,
  isJobAwaitingAnswer,
  isJobClosedUnanswered,
  isJobDeclined,
} from '../rules/leadStatus';
import { progressFields } from './progressFields';
import { useMarkLead, useUpdateLeadDocument } from './useUpdateLeadDocument';

/** The job itself shows a stored answer a moment later. */
const ECHO_TIME = 1000;

const answersAtom = memberAtom<Record<string, LeadStatus | undefined>>({});
const noteAnswer = (jobId: string, status?: LeadStatus) =>
  getDefaultStore().set(answersAtom, all => ({ ...all, [jobId]: status }));

/** An answer is final, so no screen may ask for another while one is on its way. */
export const useAnswerUnderWay = (jobId: string) => useAtomValue(answersAtom)[jobId];

/** Everything that a member can change of a lead. The functions stay the same between renders. */
export function useLeadUpdates() {
  const { user } = useUserContext();
  const respondedBy = user?.displayName || user?.email || 'unknown';
  const updateLeadDocument = useUpdateLeadDocument();
  const markLead = useMarkLead();

  const updateJobStatus = useCallback(
    (jobId: string, status: LeadStatus) => {
      noteAnswer(jobId, status);
      const update = updateLeadDocument(jobId, ({ status: stored, closed }) => {
        const offer = { status: stored, closed };
        const isAccepting = status === LeadStatus.TentativelyAccepted;
        if (isAccepting ? isJobAccepted(stored) : isJobDeclined(stored)) return undefined;
        // Once the homeowner has closed the job, there is nothing left to decline.
        if (!isAccepting && isJobClosedUnanswered(offer)) return undefined;
        // The job may have been answered on another device, or closed by the homeowner.
        if (!isJobAwaitingAnswer(offer)) {
          throw new Error('The job is no longer on offer');
        }
        return { status, respondedBy, dateResponded: serverTimestamp() };
      });
      update.then(
        () => setTimeout(noteAnswer, ECHO_TIME, jobId),
        () => noteAnswer(jobId),
      );
      return update;
    },
    [updateLeadDocument, respondedBy],
  );

  const otherUpdates = useMemo(
    () => ({
      updateJobAcceptedStatus: (jobId: string, acceptedStatus: AcceptedStatus) =>
        updateLeadDocument(jobId, job => progressFields(acceptedStatus, job)),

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
        markLead(jobId, { viewed: true, dateViewed: serverTimestamp() }),
    }),
    [updateLeadDocument, markLead],
  );

  return { updateJobStatus, ...otherUpdates };
}
