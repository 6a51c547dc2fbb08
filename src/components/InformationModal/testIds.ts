/*
 * Names the test ids that both information modals share; ROOT is not listed, since createTestIds
 * supplies it.
 */
import { createTestIds } from '@bwk/style';

export const testIds = createTestIds('information-modal', {
  PRIMARY_BUTTON: 'primary-button',
  MUTED_BUTTON: 'muted-button',
  OVERRIDE_TITLE: 'override-title',
  TITLE: 'title',
  SUBTITLE: 'subtitle',
  PARAGRAPH: 'paragraph',
});
