import { Button } from '@bwk/kit';

interface SaveButtonProps {
  form: { canSave: boolean; isSaving: boolean; save: () => void };
  /** A reason of the screen's own why the form can't be saved yet. */
  isBlocked?: boolean;
  testID: string;
}

/** The button of a `useRecordForm`. While it saves it spins, and doesn't turn grey. */
export const SaveButton = ({ form, isBlocked = false, testID }: SaveButtonProps) => (
  <Button
    label="Save"
    variant="secondary"
    block
    isDisabled={!form.isSaving && (!form.canSave || isBlocked)}
    isLoading={form.isSaving}
    onPress={form.save}
    testID={testID}
  />
);
