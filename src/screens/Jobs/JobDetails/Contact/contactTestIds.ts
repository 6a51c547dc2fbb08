/*
 * Holds the test ids shared by the contact panel and the message shown while details are awaited.
 */
import { createTestIds } from '@bwk/style';

export const CONTACT_TEST_IDS = createTestIds('contact-details', {
  PHONE_BUTTON: 'phone-button',
  EMAIL_BUTTON: 'email-button',
  WHATSAPP_BUTTON: 'whatsapp-button',
  SMS_BUTTON: 'sms-button',
  PREVIOUS_SCREEN_BUTTON: 'previous-screen-button',
});
