/** Only an installed web app has an icon, and not every browser puts numbers on it. */
export const setBadgeCount = (count: number) => void navigator.setAppBadge?.(count).catch(() => {});
