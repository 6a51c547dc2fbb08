/**
 * Holds the wording of the search categories screen: toasts, error pages, dialogs and headings.
 * The page objects are spread straight into the error screen as props, so their keys must match
 * its prop names.
 */
export const SUCCESS_TOAST_MESSAGE = {
  type: 'success',
  text1: 'Your changes have been saved',
} as const;
export const ERROR_TOAST_MESSAGE = { type: 'error', text1: 'Unable to save changes' } as const;

export const TIMEOUT_PAGE = { title: 'Oops something\nwent wrong' };
/**
 * Shares the title of the timeout page and adds a message.
 */
export const ERROR_PAGE = { ...TIMEOUT_PAGE, message: 'Check your connection & try again' };

export const ACCORDION_ERROR_MESSAGE = 'You must have at least one category selected';

export const SEARCH_CATEGORIES_DETAILS = {
  TITLE: 'Search categories',
  DESCRIPTION: 'Choose the right categories for your business to get more of the jobs you want.',
  SUBTITLE: 'My current categories',
};

export const SEARCH_CATEGORIES_MODAL = {
  INFORMATION_TITLE: 'Accreditation required',
  INFORMATION_DESCRIPTION:
    'To add this category you need to upload the relevant accreditation to your profile',
  INFORMATION_CTA_BUTTON: 'Go to my Accreditations',
  INFORMATION_CLOSE_BUTTON: 'Close',
};

/**
 * The spread has to come first, so that the title and description below replace the general ones.
 * Both button labels are taken over unchanged.
 */
export const SEARCH_CATEGORIES_EXPIRED_MODAL = {
  ...SEARCH_CATEGORIES_MODAL,
  INFORMATION_TITLE: 'Accreditation expired',
  INFORMATION_DESCRIPTION:
    'To add this category you need to upload an up-to-date accreditation to your profile',
};

export const SEARCH_CATEGORIES_BOTTOM_SHEET = {
  TITLE: 'Remove category?',
  DESCRIPTION: 'If you remove this category you might see fewer leads in the future',
  YES_BUTTON: 'Yes, turn off category',
  NO_BUTTON: 'No, keep category',
};
