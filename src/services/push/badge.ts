import { setBadgeCountAsync } from 'expo-notifications';

/** The number on the app's icon. Launchers may not support it; nobody waits for it. */
export const setBadgeCount = (count: number) => void setBadgeCountAsync(count).catch(() => {});
