/*
 * Keeps the wording of the insurance screens, with their toasts, labels and error messages. The
 * strings are plain constants, except where a template puts in the website's name or the shared
 * responsibility text. Some are fragments that have to be joined on screen, so a change to one
 * must be read together with its neighbours.
 */
import { PUBLIC_WEBSITE_NAME } from '@/config';

export const COMPANY_ID_ERROR =
  'Unable to retrieve insurance information, there was a problem retrieving the companyId';

/**
 * useSelfCertify shows SUCCESS after a save and ERROR after a failed one.
 */
export const TOASTER_TEXT = {
  SUCCESS: 'PLI status saved',
  ERROR: 'Unable to save changes',
  PLI_SUBMITTED: 'PLI submitted successfully',
  FILE_UNABLE_TO_DELETE: 'Unable to delete document',
};

export const BUTTON_LABELS = {
  YES: 'Yes',
  NO: 'No',
  SAVE: 'Save',
  ADD_DOCUMENT: 'Add document',
  ADD_ANOTHER_DOCUMENT: 'Add another document',
};

export const INSURER_INPUT = { LABEL: 'Insurer', PLACEHOLDER: 'Insurer' };
export const DATE_PICKER_DETAILS = { LABEL: 'Expiry Date', PLACEHOLDER: 'Expiry Date' };

export const PLI_DETAILS = {
  HEADER: 'Public Liability Insurance',
  DESCRIPTION_NO_ACTIVE_POLICY_BOLD: 'You have told us you do not have active PLI.',
  DESCRIPTION_NO_ACTIVE_POLICY_REGULAR:
    'If this has changed, please update your Insurance with an active and valid policy',
  DESCRIPTION_EXPIRED:
    'Our records show that your Public Liability Insurance (PLI) has expired. Please update your Insurance with an active and valid policy',
  ACTIVE_PLI_TEXT: 'Do you have active PLI?',
};

/**
 * Both disclaimers end with this, so the terms read the same before and after the answer.
 */
const RESPONSIBILITY =
  'You are responsible for ensuring your insurance policy and documentation is active and valid. Brindlewick does not accept responsibility if you falsely claim to hold active PLI and we reserve the right to terminate your membership if we believe you have provided false information.';

export const PLI_DISCLAIMER = {
  HEADER: 'Disclaimer',
  DESCRIPTION_UNSELECTED: `By answering 'Yes', you are confirming you have active PLI relevant to your area of work. ${RESPONSIBILITY}`,
  DESCRIPTION_ACTIVE: `You have confirmed you have active PLI relevant to your area of work. ${RESPONSIBILITY}`,
};

/**
 * DESCRIPTION_PLI_PENDING stops at "within" and needs a time after it, with a space put between.
 * The two CONTACT strings enclose a time and bring their own space and brackets. VALIDATION_RULES
 * repeats the limits of PLI_FILE_GUARDS by hand, so a new file type or size has to be changed in
 * both places.
 */
export const PLI_DOC_UPLOAD = {
  DESCRIPTION_HEADER: 'Add your PLI',
  DESCRIPTION_HEADER_PLI_PENDING: 'Your PLI is pending review',
  DESCRIPTION_HEADER_PLI_REJECTED: 'Your PLI was rejected',
  DESCRIPTION: `Your PLI details are required before we can display your profile on ${PUBLIC_WEBSITE_NAME}`,
  DESCRIPTION_PLI_PENDING:
    "We're reviewing your documents and information and will update you within",
  DESCRIPTION_PLI_REJECTED: 'There was an issue with your PLI. You can either:',
  DESCRIPTION_PLI_REJECTED_OPTION_UPLOAD: 'Submit a new, valid document; or',
  DESCRIPTION_PLI_REJECTED_OPTION_CONTACT_START: 'Wait for our team to contact you (within ',
  DESCRIPTION_PLI_REJECTED_OPTION_CONTACT_END: ') to explain why it was rejected',
  DESCRIPTION_PLI_3_DAYS: '3 working days',
  SUPPORTING_DOCUMENTS: 'Supporting documents',
  VALIDATION_RULES:
    'You may only upload PDF, JPG, JPEG, PNG and DOCX file types. Maximum file size is 10MB.',
};

export const PLI_DOC_UPLOAD_ERRORS = { UPLOAD_FAILED: 'Upload failed' };

export const UNSAVED_CHANGES = 'Your PLI has unsaved changes. Do you want to exit without saving?';
