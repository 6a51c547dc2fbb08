/*
 * Turns changes of stored review requests into messages to the homeowner, which it records in the
 * shared list of requests. It keeps no state: comparing the document before and after the change
 * tells which message is due.
 */
import { PROJECTS } from '../addresses';
import type { Local } from '../local';

const PATH = /^companies\/([^/]+)\/reviewRequests\/([^/]+)$/;

/** A stored request asks the homeowner for a review; marking it as sent sends the reminder. */
export const watchReviewRequests = ({ requests, store }: Local) =>
  store.onChange(({ project, path, before, after }) => {
    const [, companyId, requestId] = PATH.exec(path) ?? [];
    if (project !== PROJECTS.main || !companyId || !after) return;
    // Only the step from unsent to sent counts, so later edits of a sent request remind nobody
    // again.
    const isReminder = Boolean(before && !before.sent && after.sent);
    // A new document has no "before" and passes as a first request.
    if (before && !isReminder) return;
    requests.add({
      service: 'communications',
      method: 'POST',
      path: isReminder ? '/review-reminders' : '/review-requests',
      companyId: Number(companyId),
      body: {
        requestId,
        channels: [after.email && 'email', after.phone && 'sms'].filter(Boolean),
      },
    });
  });
