/** Browsers know no channels. */
export function setAndroidNotificationChannels() {}
