import { openLink } from '@/services/device';
import { showFailureToast } from './Toast/showFailureToast';

/** Opens an address outside the app. It never fails: callers only wait for the hand-off. */
export async function openExternalLink(url: string) {
  try {
    await openLink(url);
  } catch {
    showFailureToast();
  }
}
