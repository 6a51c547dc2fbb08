/**
 * Holds the wording of the Labs screen; the three descriptions form one sentence around the
 * feedback link, and the screen adds the spaces between them.
 */
export const BRINDLEWICK_LABS = 'Brindlewick Labs';
export const LABS_DESCRIPTION =
  'Join our journey, where your insights lead innovation. Opt-in for early access to beta features and play a crucial role in shaping the future of our platform. While these features might not be perfect yet, your';
export const LABS_DESCRIPTION_2 = 'feedback';
export const LABS_DESCRIPTION_3 = 'is invaluable';
export const LABS_SUBHEADING = 'Experience the future! Opt-in to the following:';
