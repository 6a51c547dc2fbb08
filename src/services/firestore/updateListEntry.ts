import type { PathDescriptor, StoredFields } from './descriptor';
import { runTransaction } from './operations';

interface ListEntryUpdate extends PathDescriptor {
  /** The list's field; a dot leads into a map ("details.pli.documents"). */
  field: string;
  isEntry(entry: StoredFields): boolean;
  /**
   * Makes the new entry from the stored one; nothing removes it. When no entry matches, it gets
   * nothing, and what it makes is added at the end. Spread the stored entry: it may hold fields
   * that the app doesn't know.
   */
  change(entry: StoredFields | undefined): StoredFields | undefined;
  /** Other fields to write along with the list. */
  document?: StoredFields;
}

const listAt = (fields: StoredFields | undefined, path: string) =>
  path
    .split('.')
    .reduce<unknown>((value, key) => (value as StoredFields | undefined)?.[key], fields) as
    | StoredFields[]
    | undefined;

/**
 * Changes one entry of a stored list. It works on the stored list itself, inside a transaction, so
 * that neither other entries nor what the server writes meanwhile is lost.
 */
export function updateListEntry(
  { field, isEntry, change, document, ...descriptor }: ListEntryUpdate,
  appName?: string,
): Promise<void> {
  return runTransaction(
    {
      ...descriptor,
      async transaction({ get, update }) {
        const stored = listAt(await get(), field) ?? [];
        const entries = stored.some(isEntry)
          ? stored.map(entry => (isEntry(entry) ? change(entry) : entry))
          : [...stored, change(undefined)];
        update({ ...document, [field]: entries.filter(entry => entry !== undefined) });
      },
    },
    appName,
  );
}
