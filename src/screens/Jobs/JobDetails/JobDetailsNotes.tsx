/*
 * Lets the member edit and save private notes on a job. The record form holds the draft and
 * compares it with the stored notes; saving goes through the lead updates, and a failure ends in a
 * toast. The section stays while there are unsaved changes, even if the job is no longer accepted.
 */
import { Button, TextArea } from '@bwk/kit';
import { createTessalStyles } from '@bwk/style';
import { Keyboard } from 'react-native';
import { CancelChangesModal, showFailureToast, useRecordForm } from '@/components';
import type { Lead } from '@/schemas';
import { EVENT_TYPE, logEvent } from '@/services/telemetry';
import { useLeadUpdates } from '../hooks/useLeadUpdates';
import { JobDetailsSegment } from '../parts/JobDetailsSegment';
import { isJobAccepted } from '../rules/leadStatus';

/** What the member wants to remember of an accepted job. */
export function JobDetailsNotes({
  job: { jobId, notes, status },
  testID,
}: {
  job: Lead;
  testID: string;
}) {
  const { addJobNote } = useLeadUpdates();
  const { values, setValue, hasUnsavedChanges, canSave, isSaving, save } = useRecordForm({
    record: { notes },
    onSave: values => addJobNote(jobId, values.notes),
    onFailed: showFailureToast,
  });

  // Whatever others make of the job, half-written notes stay.
  if (!isJobAccepted(status) && !hasUnsavedChanges) return null;

  // The result isn't awaited here: progress comes back as isSaving, and errors go to the handler
  // given to the form.
  function saveNotes() {
    Keyboard.dismiss();
    logEvent(EVENT_TYPE.JOBS_YOUR_NOTES_SAVED, { job_id: jobId });
    save();
  }

  // While a save runs, the button shows its loading state instead of the disabled one, even though
  // canSave may be false by then.
  return (
    <JobDetailsSegment
      title="Your notes"
      description="Your notes are saved privately and are not sent to the Homeowner"
      testID={testID}
    >
      <TextArea
        label="Your notes"
        hideLabel
        hideFocusBorder
        multiline
        value={values.notes}
        onChangeText={text => setValue('notes', text)}
        containerStyle={styles.box}
        inputStyle={styles.text}
      />
      <Button
        label="Save"
        size="small"
        block
        isDisabled={!canSave && !isSaving}
        isLoading={isSaving}
        onPress={saveNotes}
      />
      <CancelChangesModal
        hasDataChanged={hasUnsavedChanges}
        isSaving={isSaving}
        parentScreenName="job_notes"
      />
    </JobDetailsSegment>
  );
}

/**
 * The box is 98 high and the input inside it 96.
 */
const HEIGHT = 98;

const styles = createTessalStyles(() => ({
  box: { height: HEIGHT },
  text: { height: HEIGHT - 2 },
}));
