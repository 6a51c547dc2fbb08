/** Browsers do without them. */
export async function checkAndroidPlayServices(): Promise<void> {}
