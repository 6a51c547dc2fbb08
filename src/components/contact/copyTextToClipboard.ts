/*
 * Copies a text and confirms it with a toast, doing nothing for an empty or absent text.
 */
import { copyToClipboard } from '@/services/device';
import { showToast } from '../Toast/toast';

interface CopyOptions {
  disableSnackbar?: boolean;
  snackbarMessage?: string;
}

export async function copyTextToClipboard(
  text: string | null | undefined,
  { disableSnackbar, snackbarMessage = 'Copied to clipboard' }: CopyOptions = {},
) {
  if (!text) return;
  await copyToClipboard(text);
  // Reached only once the copy has succeeded; a failure goes to the caller.
  if (!disableSnackbar) showToast({ text1: snackbarMessage });
}
