/*
 * Lets a member renew an accreditation by changing its date, removing stored proofs and adding
 * uploads. State holds only those changes; what the form shows is worked out on each render from
 * the record plus the changes. Uploads live in a service outside the component, which is emptied
 * when the form first mounts. The parent learns through onUnsavedWork whether work would be lost,
 * and saving hands it just the changes.
 */
import { createTessalStyles, createTestIds } from '@bwk/style';
import { useEffect, useLayoutEffect, useRef, useState } from 'react';
import { View } from 'react-native';
import { DatePicker, SaveButton, showFailureToast, useSingleAction } from '@/components';
import type { Accreditation, Attachment, CompanyAccreditation } from '@/schemas';
import { useToday } from '@/services/clock';
import { accreditationsUploadService } from '@/services/storage';
import { EVENT_TYPE, logEvent } from '@/services/telemetry';
import { differsFromRecord, isUpdateFormValid, toEventParams } from '../formRules';
import { AccreditationAttachments } from '../parts/AccreditationAttachments';
import { AccreditationDocumentUpload } from '../parts/AccreditationDocumentUpload';
import { AccreditationsUploadType, useProofUploads } from '../parts/proof';
import { needsExpiryDate } from '../statusRules';
import { EXPIRY_DATE } from '../texts';
import type { Renewal } from '../useAccreditations';

const testIds = createTestIds('accreditation-update-form', {
  DATE_PICKER: 'date-picker',
  SAVE_BUTTON: 'save-button',
});

interface AccreditationUpdateFormProps {
  accreditation: Accreditation;
  companyAccreditation: CompanyAccreditation;
  updateAccreditation: (entry: Accreditation, renewal: Renewal) => Promise<void>;
  /** Told whether the form holds something that the record lacks: a date, a proof, a removal. */
  onUnsavedWork: (hasUnsavedWork: boolean) => void;
}

/** Submits a record again, with what the member changes. The rest of the form follows the record. */
export function AccreditationUpdateForm({
  accreditation: entry,
  companyAccreditation: record,
  updateAccreditation,
  onUnsavedWork,
}: AccreditationUpdateFormProps) {
  // Stays undefined until the member picks a date, so a date that the back office changes
  // meanwhile shows through. Copying the record's date into state would freeze the old one.
  const [chosenDate, setChosenDate] = useState<Date>();
  // Holds references, not proofs. Filtering the record's current proofs by them means that proofs
  // which arrive later appear by themselves.
  const [removedProof, setRemovedProof] = useState<string[]>([]);
  const expiryDate = chosenDate ?? record.expiryDate;
  const stored = record.proof ?? [];
  const kept = stored.filter(({ reference }) => !removedProof.includes(reference));
  const uploads = useProofUploads(entry.accreditationId);
  useClearedUploads();
  const now = useToday();

  // An untouched date is sent as undefined, not as the record's date. After a success the parent
  // is told that no work is left; after a failure only the toast shows, so the changes stay in the
  // form for another try.
  const [save, isSaving] = useSingleAction(() => {
    logEvent(EVENT_TYPE.ACCREDITATIONS_VIEW_SUBMIT, toEventParams(entry));
    const addedProof = uploads.getFinishedUploads();
    const renewal = { expiryDate: chosenDate, addedProof, removedProof };
    // Whatever the renewal leaves out, such as a failed upload, ends with it.
    return updateAccreditation(entry, renewal).then(() => onUnsavedWork(false), showFailureToast);
  });

  // Once the record includes an upload's reference, that upload is no longer unsaved work,
  // although it still has an id here.
  const isStored = (proof: Attachment) =>
    stored.some(({ reference }) => reference === proof.reference);
  // Dates are compared by their time, as two Date objects for the same moment are not equal. Of 2
  // uploads, with one stored and one failed, 1 is less than 2, so work remains; with both stored,
  // none does.
  const hasUnsavedWork =
    expiryDate?.getTime() !== record.expiryDate?.getTime() ||
    kept.length < stored.length ||
    uploads.getFinishedUploads().filter(isStored).length < uploads.uploadIds.length;
  // Reports only when the value or the callback changes. The false sent after a save therefore
  // stands, even if a failed upload keeps this value true.
  useEffect(() => onUnsavedWork(hasUnsavedWork), [onUnsavedWork, hasUnsavedWork]);

  const hasProof = kept.length > 0 || uploads.hasFinishedUpload;
  // Any upload counts as a change, even a failed one. Validity is judged apart from that and asks
  // for a kept proof or a finished upload where the entry requires approval.
  const isChanged =
    uploads.uploadIds.length > 0 || differsFromRecord(entry, record, { expiryDate, proof: kept });
  const isValid = isUpdateFormValid(entry, { expiryDate, hasProof }, now);
  // Waiting for running uploads matters because a save sends only the finished ones.
  const canSave = isChanged && isValid && !uploads.isUploading;

  // Blocks touches on the whole form during a save, so what is shown cannot drift from what was
  // sent. A lapsed date from the record is marked invalid at once, before the member touches it.
  // Removals append through an updater function, so two in quick succession both count.
  return (
    <View style={styles.form} pointerEvents={isSaving ? 'none' : 'auto'} testID={testIds.ROOT}>
      <AccreditationAttachments
        type={AccreditationsUploadType.Update}
        documentIds={uploads.uploadIds}
        attachments={kept}
        removeAttachment={({ reference }) =>
          setRemovedProof(references => [...references, reference])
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
          isInvalid={!!expiryDate && expiryDate < now}
          onDateChanged={date => {
            setChosenDate(date);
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
  // A ref outlives the hiding of a screen, while a real remount gets a new one. The uploads are
  // thus cleared once for each mounted form.
  const isCleared = useRef(false);
  useLayoutEffect(() => {
    // This effect also runs when the screen returns from beneath another one.
    if (isCleared.current) return;
    isCleared.current = true;
    void accreditationsUploadService.clear();
  }, []);
}

const styles = createTessalStyles(({ spacing }) => ({ form: { gap: spacing(2) } }));
