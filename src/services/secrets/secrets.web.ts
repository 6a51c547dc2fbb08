import type { Secrets } from './secrets.types';

const DATABASE = 'bwk-secrets';
const KEYS = 'keys';

function settled<Result>(request: IDBRequest<Result>): Promise<Result> {
  return new Promise((resolve, reject) => {
    request.onsuccess = () => resolve(request.result);
    request.onerror = () => reject(request.error);
  });
}

const createKey = () =>
  crypto.subtle.generateKey({ name: 'AES-GCM', length: 256 }, false, ['encrypt', 'decrypt']);

/** The browser keeps this key for itself: scripts can use it but never read it out. */
async function loadKey(): Promise<CryptoKey> {
  const opening = indexedDB.open(DATABASE, 1);
  opening.onupgradeneeded = () => opening.result.createObjectStore(KEYS);
  const database = await settled(opening);
  const fresh = await createKey();
  // Asked for and added in one transaction, so that two tabs end up with the same key.
  const store = database.transaction(KEYS, 'readwrite').objectStore(KEYS);
  const stored: CryptoKey | undefined = await settled(store.get('main'));
  if (!stored) await settled(store.put(fresh, 'main'));
  database.close();
  return stored ?? fresh;
}

let keyLoad: Promise<CryptoKey> | undefined;
function encryptionKey() {
  keyLoad ??= loadKey().catch(error => {
    keyLoad = undefined;
    throw error;
  });
  return keyLoad;
}

const toText = (bytes: Uint8Array) => btoa(String.fromCharCode(...bytes));
const toBytes = (text: string) => Uint8Array.from(atob(text), char => char.charCodeAt(0));

export const secrets: Secrets = {
  async read(key) {
    const stored = localStorage.getItem(key);
    if (!stored) return null;
    try {
      const [iv = '', data = ''] = stored.split('.');
      const plain = await crypto.subtle.decrypt(
        { name: 'AES-GCM', iv: toBytes(iv) },
        await encryptionKey(),
        toBytes(data),
      );
      return new TextDecoder().decode(plain);
    } catch {
      // The browser dropped the key and kept the text: the secret is gone.
      return null;
    }
  },

  async write(key, value) {
    // Some private windows store no key. One in memory serves until the page closes.
    await encryptionKey().catch(() => {
      keyLoad = createKey();
    });
    const iv = crypto.getRandomValues(new Uint8Array(12));
    const data = await crypto.subtle.encrypt(
      { name: 'AES-GCM', iv },
      await encryptionKey(),
      new TextEncoder().encode(value),
    );
    localStorage.setItem(key, `${toText(iv)}.${toText(new Uint8Array(data))}`);
  },

  async remove(key) {
    localStorage.removeItem(key);
  },
};
