/** The requests of a transaction. They don't tell whose they are, so there is one at a time. */
const TRANSACTION_REQUEST = /:(?:batchGet|commit)(?:\?|$)/;

let previous: Promise<unknown> = Promise.resolve();
let current: AbortSignal | undefined;

/** Waits until the transactions before this one have ended. This one does when it aborts `over`. */
export function takeTurn(over: AbortSignal): Promise<unknown> {
  const turn = previous;
  previous = new Promise(resolve => over.addEventListener('abort', resolve));
  return turn;
}

/**
 * Ends the requests of the transaction under way with it. Left to itself the client waits for a commit
 * for good, and meanwhile does nothing else: no listener, read or write of that project goes on.
 */
export function endRequestsWith(over: AbortSignal) {
  if (!current) watchRequests();
  current = over;
}

/** The client offers no way to end these requests, so they are caught where they are opened. */
function watchRequests() {
  const { open } = XMLHttpRequest.prototype;
  XMLHttpRequest.prototype.open = function (this: XMLHttpRequest, ...request: unknown[]) {
    Reflect.apply(open, this, request);
    if (!current || !TRANSACTION_REQUEST.test(String(request[1]))) return;
    const end = () => this.abort();
    // It may open late: the client waits for a new token first.
    if (current.aborted) queueMicrotask(end);
    else current.addEventListener('abort', end);
  };
}
