/*
 * Holds the state of the description editor and leaves its arrangement to a layout component. The
 * outer form waits for a profile, showing a loader or an error, and keeps the last good one. The
 * inner form edits a sanitised copy of its text: the editor's changes go into the record form,
 * whose values feed the editor, the character count and the save button in turn. A save runs
 * through the `onSave` handed down, and ends in a success dialog or an error toast.
 */
import { Modal, Typography } from '@bwk/kit';
import {
  createTessalStyles,
  createTestIds,
  tessal,
  useDesktopMediaQuery,
  useMobileSmallScreenMediaQuery,
} from '@bwk/style';
import { type ComponentType, type ReactNode, useEffect, useState } from 'react';
import { View } from 'react-native';
import {
  CancelChangesModal,
  ErrorScreen,
  Loader,
  SaveButton,
  showToast,
  useRecordForm,
} from '@/components';
import { HOOK_STATE } from '@/config';
import type { Profile } from '@/schemas';
import { useNow } from '@/services/clock';
import {
  ANALYTICS_ACTION_TYPE,
  COMPONENT_TYPE,
  captureException,
  logEvent,
} from '@/services/telemetry';
import { useIsOverdue } from '../useIsOverdue';
import { getTextCountExcludingHTML, sanitizeRichTextForWebUse } from './richText';
import { TextFormatter } from './TextFormatter/TextFormatter';
import { showLastTimeSaved } from './textRules';
import { PROFILE_DESCRIPTION_ERROR, PROFILE_DESCRIPTION_MODAL } from './texts';
import { useProfileDescription } from './useProfileDescription';

const SCREEN_NAME = 'profile_descr';
const { CLICKED, VIEWED } = ANALYTICS_ACTION_TYPE;
/**
 * Event names all start with the screen's name: `log('confirm', …)` gives
 * `profile_descr_confirm_…`.
 */
const log = (...words: string[]) => logEvent([SCREEN_NAME, ...words].join('_'));

export const testIds = createTestIds('profile-descr', {
  INSTRUCTION_SECTION: 'instruction-section',
  CAPTION: 'caption',
  SAVE_BUTTON: 'save-button',
  ERROR_SCREEN: 'error-screen',
});

/** The pieces of the form, for a layout to arrange. */
export interface DescriptionLayoutProps {
  editor: ReactNode;
  /**
   * Empty when the profile has no date of a last save.
   */
  lastSaved: ReactNode;
  saveButton: ReactNode;
  /** Visible characters. */
  textLength: number;
  /**
   * True from the editor's focus until its blur or a press on save.
   */
  isFocused: boolean;
}

/**
 * Must keep its identity between renders. A component created inline in a parent that renders
 * again would remount the editor, and lose the caret.
 */
type Layout = ComponentType<DescriptionLayoutProps>;

/** Loads, edits and saves the description: on its own screen and inside the profile alike. */
export function DescriptionForm({ layout }: { layout: Layout }) {
  const { profileData, hookState, handleSaveProfileDescription } = useProfileDescription();
  // Once the form is open, no failed read takes it away, and the member's text with it.
  const [profile, setProfile] = useState<Profile>();
  // Sets state while rendering, so React renders again at once, before the children. The
  // comparison ends the loop, and a profile that comes with a `hookState` is passed over in favour
  // of the one already held.
  if (profileData && !hookState && profileData !== profile) setProfile(profileData);
  // The wait counts only while there is no profile to show.
  const isOverdue = useIsOverdue(!profile);

  if (profile) {
    return <LoadedForm layout={layout} profile={profile} onSave={handleSaveProfileDescription} />;
  }
  return (
    <View style={styles.standIn}>
      {hookState === HOOK_STATE.DATA_ERROR || isOverdue ? (
        <ErrorScreen
          title={PROFILE_DESCRIPTION_ERROR.HEADER}
          message={PROFILE_DESCRIPTION_ERROR.DESCRIPTION}
          style={styles.error}
          testID={testIds.ERROR_SCREEN}
        />
      ) : (
        <Loader />
      )}
    </View>
  );
}

interface LoadedFormProps {
  layout: Layout;
  profile: Profile;
  onSave: (description: string) => Promise<unknown>;
}

/**
 * `layout` is renamed with a capital because JSX takes a lower-case tag for a built-in element.
 */
