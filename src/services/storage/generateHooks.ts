import { useRef, useSyncExternalStore } from 'react';
import type { UploadService, UploadState } from './uploadService';

type Selector<Value> = (state: UploadState) => Value;
type SelectorFactories = Record<string, (...args: never[]) => Selector<unknown>>;

/** `uploadIds` in the table becomes `useUploadIds`. */
type HookSet<Table extends SelectorFactories> = {
  [Key in keyof Table & string as `use${Capitalize<Key>}`]: (
    ...args: Parameters<Table[Key]>
  ) => ReturnType<ReturnType<Table[Key]>>;
};

const typedKeys = <T extends object>(record: T) => Object.keys(record) as (keyof T & string)[];

const pascalCase = (text: string) =>
  text
    .split(/(?=[A-Z])|[\s_-]/)
    .map(piece => piece.charAt(0).toUpperCase() + piece.slice(1).toLowerCase())
    .join('');

const isSameList = (a: unknown, b: unknown) =>
  Array.isArray(a) && Array.isArray(b) && a.length === b.length && a.every((x, i) => x === b[i]);

/** Draws again only when the selected value changes, not at every step of every upload. */
function useUploadServiceSelector<Value>(service: UploadService, selector: Selector<Value>) {
  const held = useRef<Value>(undefined);
  return useSyncExternalStore(service.addStateSubscriber, () => {
    const value = selector(service.getState());
    if (!isSameList(value, held.current)) held.current = value;
    return held.current;
  });
}

/** One hook for each selector of the table. */
export function generateHooks<Table extends SelectorFactories>(
  service: UploadService,
  table: Table,
): HookSet<Table> {
  const hooks = typedKeys(table).map(key => {
    // biome-ignore lint/correctness/noComponentHookFactories: a set is made once for its service
    const useSelection = (...args: never[]) =>
      useUploadServiceSelector(service, table[key]!(...args));
    return [`use${pascalCase(key)}`, useSelection];
  });
  return Object.fromEntries(hooks);
}
