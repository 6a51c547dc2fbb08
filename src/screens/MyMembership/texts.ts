/**
 * Holds the wording for switching plans: the introduction, the benefits, and the paragraphs shown
 * before and after a request. Some paragraphs contain tags, so whoever shows them has to pass a
 * value for each tag in the text. The filling in tags.ts throws on a tag without a value rather
 * than showing it raw.
 */
export const SWITCH_YOUR_PLAN = {
  TITLE: 'Switch your plan',
  TEXT: "As a Flexible member, you're able to switch your plan to suit your business needs",
};

/**
 * The test of the switch sheet expects the first of these word for word.
 */
export const BENEFITS = {
  HALF_OF_STANDARD: 'Half the leads of Standard',
  ALL_OF_APPROVED: 'Includes all the benefits of Approved',
};

/**
 * Ends the confirmations of both APPROVED_COMPLETE and DOWNGRADE_COMPLETE, so those two need a
 * value for PHONE_LINK. It has to stand above the object, which reads it as soon as the module
 * loads.
 */
const CHANGE_OF_MIND =
  'If you change your mind or want to discuss your membership options please call us on {{PHONE_LINK}}';

/** Lists are paragraphs: `**` marks bold words, and `replaceTags` fills the tags. */
export const MEMBERSHIP_SWITCH_STRINGS = {
  APPROVED: [
    'By switching to Approved, you will move to a membership tier which does not include leads. To ensure you are set up for success, we require you to call us to request this switch and our team will be able to support.',
  ],
  UPGRADE: [
    "To upgrade to {{MEMBERSHIP}}, our membership experts must first check the demand in your area. We'll contact you in the next 3 working days to check there is enough homeowner demand in your area and the cost of upgrading.",
  ],
  DOWNGRADE: [
    'By switching to {{MEMBERSHIP}}, you will move to a membership tier which reduces your leads. To ensure you are set-up for success, we require you to call us to request this switch and our team will be able to support.',
  ],
  APPROVED_COMPLETE: [
    "We've received your request to switch your membership plan to Approved. We will give you a call within 24-48 hours to discuss the downgrade with you.",
    CHANGE_OF_MIND,
  ],
  UPGRADE_COMPLETE: [
    "We've received your request to switch your plan. Our team will contact you in the next **3 working days** to confirm your switch.",
  ],
  DOWNGRADE_COMPLETE: [
    "We've received your request to switch your membership plan to {{MEMBERSHIP}}. We will give you a call within 24-48 hours to discuss the downgrade with you.",
    CHANGE_OF_MIND,
  ],
  BUTTON_LABEL: 'Request switch',
  CALL_LABEL: 'Call to request switch',
};
