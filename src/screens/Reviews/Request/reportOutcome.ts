import { showToast } from '@/components';
import { captureException, logEvent } from '@/services/telemetry';

interface Outcomes {
  event: string;
  success: string;
  failure: string;
}

/** Tells the member how a write has ended, and the caller whether it succeeded. */
export async function reportOutcome(write: Promise<void>, { event, success, failure }: Outcomes) {
  try {
    await write;
  } catch (error) {
    captureException(error, { tags: { module: 'RequestReview' } });
    showToast({ type: 'error', text1: failure });
    return false;
  }
  logEvent(event);
  showToast({ type: 'success', text1: success });
  return true;
}
