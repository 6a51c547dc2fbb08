/*
 * Checks a form over a live record from the outside: what the member types, what arrives from the
 * store, and what a save does to both. Apart from the test of `changesTo`, each one opens the form
 * through `openForm` and drives it with `type`, `receive` and `save`; the order of these steps is
 * what makes the case. Where something has to happen during a save, the save is a promise that the
 * test ends itself with `finish`.
 */
import { act, renderHook } from '@testing-library/react-native';
import { changesTo, useRecordForm } from './useRecordForm';

const stored = { name: 'Sam', town: 'Leeds' };

async function openForm(onSave = async () => {}) {
  const onSaved = jest.fn();
  const onFailed = jest.fn();
  let hasDataChanged = false;
  const hook = await renderHook(
    ({ record }: { record: typeof stored }) => {
      const form = useRecordForm({
        record,
        validate: ({ name }) => ({ name: name ? undefined : 'Enter a name' }),
        onSave,
        // Passes on the flag of the latest render at the moment of the call. False shows that the
        // form had already rendered as saved, so a guard would let the member leave.
        onSaved: () => onSaved({ hasDataChanged }),
        onFailed,
      });
      hasDataChanged = form.hasUnsavedChanges;
      return form;
    },
    { initialProps: { record: stored } },
  );
  // Reads the result afresh at each call, since every render returns a new form whose functions
  // see that render's values.
  const form = () => hook.result.current;
  return {
    form,
    onSaved,
    onFailed,
    type: (name: string) => act(() => form().setValue('name', name)),
    receive: (record: typeof stored) => hook.rerender({ record }),
  };
}

test('a live change keeps what was typed and moves the rest', async () => {
  const { form, type, receive } = await openForm();
  await type('Samuel');
  await receive({ name: 'Kim', town: 'York' });
  // Only `name` was typed, so it stays, while `town` follows the record from Leeds to York.
  expect(form().values).toEqual({ name: 'Samuel', town: 'York' });
  expect(form().hasUnsavedChanges).toBe(true);
});

test('neither the order of fields nor one without a value makes a change', () => {
  const [day, nextDay] = [new Date(2026, 5, 1), new Date(2026, 5, 2)];
  const record = { line: { id: 'a', price: 1 }, day };
  // The copy differs in the order of its fields, in a field that is undefined and in the identity
  // of its date, so only a comparison by content finds it the same.
  const same = { line: { price: 1, id: 'a', note: undefined }, day: new Date(day) };
  expect(changesTo(record, same)).toEqual({});
  expect(changesTo(record, { ...same, day: nextDay })).toEqual({ day: nextDay });
});

test('it can be saved only when valid and different', async () => {
  const { form, type } = await openForm();
  expect(form().canSave).toBe(false);
  // An empty name differs from the record but fails the check: a change alone is not enough.
  await type('');
  expect(form()).toMatchObject({ canSave: false, errors: { name: 'Enter a name' } });
  await type('Samuel');
  expect(form().canSave).toBe(true);
  // Typed back to the stored name, the field no longer counts as typed, and nothing is left to
  // save.
  await type('Sam');
  expect(form()).toMatchObject({ canSave: false, hasUnsavedChanges: false });
});

test('after a save it may be left at once, and follows the record again', async () => {
  const { form, type, receive, onSaved } = await openForm();
  await type('Samuel');
  await act(() => form().save());
  expect(onSaved).toHaveBeenCalledWith({ hasDataChanged: false });
  expect(form().values.name).toBe('Samuel');

  // This record is what the save wrote, and it ends the wait for the store. Without this step the
  // next one would look like the record from before the save, and the form would go on showing
  // Samuel.
  await receive({ ...stored, name: 'Samuel' });
  await receive(stored);
  expect(form().values.name).toBe('Sam');
});

// The second name is the one stored before the save. It is a change all the same, because the save
// puts Samuel in its place.
test.each(['Samuel H', 'Sam'])(
  '"%s", typed during a save, is still unsaved after it',
  async name => {
    let finish = () => {};
    const save = () => new Promise<void>(resolve => (finish = resolve));
    const { form, type, receive, onSaved } = await openForm(save);
    await type('Samuel');
    // `void` keeps `act` from waiting for a save that ends only with `finish`.
    await act(() => void form().save());
    await type(name);
    await receive({ ...stored, name: 'Samuel' });
    await act(() => finish());
    expect(form()).toMatchObject({ values: { name }, hasUnsavedChanges: true, canSave: true });
    // It would close a quote's editor, and the new line with it.
    expect(onSaved).not.toHaveBeenCalled();
  },
);

test('a failed save leaves everything as it was', async () => {
  const { form, type, onFailed, onSaved } = await openForm(() => Promise.reject('offline'));
  await type('Samuel');
  await act(() => form().save());
  expect(onFailed).toHaveBeenCalledWith('offline');
  expect(onSaved).not.toHaveBeenCalled();
  expect(form()).toMatchObject({ values: { name: 'Samuel' }, canSave: true });
});

test('what is typed back after a save that failed but arrived is unsaved', async () => {
  const { form, type, receive } = await openForm(() => Promise.reject(new Error('No answer')));
  await type('Samuel');
  await act(() => form().save());
  await type('Sam');
  // The save reported a failure, yet its name arrives. Had Sam been dropped for being equal to the
  // old record, Samuel would now replace what the member typed.
  await receive({ ...stored, name: 'Samuel' });
  expect(form()).toMatchObject({ values: { name: 'Sam' }, canSave: true });
});

test('a double tap saves once', async () => {
  const onSave = jest.fn(async () => {});
  const { form, type } = await openForm(onSave);
  await type('Samuel');
  // Both calls come from the same render, so `isSaving` can't yet tell the second one about the
  // first.
  await act(() => Promise.all([form().save(), form().save()]));
  expect(onSave).toHaveBeenCalledTimes(1);
});

test('until a save has ended it counts as unsaved, whatever the record shows', async () => {
  let finish = () => {};
  const { form, type, receive } = await openForm(() => new Promise(resolve => (finish = resolve)));
  await type('Samuel');
  await act(() => void form().save());
  await receive({ ...stored, name: 'Samuel' });
  // Record and form now agree on Samuel, so it is the running save alone that keeps the form
  // unsaved.
  expect(form()).toMatchObject({ hasUnsavedChanges: true, canSave: false, isSaving: true });
  await act(() => finish());
  expect(form()).toMatchObject({ hasUnsavedChanges: false, canSave: false, isSaving: false });
});
