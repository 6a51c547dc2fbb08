/*
 * Names the test ids of the board's elements in one place.
 */
import { createTestIds } from '@bwk/style';

/**
 * The ROOT id that the screen uses is not listed, so it comes from createTestIds.
 */
export const TEST_IDS = createTestIds('jobs_board', {
  ERROR_SCREEN: 'error-screen',
  HEADER: 'header',
  HELP_ICON: 'help-icon',
  LEADS_INFO_BUTTON: 'leads-info-button',
  NEW_TAB: 'new-tab',
  AWAITING_RESPONSE_TAB: 'awaiting-response-tab',
  LIST: 'list',
  LIST_HEADER: 'list-header',
  FILTERS_TEXT_LINK: 'filters-text-link',
  AWAITING_RESPONSE: 'awaiting-response',
});
