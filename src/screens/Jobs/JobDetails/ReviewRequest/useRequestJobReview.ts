/*
 * Sends a review request for one job and tells the member how it went. A press works out which
 * contact details exist, logs the click and the ways used, then waits for the request to be stored
 * before it shows a toast. All of this is one single action, so the busy flag covers the write
 * too.
 */
import { showToast, useSingleAction } from '@/components';
import { NO_CONTACT_DETAILS_FOR_REVIEW } from '@/config';
import type { Lead } from '@/schemas';
import { captureException, EVENT_TYPE, logEvent } from '@/services/telemetry';
import { useSendReviewRequest } from './useSendReviewRequest';

/** Asks a job's homeowner for a review, by every way in which they can be reached. */
export function useRequestJobReview(job: Lead) {
  const { jobId, consumerName, consumerDetails, categoryId, uniqueName } = job;
  const { email, phone } = consumerDetails ?? {};
  const { sendReviewRequest } = useSendReviewRequest();

  const [requestReview, isRequesting] = useSingleAction(async () => {
    // An empty string counts as missing. With both details this gives ['email', 'SMS'], which the
    // toast shows as "email & SMS".
    const channels = [email && 'email', phone && 'SMS'].filter(Boolean);
    if (channels.length === 0) {
      return showToast({ type: 'error', text1: NO_CONTACT_DETAILS_FOR_REVIEW });
    }

    const log = (event: string) => logEvent(event, { job_id: jobId });
    log(EVENT_TYPE.JOBS_REQUEST_REVIEW_CLICKED);
    if (email) log(EVENT_TYPE.JOBS_REQUEST_REVIEW_EMAIL);
    if (phone) log(EVENT_TYPE.JOBS_REQUEST_REVIEW_SMS);

    try {
      await sendReviewRequest(consumerName, email, phone, jobId, categoryId, uniqueName);
      const text1 = `The request has been sent by ${channels.join(' & ')} successfully`;
      showToast({ text1 });
    } catch (error) {
      captureException(error);
      showToast({ type: 'error', text1: 'Could not send review request' });
    }
  });

  return { requestReview, isRequesting };
}
