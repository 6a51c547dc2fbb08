/**
 * Holds the wording of the job notifications screen, its dialog for unsaved changes and its
 * toasts. SUBTEXT_LINE_2 ends with a space because an email address is put straight after it, on
 * the page and in a validation message.
 */
export const JOB_NOTIFICATIONS_COPY = {
  TITLE: 'Job notifications',
  SUBTEXT_LINE_1:
    "Choose how you'd like to receive notifications about jobs and who should receive them",
  SUBTEXT_LINE_2: 'To add a new email or SMS recipient, please email us at ',
  EMAIL: 'Email',
  SMS: 'SMS',
};

export const JOB_NOTIFICATIONS_MODAL = {
  CANCEL_TITLE: 'Unsaved changes',
  CANCEL_DESCRIPTION: 'Your changes to your preferences will be lost if you do not save them',
  CANCEL_CONTINUE_EDITING_BUTTON: 'Save changes',
  CANCEL_IGNORE_CHANGES_BUTTON: 'Discard changes',
};

export const UPDATE_NOTIFICATION_PREFERENCES_TOAST = {
  SUCCESS_TEXT: 'Your changes have been saved',
  ERROR_TEXT: 'Unable to save changes, please try again',
};
