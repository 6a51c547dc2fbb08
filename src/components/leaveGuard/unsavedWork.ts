interface UnsavedWork {
  /** The work's screen, which asks before it closes. Work without a route outlasts its screen. */
  routeKey?: string;
}

const works = new Set<UnsavedWork>();

export function holdUnsavedWork(work: UnsavedWork): () => void {
  works.add(work);
  return () => {
    works.delete(work);
  };
}

/** Whether a piece of work is still to be asked about. */
export const isHeld = (work: UnsavedWork) => works.has(work);

/** Whether the screen of this route, or any screen, holds unsaved work. */
export const hasUnsavedWork = (routeKey?: string) =>
  [...works].some(work => routeKey === undefined || work.routeKey === routeKey);

/** A log-out asks nobody. */
export const dropUnsavedWork = () => works.clear();
