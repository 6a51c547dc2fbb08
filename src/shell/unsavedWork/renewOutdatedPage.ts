/** An app on a phone has all of its code with it. */
export function watchForRelease() {}
