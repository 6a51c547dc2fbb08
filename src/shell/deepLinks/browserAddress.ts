/** A phone has no address bar. */
export function prepareBrowserAddress() {}
