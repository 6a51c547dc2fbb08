import { useSyncExternalStore } from 'react';

/** Work that would be lost with the screen of this route. */
interface UnsavedWork {
  routeKey: string;
}

const works = new Set<UnsavedWork>();
const watchers = new Set<() => void>();

function announce() {
  for (const watcher of watchers) watcher();
}

export function holdUnsavedWork(work: UnsavedWork): () => void {
  works.add(work);
  announce();
  return () => {
    works.delete(work);
    announce();
  };
}

/** Whether a piece of work is still to be asked about. */
export const isHeld = (work: UnsavedWork) => works.has(work);

/** Whether the screen of this route, or any screen, holds unsaved work. */
export const hasUnsavedWork = (routeKey?: string) =>
  [...works].some(work => routeKey === undefined || work.routeKey === routeKey);

/** A log-out asks nobody. */
export function dropUnsavedWork() {
  works.clear();
  announce();
}

function watch(watcher: () => void) {
  watchers.add(watcher);
  return () => {
    watchers.delete(watcher);
  };
}

export const useHasUnsavedWork = () => useSyncExternalStore(watch, () => hasUnsavedWork());
