/*
 * Shows the screen for adding an accreditation. The screen loads the library and passes it to the
 * form, while useCreateForm holds the choice, the expiry date and the saving. The chosen entry
 * decides which further inputs appear: a proof upload if it requires approval, and a date if the
 * status rules ask for one.
 */
import { Typography } from '@bwk/kit';
import { createTessalStyles, createTestIds } from '@bwk/style';
import { View } from 'react-native';
import {
  ContentSegment,
  DatePicker,
  ErrorScreen,
  SaveButton,
  WebStyledScrollView,
} from '@/components';
import { SOMETHING_WENT_WRONG, TRY_AGAIN } from '@/config';
import type { Accreditation } from '@/schemas';
import { AccreditationAttachments } from '../parts/AccreditationAttachments';
import { AccreditationDisclaimer } from '../parts/AccreditationDisclaimer';
import { AccreditationDocumentUpload } from '../parts/AccreditationDocumentUpload';
import { AccreditationsUploadType } from '../parts/proof';
import { needsExpiryDate } from '../statusRules';
import { EXPIRY_DATE } from '../texts';
import { useAccreditationLibrary } from '../useAccreditations';
import { AccreditationDropdown } from './AccreditationDropdown';
import { useCreateForm } from './useCreateForm';

export function AccreditationsCreate() {
  const { array, error, refetch } = useAccreditationLibrary();
  // An error alone doesn't replace the form: with a library already loaded, a failed reload would
  // otherwise unmount it and lose what the user has entered. While the first load runs there is no
  // error, so the form shows with an empty list.
  if (error && array.length === 0) {
    return <ErrorScreen title={SOMETHING_WENT_WRONG} message={TRY_AGAIN} handleRefresh={refetch} />;
  }

  return (
    <WebStyledScrollView>
      <ContentSegment style={styles.segment}>
        <View style={styles.introduction}>
          <Typography use="title">Add an accreditation</Typography>
          <Typography use="bodySmall">
            Complete the information below and upload your certificate or proof of accreditation
          </Typography>
        </View>
        <AccreditationCreateForm library={array} />
      </ContentSegment>
      <ContentSegment>
        <AccreditationDisclaimer />
      </ContentSegment>
    </WebStyledScrollView>
  );
}

const testIds = createTestIds('accreditation-create-form', {
  DATE_PICKER: 'date-picker',
  SAVE_BUTTON: 'save-button',
});

/**
 * Kept apart from the screen so that its state starts when the form is mounted, after the error
 * check.
 */
function AccreditationCreateForm({ library }: { library: Accreditation[] }) {
  const { entry, choose, expiryDate, changeExpiryDate, uploadIds, canSave, isSaving, save } =
    useCreateForm();

  // Touches are blocked while saving, so the entry and date can't be changed by touch under a
  // running save. The key on the upload gives each accreditation a fresh one, so no state of the
  // former choice carries over.
  return (
    <View style={styles.form} pointerEvents={isSaving ? 'none' : 'auto'}>
      <AccreditationDropdown accreditations={library} value={entry} onChange={choose} />
      <AccreditationAttachments type={AccreditationsUploadType.Add} documentIds={uploadIds} />
      {entry?.requiresApproval && (
        <AccreditationDocumentUpload
          key={entry.accreditationId}
          type={AccreditationsUploadType.Add}
          accreditationId={entry.accreditationId}
          attachmentCount={0}
        />
      )}
      {entry && needsExpiryDate(entry) && (
        <DatePicker
          label={EXPIRY_DATE}
          placeholder={EXPIRY_DATE}
          value={expiryDate}
          onDateChanged={changeExpiryDate}
          testID={testIds.DATE_PICKER}
        />
      )}
      <SaveButton form={{ canSave, isSaving, save }} testID={testIds.SAVE_BUTTON} />
    </View>
  );
}

const styles = createTessalStyles(({ spacing }) => ({
  segment: { gap: spacing(3), marginBottom: spacing(3) },
  introduction: { gap: spacing(1) },
  form: { gap: spacing(2) },
}));
