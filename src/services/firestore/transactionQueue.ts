import type { Firestore } from 'firebase/firestore';

/** The requests of a transaction, with the project that they name. All else goes by streams. */
const TRANSACTION_REQUEST = /\/projects\/([^/]+)\/.*:(?:batchGet|commit)(?:\?|$)/;

/** By project: the end of its latest transaction, and the time limit of the one under way. */
const queues = new Map<string, Promise<unknown>>();
const limits = new Map<string, AbortSignal>();

let isWatching = false;

/** The client offers no way to end these requests, so they are caught where they are opened. */
function watchRequests() {
  if (isWatching) return;
  isWatching = true;
  const { open } = XMLHttpRequest.prototype;
  XMLHttpRequest.prototype.open = function (this: XMLHttpRequest, ...request: unknown[]) {
    Reflect.apply(open, this, request);
    const project = TRANSACTION_REQUEST.exec(String(request[1]))?.[1];
    const limit = project && limits.get(decodeURIComponent(project));
    if (!limit) return;
    const end = () => this.abort();
    // It may open late: the client waits for a new token first.
    if (limit.aborted) queueMicrotask(end);
    else limit.addEventListener('abort', end);
  };
}

/**
 * Runs the project's transactions one after another, and ends their requests at `limit`. Left to
 * itself the client waits for a commit for good, and meanwhile does nothing else: no listener, read
 * or write of that project goes on.
 */
export function runInTurn<R>(
  firestore: Firestore,
  limit: AbortSignal,
  run: () => Promise<R>,
): Promise<R> {
  watchRequests();
  const project = firestore.app.options.projectId!;
  const turn = (queues.get(project) ?? Promise.resolve()).then(() => {
    limits.set(project, limit);
    return run();
  });
  queues.set(
    project,
    turn.catch(() => {}),
  );
  return turn;
}
