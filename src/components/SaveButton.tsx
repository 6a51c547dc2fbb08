import { Button } from '@bwk/kit';

interface SaveButtonProps {
  form: { canSave: boolean; isSaving: boolean; save: () => void };
  label?: string;
  /** A reason of the screen's own why the form can't be saved yet. */
  isBlocked?: boolean;
  size?: 'small';
  testID: string;
}

/** The button of a form, such as a `useRecordForm`. While it saves it spins, and doesn't turn grey. */
export const SaveButton = ({
  form,
  label = 'Save',
  isBlocked = false,
  size,
  testID,
}: SaveButtonProps) => (
  <Button
    label={label}
    variant="secondary"
    block
    size={size}
    isDisabled={!form.isSaving && (!form.canSave || isBlocked)}
    isLoading={form.isSaving}
    onPress={form.save}
    testID={testID}
  />
);
