import { getCustomTabsSupportingBrowsersAsync, openBrowserAsync } from 'expo-web-browser';
import { Linking } from 'react-native';
import { IS_ANDROID } from '@/config';
import { requireOpenable } from './openableSchemes';

export const canOpenLink = (url: string): Promise<boolean> => Linking.canOpenURL(url);

/** Hands an address to the app that the device has for it. */
export async function openLink(url: string) {
  requireOpenable(url);
  await Linking.openURL(url);
}

async function findBrowser() {
  const { preferredBrowserPackage, defaultBrowserPackage, browserPackages } =
    await getCustomTabsSupportingBrowsersAsync();
  const browser = preferredBrowserPackage ?? browserPackages[0] ?? defaultBrowserPackage;
  if (!browser) throw new Error('The device has no browser.');
  return browser;
}

/** Opens a page in the browser itself. Unless one is named, Android hands the app's own addresses back. */
export async function openInBrowser(url: string) {
  await openBrowserAsync(url, { browserPackage: IS_ANDROID ? await findBrowser() : undefined });
}
