// @ts-expect-error: missing from the package's public types, present in its React Native build
import { getReactNativePersistence, type Persistence } from 'firebase/auth';
import { secrets } from '@/services/secrets';

/** What Firebase keeps of its user holds a refresh token, so it belongs with the secrets. */
export const devicePersistence: Persistence = getReactNativePersistence({
  // An unreadable user is no loss: each start signs in to Firebase anew.
  getItem: (key: string) => secrets.read(key).catch(() => null),
  setItem: secrets.write,
  removeItem: secrets.remove,
});
