import { openBrowserAsync } from 'expo-web-browser';
import { Linking } from 'react-native';

export const canOpenLink = (url: string): Promise<boolean> => Linking.canOpenURL(url);

/** Hands an address to the app that the device has for it. */
export async function openLink(url: string) {
  await Linking.openURL(url);
}

/** Opens a page in the browser itself, also when the device would hand its address to this app. */
export async function openInBrowser(url: string) {
  await openBrowserAsync(url);
}
