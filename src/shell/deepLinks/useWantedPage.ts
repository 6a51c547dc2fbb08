/** A phone has no address bar. */
export function useWantedPage(_isMemberHeldUp: boolean) {}
