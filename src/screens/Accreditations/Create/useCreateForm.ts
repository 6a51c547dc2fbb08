/*
 * Holds the state of the form for adding an accreditation and saves it. Choosing an accreditation
 * that the company already holds leads to its update screen; another one becomes the entry to fill
 * in. After a save, or once the list shows the entry as stored, the hook moves on to that same
 * screen.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import { showFailureToast, showToast, useSingleAction, useUnsavedWork } from '@/components';
import { ACCREDITATIONS_UPDATE_SCREEN } from '@/config';
import { useLeaveFor } from '@/navigation';
import type { Accreditation } from '@/schemas';
import { accreditationsUploadService } from '@/services/storage';
import { EVENT_TYPE, logEvent } from '@/services/telemetry';
import { isCreateFormValid, toEventParams } from '../formRules';
import { useProofUploads } from '../parts/proof';
import { useAccreditations } from '../useAccreditations';

export function useCreateForm() {
  const leaveFor = useLeaveFor();
  const { data: records, loading, create } = useAccreditations();
  const [entry, setEntry] = useState<Accreditation>();
  const [expiryDate, setExpiryDate] = useState<Date>();
  const [isSaved, setIsSaved] = useState(false);
  const uploads = useProofUploads(entry?.accreditationId);

  // Gives false while the records are unknown, which is why canSave also waits for loading.
  const isHeld = ({ accreditationId }: Accreditation) =>
    !!records?.some(record => record.accreditationId === accreditationId);

  const goToExisting = ({ accreditationId: id }: Accreditation) =>
    leaveFor(ACCREDITATIONS_UPDATE_SCREEN, { id });

  function choose(chosen: Accreditation) {
    logEvent(EVENT_TYPE.ACCREDITATIONS_ADD_CHANGED_DROPDOWN, toEventParams(chosen));
    if (!isHeld(chosen)) return setEntry(chosen);
    logEvent(EVENT_TYPE.ACCREDITATIONS_ADD_MATCH_FOUND, toEventParams(chosen));
    goToExisting(chosen);
  }

  function changeExpiryDate(date: Date) {
    setExpiryDate(date);
    logEvent(EVENT_TYPE.ACCREDITATIONS_ADD_CHANGED_EXPIRY);
  }

  const [save, isSaving] = useSingleAction(async () => {
    if (!entry) return;
    logEvent(EVENT_TYPE.ACCREDITATIONS_ADD_SUBMIT, toEventParams(entry));
    try {
      await create(entry, { expiryDate, proof: uploads.getFinishedUploads() });
    } catch (error) {
      // The entry, date and uploads are left as they are, so the user can save again.
      return showFailureToast(error);
    }
    // Runs after a successful create, which has taken the finished uploads by then.
    void accreditationsUploadService.clear();
    showToast({ type: 'success', text1: 'Accreditation submitted' });
    setIsSaved(true);
  });

  // The list holds only what the server has stored: also a save that arrived after its time limit.
  const stored = !isSaving && entry && (isSaved || isHeld(entry)) ? entry : undefined;
  // Turns off once the entry is stored, so that the move below doesn't count as leaving unsaved
  // work.
  useUnsavedWork(!!entry && !stored);
  // Lets the effect call the latest goToExisting while depending on stored alone, so a new render
  // doesn't navigate again.
  const moveOn = useEffectEvent(goToExisting);
  useEffect(() => {
    if (stored) moveOn(stored);
  }, [stored]);

  const isValid =
    !!entry && isCreateFormValid(entry, { expiryDate, hasProof: uploads.hasFinishedUpload });
  return {
    entry,
    choose,
    expiryDate,
    changeExpiryDate,
    uploadIds: uploads.uploadIds,
    // Until the list is known, the company may hold the accreditation already.
    canSave: isValid && !uploads.isUploading && !loading,
    isSaving,
    save,
  };
}
