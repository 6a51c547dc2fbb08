import { useEffect, useEffectEvent, useState } from 'react';
import { isSameValue } from '@/services/firestore/isSameValue';
import { useSingleAction } from './useSingleAction';

type Errors<Values> = { [Field in keyof Values]?: string };

interface RecordFormOptions<Values> {
  /** The stored record as the form shows it. It may change at any time. */
  record: Values;
  /** Nothing is stored yet, so the form can be saved as it stands. */
  isNew?: boolean;
  /** The message of each field that cannot be saved as it is. */
  validate?: (values: Values) => Errors<Values>;
  /**
   * Others may have changed the stored record since it was last read: `touched`, on top of what is
   * stored now, leaves their work alone.
   */
  onSave: (values: Values, touched: Partial<Values>) => Promise<unknown>;
  /**
   * Runs once the form counts as saved, so that its guard lets the member leave. A save during which
   * more was typed is none: the rest is still unsaved.
   */
  onSaved?: () => void;
  /** The form stays as the member left it: tell them. */
  onFailed: (error: unknown) => void;
}

export interface RecordForm<Values> {
  values: Values;
  errors: Errors<Values>;
  setValue: <Field extends keyof Values>(field: Field, value: Values[Field]) => void;
  /**
   * Whether leaving now could lose something: the `hasDataChanged` of `CancelChangesModal`. Until a
   * save has ended it could.
   */
  hasUnsavedChanges: boolean;
  canSave: boolean;
  isSaving: boolean;
  save: () => Promise<void>;
  /** Drops the member's changes. */
  reset: () => void;
}

/** The fields of `values` that differ from the record. */
export function changesTo<Values extends object>(record: Values, values: Partial<Values>) {
  const fields = Object.keys(values) as (keyof Values)[];
  const changed = fields.filter(field => !isSameValue(values[field], record[field]));
  return Object.fromEntries(changed.map(field => [field, values[field]])) as Partial<Values>;
}

/**
 * A form over a live record. What the member has typed stays when the record changes; every other
 * field follows the record. For another record, give the component that calls this another `key`.
 */
export function useRecordForm<Values extends object>({
  record: storedRecord,
  isNew = false,
  validate,
  onSave,
  onSaved,
  onFailed,
}: RecordFormOptions<Values>): RecordForm<Values> {
  const [typed, setTyped] = useState<Partial<Values>>({});
  // Ends in one step with what the save changes, so that `onSaved` finds the guard open.
  const [isSaving, setIsSaving] = useState(false);
  // From the start of a save until one has succeeded: one that fails may have arrived all the same.
  const [isRecordInDoubt, setIsRecordInDoubt] = useState(false);
  const [lastSave, setLastSave] = useState<{ values: Values; replaced: Values }>();

  // What was just saved stands for the record until the record itself moves on.
  const isAwaited = lastSave && isSameValue(lastSave.replaced, storedRecord);
  if (lastSave && !isAwaited) setLastSave(undefined);
  const record = isAwaited ? lastSave.values : storedRecord;

  const values = { ...record, ...typed };
  const errors = validate?.(values) ?? {};
  const isValid = !Object.values(errors).some(Boolean);
  const hasUnsavedChanges = isSaving || Object.keys(changesTo(record, typed)).length > 0;
  const isWorthSaving = isValid && (hasUnsavedChanges || isNew);

  const [saveCount, setSaveCount] = useState(0);
  const announceSave = useEffectEvent(() => {
    if (!hasUnsavedChanges) onSaved?.();
  });
  useEffect(() => {
    if (saveCount > 0) announceSave();
  }, [saveCount]);

  async function saveChanges() {
    if (!isWorthSaving) return;
    setIsSaving(true);
    setIsRecordInDoubt(true);
    try {
      await onSave(values, typed);
      setLastSave({ values, replaced: storedRecord });
      // Whatever was typed while the save was under way is still unsaved.
      setTyped(fields => changesTo(values, fields));
      setIsRecordInDoubt(false);
      setSaveCount(count => count + 1);
    } catch (error) {
      onFailed(error);
    } finally {
      setIsSaving(false);
    }
  }
  // A saved form can't be saved again, and one that failed may be at once.
  const [save] = useSingleAction(saveChanges, { rests: false });

  return {
    values,
    errors,
    setValue: (field, value) =>
      setTyped(fields => {
        const edited = { ...fields, [field]: value };
        // What is typed back to the record is a change as soon as the record turns out to be another.
        return isRecordInDoubt ? edited : changesTo(record, edited);
      }),
    hasUnsavedChanges,
    canSave: isWorthSaving && !isSaving,
    isSaving,
    save,
    reset: () => setTyped({}),
  };
}
