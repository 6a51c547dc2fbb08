/** A page can't open the browser's settings. */
export async function openAppSettings() {}
export async function openAppNotificationSettings() {}
export async function openAndroidNotificationChannelSettings() {}
