/** A phone has the key itself. */
export function emulateBackKey(_goBack?: () => boolean) {}
