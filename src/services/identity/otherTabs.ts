/** A phone runs the app once: nobody else spends its tokens. */
export const withTabLock = <Result>(work: () => Promise<Result>): Promise<Result> => work();

export const onTokenChangeElsewhere = (_listener: () => void) => () => {};
