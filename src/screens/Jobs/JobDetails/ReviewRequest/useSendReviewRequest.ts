/*
 * Ties review requests to the company of the current user. Sending returns the promise of the
 * store function, so a caller learns of a failed write and has to handle it.
 */
import { reviewRequestDocument, updateConfirmed } from '@/services/firestore';
import { useUserContext } from '@/session';
import { storeReviewRequest } from './storeReviewRequest';

/** Asks homeowners for reviews: the back end writes to them once the request is stored. */
export function useSendReviewRequest() {
  const { companyId } = useUserContext();

  // Gaps are stored as null. An empty e-mail address or phone number becomes null too, while a
  // category id of 0 is kept.
  const sendReviewRequest = (
    fullName: string,
    email?: string,
    phone?: string,
    jobId?: string,
    categoryId?: number,
    uniqueName?: string,
  ) =>
    storeReviewRequest(companyId, {
      jobId: jobId ?? null,
      fullName,
      email: email || null,
      phone: phone || null,
      categoryId: categoryId ?? null,
      uniqueName: uniqueName ?? null,
    });

  const sendReminder = async (id: string) => {
    await updateConfirmed({ ...reviewRequestDocument(companyId, id), document: { sent: true } });
  };

  return { sendReviewRequest, sendReminder };
}
