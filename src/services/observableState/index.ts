/** A value outside React that hooks can follow with `useSyncExternalStore`. */
export function createObservableState<S extends object>(initial: S) {
  let state = initial;
  const readers = new Set<() => void>();
  return {
    getState: () => state,
    update(change: Partial<S>) {
      state = { ...state, ...change };
      for (const read of readers) read();
    },
    subscribe(read: () => void) {
      readers.add(read);
      return () => {
        readers.delete(read);
      };
    },
  };
}
