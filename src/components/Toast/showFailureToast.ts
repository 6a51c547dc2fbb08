import { SOMETHING_WENT_WRONG, TRY_AGAIN } from '@/config';
import { captureException } from '@/services/telemetry';
import { showToast } from './toast';

/** Tells the member that what they asked for did not happen, and reports the cause if given. */
export function showFailureToast(cause?: unknown) {
  if (cause) captureException(cause);
  showToast({ type: 'error', text1: SOMETHING_WENT_WRONG, text2: TRY_AGAIN });
}
