import { createTessalStyles, createTestIds } from '@bwk/style';
import { isPast } from 'date-fns/isPast';
import { useLayoutEffect, useRef, useState } from 'react';
import { View } from 'react-native';
import { DatePicker, SaveButton, showFailureToast, useSingleAction } from '@/components';
import type { Accreditation, CompanyAccreditation } from '@/schemas';
import { accreditationsUploadService } from '@/services/storage';
import { EVENT_TYPE, logEvent } from '@/services/telemetry';
import { differsFromRecord, isUpdateFormValid, toEventParams } from '../formRules';
import { AccreditationAttachments } from '../parts/AccreditationAttachments';
import { AccreditationDocumentUpload } from '../parts/AccreditationDocumentUpload';
import { AccreditationsUploadType, useProofUploads } from '../parts/proof';
import { needsExpiryDate } from '../statusRules';
import { EXPIRY_DATE } from '../texts';
import type { Submission } from '../useAccreditations';

const testIds = createTestIds('accreditation-update-form', {
  DATE_PICKER: 'date-picker',
  SAVE_BUTTON: 'save-button',
});

interface AccreditationUpdateFormProps {
  accreditation: Accreditation;
  companyAccreditation: CompanyAccreditation;
  updateAccreditation: (entry: Accreditation, submission: Submission) => Promise<void>;
}

/** Submits a record again. Later changes of the record leave the member's input alone. */
export function AccreditationUpdateForm({
  accreditation: entry,
  companyAccreditation: record,
  updateAccreditation,
}: AccreditationUpdateFormProps) {
  const [expiryDate, setExpiryDate] = useState(record.expiryDate);
  const [kept, setKept] = useState(record.proof ?? []);
  const uploads = useProofUploads(entry.accreditationId);
  useClearedUploads();

  const [save, isSaving] = useSingleAction(() => {
    logEvent(EVENT_TYPE.ACCREDITATIONS_VIEW_SUBMIT, toEventParams(entry));
    const proof = [...kept, ...uploads.getFinishedUploads()];
    return updateAccreditation(entry, { expiryDate, proof }).catch(showFailureToast);
  });

  const hasProof = kept.length > 0 || uploads.hasFinishedUpload;
  const isChanged =
    uploads.uploadIds.length > 0 || differsFromRecord(entry, record, { expiryDate, proof: kept });
  const canSave =
    isChanged && isUpdateFormValid(entry, { expiryDate, hasProof }) && !uploads.isUploading;

  return (
    <View style={styles.form} pointerEvents={isSaving ? 'none' : 'auto'} testID={testIds.ROOT}>
      <AccreditationAttachments
        type={AccreditationsUploadType.Update}
        documentIds={uploads.uploadIds}
        attachments={kept}
        removeAttachment={({ reference }) =>
          setKept(list => list.filter(proof => proof.reference !== reference))
        }
      />
      {entry.requiresApproval && (
        <AccreditationDocumentUpload
          type={AccreditationsUploadType.Update}
          accreditationId={entry.accreditationId}
          attachmentCount={kept.length}
        />
      )}
      {needsExpiryDate(entry) && (
        <DatePicker
          label={EXPIRY_DATE}
          placeholder={EXPIRY_DATE}
          value={expiryDate}
          isInvalid={!!expiryDate && isPast(expiryDate)}
          onDateChanged={date => {
            setExpiryDate(date);
            logEvent(EVENT_TYPE.ACCREDITATIONS_VIEW_CHANGED_EXPIRY);
          }}
          testID={testIds.DATE_PICKER}
        />
      )}
      <SaveButton form={{ canSave, isSaving, save }} size="small" testID={testIds.SAVE_BUTTON} />
    </View>
  );
}

/** Starts without the uploads of an earlier visit. */
function useClearedUploads() {
  const isCleared = useRef(false);
  useLayoutEffect(() => {
    // It also runs when the screen returns from beneath another one.
    if (isCleared.current) return;
    isCleared.current = true;
    void accreditationsUploadService.clear();
  }, []);
}

const styles = createTessalStyles(({ spacing }) => ({ form: { gap: spacing(2) } }));
