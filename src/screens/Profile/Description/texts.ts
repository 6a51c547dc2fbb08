/**
 * Holds the wording for the profile description and the length that
 * calculateCharacterCountRemainingMessage counts down from.
 */
export const IDEAL_CHARACTER_LENGTH = 600;

export const PROFILE_DESCRIPTION_DETAILS = {
  HEADER: 'Add your profile description',
  DESCRIPTION:
    'Attract customers with a profile description that highlights who you are and what you do.',
};

export const PROFILE_DESCRIPTION_ERROR = {
  HEADER: 'Sorry the profile description page failed to load',
  DESCRIPTION: 'Please try again later',
  TOAST_TEXT: 'Could not save profile description, try again',
};

/**
 * SUCCESS_DESCRIPTION_BOLD finishes the sentence that SUCCESS_DESCRIPTION begins and brings its
 * own leading space, so the two must follow each other directly.
 */
export const PROFILE_DESCRIPTION_MODAL = {
  SUCCESS_TITLE: 'Profile description saved',
  SUCCESS_DESCRIPTION:
    "Your description has been saved and is now pending approval. We'll review your changes",
  SUCCESS_DESCRIPTION_BOLD: ' within 2 working days',
  CANCEL_DESCRIPTION:
    "You haven't saved the changes to your description. Do you want to exit without saving?",
};

/**
 * Five prompts, as many as getTextStrength has levels. WEAKEST and WEAK read the same but can be
 * changed apart.
 */
export const TEXT_STRENGTH_PROMPT = {
  EMPTY: 'Add text to strengthen your description',
  WEAKEST: 'Try adding more detail to your description',
  WEAK: 'Try adding more detail to your description',
  STRONG: 'Looks great!',
  MAXIMUM: 'Reduce the length of your description',
};
