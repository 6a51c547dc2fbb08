/*
 * Holds the wording of the accreditation screens as constants, with no logic beyond joining
 * strings. The website's name comes from the config. Some texts carry ** marks around words, which
 * belong to the string and print as they are unless the display interprets them.
 */
import { PUBLIC_WEBSITE_NAME } from '@/config';

export const ACCREDITATIONS = {
  DESCRIPTION: `Some accreditations will require proof before we can show your profile to customers for specific categories on ${PUBLIC_WEBSITE_NAME}.`,
  ADD_BUTTON_LABEL: 'Add new accreditation',
};

/**
 * Both disclaimers end in this passage, so a change here reaches the two of them.
 */
const RESPONSIBILITY =
  'You are responsible for ensuring your documents are up-to-date and valid. Brindlewick does not accept responsibility if you falsely claim to hold an accreditation and we reserve the right to terminate your membership if we believe you have provided false information.';

export const ACCREDITATIONS_DISCLAIMER = {
  HEADER: 'Disclaimer',
  DESCRIPTION_ACTIVE: `You have confirmed you have active and valid documentation for this relevant accreditation. ${RESPONSIBILITY}`,
  DESCRIPTION_NOT_ACTIVE: `By submitting this form, you are confirming you have active and valid documentation for the relevant accreditation(s). ${RESPONSIBILITY}`,
};

/**
 * DESCRIPTION ends in a space so that an address can follow directly.
 */
export const ACCREDITATIONS_NEED_HELP = {
  HEADER: 'Need Help?',
  DESCRIPTION: 'If you have any questions, email us ',
};

/**
 * ACCREDITATION_NAME in EXPIRED_TOP is literal text, not a template slot: the real name has to
 * replace it where the text is used, so the word must stay exactly as it is spelled.
 */
export const ACCREDITATIONS_STATE_DESCRIPTIONS = {
  PENDING_REVIEW:
    "We're currently reviewing your request to add this accreditation. We'll let you know the outcome by email within **3 working days**.",
  EXPIRES_SOON:
    'If you update the information below, we will review your submission within **3 working days**.',
  EXPIRED_TOP:
    'Our records show that your accreditation has expired. Please confirm you still hold an active certificate for **ACCREDITATION_NAME**.',
  EXPIRED_BOTTOM:
    "You won't appear in searches for certain categories until you've renewed your accreditation.",
  REJECTED:
    'There was an issue with your accreditation. You can submit a new valid document, however our team will contact you within **3 working days** to explain why it was rejected.',
};

export const ACCREDITATION_UPLOAD_INSTRUCTION =
  'Upload your certificate/proof of accreditation for our team to review';
export const ACCREDITATION_DELETE_TITLE = 'Delete accreditation?';
export const ACCREDITATION_DELETE_SUBTITLE =
  'If you delete this accreditation, your profile may not be shown to customers searching for certain categories.';
export const EXPIRY_DATE = 'Expiry Date';
