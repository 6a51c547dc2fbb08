import { Linking } from 'react-native';

export const canOpenLink = (url: string): Promise<boolean> => Linking.canOpenURL(url);

/** Hands an address to the app that the device has for it. */
export async function openLink(url: string) {
  await Linking.openURL(url);
}
