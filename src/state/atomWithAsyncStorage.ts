import { atom } from 'jotai';
import type { SetStateAction } from 'react';
import { deviceStore } from '@/services/deviceStore';

interface StorageOptions<Value> {
  /** Reads the device store at once instead of on first use. */
  getOnInit?: boolean;
  /** Brings the value read from the device store up to date. */
  merge?: (stored: Value) => Value;
}

const kindOf = (value: unknown) =>
  value === null ? 'null' : Array.isArray(value) ? 'array' : typeof value;

/**
 * A state cell that is kept on the device as JSON under `key`. It is pending until the stored value
 * has been read: wrap it in `unwrap`. Set a function to change the latest value, so that
 * overlapping changes all count.
 */
export function atomWithAsyncStorage<Value>(
  key: string,
  initialValue: Value,
  { getOnInit = false, merge = stored => stored }: StorageOptions<Value> = {},
) {
  async function read(): Promise<Value> {
    try {
      const stored = JSON.parse((await deviceStore.read(key)) ?? 'null');
      if (kindOf(stored) === kindOf(initialValue)) return merge(stored);
    } catch {
      // An unreadable value counts as none.
    }
    return merge(initialValue);
  }

  let reading: Promise<Value> | undefined;
  const load = () => {
    reading ??= read();
    return reading;
  };
  if (getOnInit) load();

  const written = atom<{ value: Value }>();

  return atom(
    get => {
      const latest = get(written);
      return latest ? latest.value : load();
    },
    async (get, set, update: SetStateAction<Value>) => {
      const write = (value: Value) => {
        set(written, { value });
        // The app goes on with the new value, stored or not.
        return deviceStore.write(key, JSON.stringify(value)).catch(() => {});
      };
      if (typeof update !== 'function') return write(update);

      const stored = await load();
      const { value } = get(written) ?? { value: stored };
      return write((update as (latest: Value) => Value)(value));
    },
  );
}
