import { useCallback } from 'react';
import {
  FirestoreCollection,
  generateId,
  type PathDescriptor,
  serverTimestamp,
  setDoc,
  updateDoc,
} from '@/services/firestore';
import { useUserContext } from '@/session';

/** Asks homeowners for reviews: the back end writes to them once the request is stored. */
export function useSendReviewRequest() {
  const { companyId } = useUserContext();

  const reviewRequest = useCallback(
    (id: string): PathDescriptor => ({
      collection: FirestoreCollection.Companies,
      doc: companyId?.toString(),
      sub: { collection: FirestoreCollection.ReviewRequests, doc: id },
    }),
    [companyId],
  );

  const sendReviewRequest = useCallback(
    async (
      fullName: string,
      email?: string,
      phone?: string,
      jobId?: string,
      categoryId?: number,
      uniqueName?: string,
    ) => {
      const id = generateId(FirestoreCollection.ReviewRequests);
      await setDoc({
        ...reviewRequest(id),
        document: {
          id,
          jobId: jobId ?? null,
          fullName,
          email: email || null,
          phone: phone || null,
          sent: false,
          dateCreated: serverTimestamp(),
          categoryId: categoryId ?? null,
          uniqueName: uniqueName ?? null,
        },
      });
    },
    [reviewRequest],
  );

  const sendReminder = useCallback(
    (id: string) => updateDoc({ ...reviewRequest(id), document: { sent: true } }),
    [reviewRequest],
  );

  return { sendReviewRequest, sendReminder };
}
