/** A page can't open the browser's settings. */
export async function openAppSettings() {}
export function openAppNotificationSettings() {}
export function openAndroidNotificationChannelSettings() {}
