import { SOMETHING_WENT_WRONG, TRY_AGAIN } from '@/config';
import { showToast } from './toast';

/** Tells the member that what they asked for did not happen. */
export const showFailureToast = () =>
  showToast({ type: 'error', text1: SOMETHING_WENT_WRONG, text2: TRY_AGAIN });
