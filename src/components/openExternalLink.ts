import { SOMETHING_WENT_WRONG, TRY_AGAIN } from '@/config';
import { openLink } from '@/services/device';
import { showToast } from './Toast/toast';

/** Opens an address outside the app. It never fails: callers only wait for the hand-off. */
export async function openExternalLink(url: string) {
  try {
    await openLink(url);
  } catch {
    showToast({ type: 'error', text1: SOMETHING_WENT_WRONG, text2: TRY_AGAIN });
  }
}
