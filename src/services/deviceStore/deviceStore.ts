import AsyncStorage from '@react-native-async-storage/async-storage';
import { createQueue } from '@/services/queue';

const enqueue = createQueue();

/** The key-value store of the device. All values are texts; it is no place for secrets. */
export const deviceStore = {
  read: (key: string): Promise<string | null> => AsyncStorage.getItem(key),

  /** In one request; the values come in the order of their keys. */
  async readAll(keys: string[]): Promise<(string | null)[]> {
    const stored = new Map(await AsyncStorage.multiGet(keys));
    return keys.map(key => stored.get(key) ?? null);
  },

  write: (key: string, value: string): Promise<void> =>
    enqueue(() => AsyncStorage.setItem(key, value)),

  remove: (...keys: string[]): Promise<void> =>
    enqueue(async () => {
      await Promise.all(keys.map(key => AsyncStorage.removeItem(key)));
    }),

  removeStartingWith: (...prefixes: string[]): Promise<void> =>
    enqueue(async () => {
      const keys = await AsyncStorage.getAllKeys();
      const matching = keys.filter(key => prefixes.some(prefix => key.startsWith(prefix)));
      await Promise.all(matching.map(key => AsyncStorage.removeItem(key)));
    }),

  /** Reads, changes and writes one value as one step: overlapping changes all count. */
  change: (key: string, change: (stored: string | null) => string): Promise<void> =>
    enqueue(async () => AsyncStorage.setItem(key, change(await AsyncStorage.getItem(key)))),
};
