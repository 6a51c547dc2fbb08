/*
 * Opens the app's store page, or does nothing without an address.
 */
import { openExternalLink } from '@/components';
import { APP_STORE_URL } from '@/config';

export function openStore() {
  if (APP_STORE_URL) void openExternalLink(APP_STORE_URL);
}
