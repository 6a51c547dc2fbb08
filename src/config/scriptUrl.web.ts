/** The address from which the app's script was loaded, if there is one. */
export const scriptUrl: string | undefined = globalThis.location?.href;
