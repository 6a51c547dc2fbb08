export type Enqueue = <Result>(work: () => Promise<Result>) => Promise<Result>;

/** Runs pieces of work one after another, whether or not the earlier ones succeed. */
export function createQueue(): Enqueue {
  let last: Promise<unknown> = Promise.resolve();
  return work => {
    const turn = last.then(work);
    last = turn.catch(() => {});
    return turn;
  };
}
