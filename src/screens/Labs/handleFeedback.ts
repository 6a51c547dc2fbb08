/*
 * Opens the trade feedback page and drops a rejected attempt silently.
 */
import { openLink } from '@/services/device';

const TRADE_FEEDBACK_URL = 'https://www.brindlewick.example/trade/feedback';

export function handleFeedback() {
  openLink(TRADE_FEEDBACK_URL).catch(() => {});
}
