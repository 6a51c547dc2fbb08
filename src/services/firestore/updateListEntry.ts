import type { PathDescriptor, StoredFields } from './descriptor';
import { runTransaction } from './operations';

interface ListUpdate extends PathDescriptor {
  /** The list's field; a dot leads into a map ("details.pli.documents"). */
  field: string;
  /** Other fields to write along with the list. */
  document?: StoredFields;
}

interface EntryChange extends ListUpdate {
  isEntry(entry: StoredFields): boolean;
  /**
   * Makes the new entry from the stored one; nothing removes it. Spread the stored entry: it may
   * hold fields that the app doesn't know.
   */
  change(entry: StoredFields): StoredFields | undefined;
}

interface NewEntry extends ListUpdate {
  /** Goes to the end of the list. The list and its document are made when they are missing. */
  append: StoredFields;
}

function changeEntry(stored: StoredFields[], { field, isEntry, change }: EntryChange) {
  if (!stored.some(isEntry)) throw new Error(`The entry is no longer in "${field}".`);
  return stored.flatMap(entry => (isEntry(entry) ? (change(entry) ?? []) : entry));
}

/**
 * Changes, removes or adds one entry of a stored list. It works on the stored list itself, inside a
 * transaction, so that neither other entries nor what the server writes meanwhile is lost.
 */
export function updateListEntry(edit: EntryChange | NewEntry, appName?: string): Promise<void> {
  const { collection, doc, sub, field, document } = edit;
  const path = field.split('.');
  return runTransaction(
    {
      collection,
      doc,
      sub,
      async transaction({ get, set, update }) {
        const fields = await get();
        const stored = (path.reduce((map, key) => map?.[key], fields) ?? []) as StoredFields[];
        const entries = 'append' in edit ? [...stored, edit.append] : changeEntry(stored, edit);
        if (fields) return update({ ...document, [field]: entries });
        const list = path.reduceRight<StoredFields>((value, key) => ({ [key]: value }), entries);
        set({ ...document, ...list }, { merge: true });
      },
    },
    appName,
  );
}
