/*
 * Fixed texts of a guide's buttons and the test ids of its parts.
 */
import { createTestIds } from '@bwk/style';

export const DEFAULT_CTA_BUTTON_TEXT = 'Next';
export const SKIP_BUTTON_TEXT = 'Skip';

export const TEST_IDS = createTestIds('kernwell-native-guide', {
  MODAL: 'modal',
  ITEM: 'item',
  NEXT_BUTTON: 'next-button',
  SKIP_BUTTON: 'skip-button',
});