function LoadedForm({ layout: Layout, profile, onSave }: LoadedFormProps) {
  const { profileDescription, profileDescriptionLastSaved } = profile;
  const isDesktop = useDesktopMediaQuery();
  const [isFocused, setIsFocused] = useState(false);
  const [isConfirmed, setIsConfirmed] = useState(false);

  // The form starts from the sanitised text, not the stored one, so the two are compared to learn
  // whether sanitising changed anything.
  const stored = sanitizeRichTextForWebUse(profileDescription);
  // A stored text with forbidden markup can be saved clean, though the member has changed nothing.
  const isUnclean = stored !== profileDescription;
  const form = useRecordForm({
    record: { html: stored },
    isNew: isUnclean,
    onSave: ({ html }) => onSave(html),
    onSaved: () => setIsConfirmed(true),
    onFailed(error) {
      captureException(error);
      showToast({ type: 'error', text1: PROFILE_DESCRIPTION_ERROR.TOAST_TEXT });
    },
  });
  // Counts text without its markup, so a description of nothing but tags has length 0 and blocks
  // the save button.
  const textLength = getTextCountExcludingHTML(form.values.html);

  // Takes the place of the form's own `save` in the button below. Clearing the focus gives the
  // field its full height back, and on phones makes the editor's frame blur its web view, which
  // closes the keyboard.
  function save() {
    log(COMPONENT_TYPE.SAVE_BUTTON, CLICKED);
    setIsFocused(false);
    form.save();
  }

  return (
    <>
      <Layout
        textLength={textLength}
        isFocused={isFocused}
        editor={
          <TextFormatter
            text={form.values.html}
            setText={html => form.setValue('html', html)}
            inputFocused={isFocused}
            handleTextInputOnFocus={() => {
              log(COMPONENT_TYPE.INPUT, CLICKED);
              // Shrinks the field from 300 to 200, which leaves room for the keyboard.
              setIsFocused(true);
            }}
            handleTextInputOnBlur={() => setIsFocused(false)}
          />
        }
        lastSaved={profileDescriptionLastSaved && <LastSaved at={profileDescriptionLastSaved} />}
        saveButton={
          <View style={[styles.save, isDesktop && styles.desktopSave]}>
            <SaveButton
              form={{ ...form, save }}
              isBlocked={textLength < 1}
              testID={testIds.SAVE_BUTTON}
            />
          </View>
        }
      />
      {isConfirmed && <SuccessModal onDismiss={() => setIsConfirmed(false)} />}
      <CancelChangesModal
        hasDataChanged={form.hasUnsavedChanges || isUnclean}
        isSaving={form.isSaving}
        parentScreenName={SCREEN_NAME}
        modalDescription={PROFILE_DESCRIPTION_MODAL.CANCEL_DESCRIPTION}
      />
    </>
  );
}

/**
 * A component of its own, so that an update from `useNow` renders this caption again and not the
 * editor.
 */
const LastSaved = ({ at }: { at: Date }) => (
  <Typography use="caption" isMuted testID={testIds.CAPTION}>
    Last saved {showLastTimeSaved(at, useNow())}
  </Typography>
);

function SuccessModal({ onDismiss }: { onDismiss: () => void }) {
  const isSmallPhone = useMobileSmallScreenMediaQuery();
  // The dialog is mounted anew for each confirmed save, so the empty list logs one view per save.
  useEffect(() => {
    log('confirm', COMPONENT_TYPE.MODAL, VIEWED);
  }, []);

  return (
    <Modal
      visible
      icon="check-circle-fill"
      iconColor={tessal.tokenColorSystemGreen}
      title={PROFILE_DESCRIPTION_MODAL.SUCCESS_TITLE}
      buttons={[
        { buttonLabel: 'OK', buttonOnPress: onDismiss, testId: 'success-modal-dismiss-button' },
      ]}
      onClose={onDismiss}
      testID="success-modal"
    >
      <Typography isCentred style={[styles.success, isSmallPhone && styles.narrowSuccess]}>
        {PROFILE_DESCRIPTION_MODAL.SUCCESS_DESCRIPTION}
        <Typography use="bodyBold">{PROFILE_DESCRIPTION_MODAL.SUCCESS_DESCRIPTION_BOLD}</Typography>
      </Typography>
    </Modal>
  );
}

const styles = createTessalStyles(({ spacing }) => ({
  standIn: {
    flexGrow: 1,
    minHeight: 300,
    alignItems: 'center',
    backgroundColor: tessal.tokenColorPrimaryWhite,
  },
  error: { maxWidth: 300, paddingHorizontal: 0, paddingBottom: 0 },
  save: { marginTop: spacing(2) },
  desktopSave: { width: 112, alignSelf: 'flex-end' },
  success: { marginTop: spacing(2), marginHorizontal: spacing(3) },
  narrowSuccess: { marginHorizontal: spacing(1.5) },
}));
