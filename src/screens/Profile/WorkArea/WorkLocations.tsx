import { TextArea, Typography } from '@bwk/kit';
import { createTessalStyles, createTestIds, useDesktopMediaQuery } from '@bwk/style';
import { View } from 'react-native';
import {
  CancelChangesModal,
  ErrorScreen,
  FormPage,
  Loader,
  SaveButton,
  showFailureToast,
  useLogShown,
  useRecordForm,
} from '@/components';
import { SOMETHING_WENT_WRONG, TRY_AGAIN } from '@/config';
import { ANALYTICS_ACTION_TYPE, EVENT_TYPE, logEvent } from '@/services/telemetry';
import { getCharactersRemainingText } from '../Description/textRules';
import { useLegacyCompanyWorkArea } from './workAreaHooks';

const SCREEN_NAME = 'work_locations';
const MAX_CHARACTER_LENGTH = 200;

const WORK_LOCATIONS_DETAILS = {
  HEADER: 'Tell consumers where you work',
  BODY: 'This text will display on your public profile, so that consumers know your working area.',
  BODY_SECONDARY: "Keep it simple and easy to read, such as 'Within the M25'.",
  TEXT_AREA_LABEL: 'Work locations',
  TEXT_AREA_PLACEHOLDER: 'Work location text',
  CANCEL_DESCRIPTION:
    "You haven't saved the changes to your work locations. Do you want to exit without saving?",
};

const testIds = createTestIds('work-locations', {
  TITLE: 'title',
  DESCRIPTION: 'description',
  DESCRIPTION_SECONDARY: 'description-secondary',
  LOCATIONS_INPUT: 'locations-input',
  SAVE_BUTTON: 'save-button',
});

export function WorkLocations() {
  const isDesktop = useDesktopMediaQuery();
  const { company, isErrorCompanyData, refetch, updateCompanyWorkArea } =
    useLegacyCompanyWorkArea();
  const form = useRecordForm({
    record: { workLocations: company?.workLocations ?? '' },
    onSave: updateCompanyWorkArea,
    onSaved: () => logEvent(EVENT_TYPE.WORK_LOCATION_SAVED),
    onFailed: () => showFailureToast(),
  });

  useLogShown(`${SCREEN_NAME}_${ANALYTICS_ACTION_TYPE.VIEWED}`);

  if (!company) {
    if (!isErrorCompanyData) return <Loader />;
    return <ErrorScreen title={SOMETHING_WENT_WRONG} message={TRY_AGAIN} handleRefresh={refetch} />;
  }

  const text = form.values.workLocations;
  // Typing stops at the limit, but a stored text can be longer.
  const isTooLong = text.length > MAX_CHARACTER_LENGTH;

  return (
    <FormPage style={styles.screen} testID={testIds.ROOT}>
      <View style={[styles.card, isDesktop && styles.desktopCard]}>
        <Typography use="headingSMSemiBold" testID={testIds.TITLE}>
          {WORK_LOCATIONS_DETAILS.HEADER}
        </Typography>
        <Typography use="bodySMRegular" testID={testIds.DESCRIPTION}>
          {WORK_LOCATIONS_DETAILS.BODY}
        </Typography>
        <Typography use="bodySMRegular" testID={testIds.DESCRIPTION_SECONDARY}>
          {WORK_LOCATIONS_DETAILS.BODY_SECONDARY}
        </Typography>
        <TextArea
          label={WORK_LOCATIONS_DETAILS.TEXT_AREA_LABEL}
          placeholder={WORK_LOCATIONS_DETAILS.TEXT_AREA_PLACEHOLDER}
          hideLabel
          hideFocusBorder
          hasCounter
          multiline
          returnKeyType="done"
          // Closes a phone's keyboard. In a browser the key breaks the line, as in any text box.
          submitBehavior="blurAndSubmit"
          maxLength={MAX_CHARACTER_LENGTH}
          showErrorBorder={isTooLong}
          value={text}
          onChangeText={typed => form.setValue('workLocations', typed)}
          containerStyle={styles.box}
          inputStyle={styles.text}
          testID={testIds.LOCATIONS_INPUT}
        />
        <Typography use="caption" style={styles.counter}>
          {getCharactersRemainingText(text, MAX_CHARACTER_LENGTH)}
        </Typography>
        <SaveButton form={form} isBlocked={!text || isTooLong} testID={testIds.SAVE_BUTTON} />
      </View>
      <CancelChangesModal
        hasDataChanged={form.hasUnsavedChanges}
        isSaving={form.isSaving}
        parentScreenName={SCREEN_NAME}
        modalDescription={WORK_LOCATIONS_DETAILS.CANCEL_DESCRIPTION}
      />
    </FormPage>
  );
}

const styles = createTessalStyles(({ palette: { tessal }, spacing }) => ({
  screen: { backgroundColor: tessal.tokenColorLightBlue },
  card: {
    width: '100%',
    maxWidth: spacing(100),
    alignSelf: 'center',
    gap: spacing(1),
    padding: spacing(3),
    paddingTop: spacing(2),
    borderWidth: 1,
    borderColor: tessal.tokenColorLighterGrey,
    backgroundColor: tessal.tokenColorPrimaryWhite,
  },
  desktopCard: { marginTop: spacing(3), paddingTop: spacing(7) },
  box: { height: 100, marginTop: spacing(1.5) },
  text: { height: 98, paddingLeft: spacing(2), fontSize: 16, lineHeight: 24 },
  counter: { marginBottom: spacing(2) },
}));
