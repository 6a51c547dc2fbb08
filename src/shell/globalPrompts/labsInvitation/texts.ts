/**
 * Holds the invitation's wording and the text of the rings.
 */
export const BETA_INFORMATION_MODAL_TITLE = "You've been selected!";
export const BETA_INFORMATION_MODAL_SUBTITLE = 'Try out our new features first';
export const BETA_INFORMATION_MODAL_PARAGRAPH =
  'As a valued member, we need your help to test new features that will improve your experience.';
export const BETA_INFORMATION_MODAL_OPT_IN_BUTTON = 'Sign up to test new features';
export const BETA_INFORMATION_MODAL_CANCEL_BUTTON = 'Close';
/**
 * The trailing dash and space separate the repeats, also where the ends meet.
 */
export const BRINDLEWICK_LABS_TEXT = 'BRINDLEWICK LABS - '.repeat(3);
