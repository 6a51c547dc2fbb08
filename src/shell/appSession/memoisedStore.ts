import { deviceStore } from '@/services/deviceStore';

const values = new Map<string, string>();

/** Keeps what it has read or written, so that a return to the app does not wait for the device. */
export const memoisedStore = {
  async getItem(key: string): Promise<string | null> {
    const value = values.get(key) || (await deviceStore.read(key)) || null;
    if (value) values.set(key, value);
    return value;
  },

  async setItem(key: string, value: string): Promise<void> {
    values.set(key, value);
    await deviceStore.write(key, value);
  },

  clear: () => values.clear(),
};
