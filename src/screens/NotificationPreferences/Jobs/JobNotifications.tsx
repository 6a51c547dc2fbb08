/*
 * Lets a member choose who is told about jobs by email and by SMS. The hook supplies the two lists
 * of recipients and one form, whose values are the chosen ids and the SMS switch. The accordions
 * and the switch write into that form, and the save button and the dialog for unsaved changes work
 * on the same one. The hook's save function then carries the choice to the company's document.
 */
import { ToggleSwitch, Typography } from '@bwk/kit';
import { createTessalStyles, createTestIds, tessal, useDesktopMediaQuery } from '@bwk/style';
import { ScrollView, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import {
  CancelChangesModal,
  InlineLink,
  SaveButton,
  SectionBand,
  sendEmail,
  useLogShown,
} from '@/components';
import { MEMBERSHIP_ADVICE_EMAIL } from '@/config';
import { EVENT_TYPE } from '@/services/telemetry';
import { JobNotificationsAccordion } from './JobNotificationsAccordion';
import { JOB_NOTIFICATIONS_COPY as COPY, JOB_NOTIFICATIONS_MODAL as MODAL } from './texts';
import { useJobNotifications } from './useJobNotifications';

/**
 * The root's id isn't listed here, though the page uses it: createTestIds provides ROOT besides
 * these.
 */
const testIds = createTestIds('job-notifications', {
  SMS_TOGGLE: 'sms-toggle',
  EMAIL_ACCORDION: 'email-accordion',
  SMS_ACCORDION: 'sms-accordion',
  SAVE_BUTTON: 'save-button',
  EMAIL_LINK: 'email-link',
});

export function JobNotifications() {
  const isDesktop = useDesktopMediaQuery();
  // The bottom inset pads the scrolled content rather than the page, so the save button can scroll
  // clear of the system's bar while the white background still reaches the edge.
  const { bottom } = useSafeAreaInsets();
  // Both lists hold inactive recipients too, since those are the ones a member can switch to.
  const { emailPreferences, smsPreferences, form } = useJobNotifications();
  // These are ids made by idOf, not addresses. The SMS switch sets only isSmsEnabled and leaves
  // the sms id alone. For a company with no active SMS recipient, sms starts undefined, so turning
  // the switch on isn't enough: validation puts its message under the SMS list until a row is
  // picked.
  const { email, sms, isSmsEnabled } = form.values;

  useLogShown(EVENT_TYPE.JOBS_NOTIFICATIONS_SHOW);

  // In the dialog, the continue button saves: it calls form.save and is labelled "Save changes",
  // whatever the name of its text says. The SMS accordion is disabled while SMS is off, but still
  // shows the chosen recipient in its summary.
  return (
    <ScrollView
      style={styles.page}
      contentContainerStyle={[isDesktop && styles.column, { paddingBottom: bottom }]}
      testID={testIds.ROOT}
    >
      <View style={styles.card}>
        <Typography use="subHeader">{COPY.TITLE}</Typography>
        <Typography>{COPY.SUBTEXT_LINE_1}</Typography>
        <Typography>
          {COPY.SUBTEXT_LINE_2}
          <InlineLink
            onPress={() => sendEmail({ to: MEMBERSHIP_ADVICE_EMAIL })}
            testID={testIds.EMAIL_LINK}
          >
            {MEMBERSHIP_ADVICE_EMAIL}
          </InlineLink>
        </Typography>
      </View>
      <SectionBand />
      <View style={styles.card}>
        <Typography use="bodyMedium">{COPY.EMAIL}</Typography>
        <JobNotificationsAccordion
          type="email"
          recipients={emailPreferences}
          selected={email}
          onSelect={id => form.setValue('email', id)}
          testID={testIds.EMAIL_ACCORDION}
        />
        <View style={styles.smsRow}>
          <Typography use="bodyMedium">{COPY.SMS}</Typography>
          <ToggleSwitch
            isChecked={isSmsEnabled}
            onToggle={() => form.setValue('isSmsEnabled', !isSmsEnabled)}
            accessibilityLabel={COPY.SMS}
            testID={testIds.SMS_TOGGLE}
          />
        </View>
        <JobNotificationsAccordion
          type="sms"
          recipients={smsPreferences}
          selected={sms}
          onSelect={id => form.setValue('sms', id)}
          isDisabled={!isSmsEnabled}
          testID={testIds.SMS_ACCORDION}
        />
        {form.errors.sms && (
          <Typography use="caption" aria-live="polite" style={styles.error}>
            {form.errors.sms}
          </Typography>
        )}
        <View style={[styles.save, isDesktop && styles.desktopSave]}>
          <SaveButton form={form} testID={testIds.SAVE_BUTTON} />
        </View>
      </View>
      <CancelChangesModal
        hasDataChanged={form.hasUnsavedChanges}
        isSaving={form.isSaving}
        onPressContinue={form.save}
        parentScreenName="job_notif"
        modalTitle={MODAL.CANCEL_TITLE}
        modalDescription={MODAL.CANCEL_DESCRIPTION}
        icon="warning-circle-fill"
        iconColor={tessal.tokenColorSystemOrange}
        continueButtonLabel={MODAL.CANCEL_CONTINUE_EDITING_BUTTON}
        discardButtonLabel={MODAL.CANCEL_IGNORE_CHANGES_BUTTON}
      />
    </ScrollView>
  );
}

/**
 * The column and desktopSave styles apply on desktop only. Elsewhere the card and the save button
 * take the full width.
 */
const styles = createTessalStyles(({ spacing }) => ({
  page: { backgroundColor: tessal.tokenColorPrimaryWhite },
  column: { width: '100%', maxWidth: 800, alignSelf: 'center' },
  card: { gap: spacing(1.5), padding: spacing(3) },
  smsRow: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    marginTop: spacing(1.5),
  },
  error: { color: tessal.tokenColorPrimaryRed },
  save: { marginTop: spacing(1.5) },
  desktopSave: { width: 112, alignSelf: 'flex-end' },
}));
