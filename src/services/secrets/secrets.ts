import * as SecureStore from 'expo-secure-store';
import type { Secrets } from './secrets.types';

/** The secure store accepts only letters, digits, ".", "-" and "_" in a key. */
const entryName = (key: string) => key.replace(/[^\w.-]/g, '');

export const secrets: Secrets = {
  read: key => SecureStore.getItemAsync(entryName(key)),
  write: (key, value) => SecureStore.setItemAsync(entryName(key), value),
  remove: key => SecureStore.deleteItemAsync(entryName(key)),
};
