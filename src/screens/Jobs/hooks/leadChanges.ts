const listeners = new Set<() => void>();

/** Hears of every change that the member has made to a job, once it is stored. */
export function onLeadChanged(listener: () => void): () => void {
  listeners.add(listener);
  return () => {
    listeners.delete(listener);
  };
}

export function reportLeadChanged() {
  for (const listener of listeners) listener();
}
