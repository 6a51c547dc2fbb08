import type { DocumentPath, StoredFields } from './descriptor';
import { isSameValue } from './isSameValue';
import { isMap } from './readableFields';
import { runTransaction } from './transactions';

interface EntryChange {
  /** The list's field; a dot leads into a map ("details.pli.documents"). */
  field: string;
  /** Finds the entry, which must exist. Without it every entry is changed. */
  isEntry?(entry: StoredFields): boolean;
  /**
   * Makes the new entry from the stored one; nothing removes it. Spread the stored entry: it may
   * hold fields that the app doesn't know.
   */
  change(entry: StoredFields): StoredFields | undefined;
}

interface NewEntry {
  field: string;
  /** Goes to the end of the list. The list and its document are made when they are missing. */
  append: StoredFields;
  /** Finds the entry if an earlier attempt has stored it after all; by default an equal one. */
  isEntry?(entry: StoredFields): boolean;
}

type ListEdit = EntryChange | NewEntry;

type ListUpdate = DocumentPath &
  (ListEdit | { lists: ListEdit[] }) & {
    /**
     * Other fields to write along with the list; here too a dot leads into a map. A function makes
     * them from the stored document, if there is one.
     */
    document?: StoredFields | ((stored?: StoredFields) => StoredFields);
  };

function editList(stored: StoredFields[], edit: ListEdit): StoredFields[] {
  if ('append' in edit) {
    const { append, isEntry = entry => isSameValue(entry, append) } = edit;
    return stored.some(isEntry) ? stored : [...stored, append];
  }
  const { field, isEntry, change } = edit;
  // A damaged entry can be a text or null.
  const isMeant = (entry: unknown) => isMap(entry) && (!isEntry || isEntry(entry));
  if (isEntry && !stored.some(isMeant)) throw new Error(`The entry is no longer in "${field}".`);
  return stored.flatMap(entry => (isMeant(entry) ? (change(entry) ?? []) : entry));
}

/** Makes maps of dotted names, which only an update understands: a new document needs the maps. */
function toMaps(changes: StoredFields): StoredFields {
  const put = (
    map: StoredFields | undefined,
    [key, ...rest]: string[],
    value: unknown,
  ): object => ({
    ...map,
    [key!]: rest.length > 0 ? put(map?.[key!], rest, value) : value,
  });
  return Object.entries(changes).reduce(
    (map, [path, value]) => put(map, path.split('.'), value),
    {},
  );
}

/**
 * Changes, removes or adds an entry of a stored list or, with `lists`, of several in one document.
 * It works on the stored lists themselves, inside a transaction, so that neither other entries nor
 * what the server writes meanwhile is lost.
 */
export function updateListEntry(request: ListUpdate, appName?: string): Promise<void> {
  const { document } = request;
  const edits = 'lists' in request ? request.lists : [request];
  return runTransaction(
    {
      ...request,
      async transaction({ get, set, update }) {
        const fields = await get();
        const lists: Record<string, StoredFields[]> = {};
        for (const edit of edits) {
          const stored = edit.field.split('.').reduce((map, key) => map?.[key], fields);
          lists[edit.field] = editList(lists[edit.field] ?? (stored as StoredFields[]) ?? [], edit);
        }
        const others = typeof document === 'function' ? document(fields) : document;
        const changes = { ...others, ...lists };
        if (fields) update(changes);
        else set(toMaps(changes), { merge: true });
      },
    },
    appName,
  );
}
