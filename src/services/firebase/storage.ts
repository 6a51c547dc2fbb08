import {
  connectStorageEmulator,
  type FirebaseStorage,
  getStorage as getFirebaseStorage,
} from 'firebase/storage';
import { config, LOCAL_EMULATOR_SERVICES_HOSTNAME } from '@/config';
import { getFirebaseApp } from './apps';

const emulated = new Set<FirebaseStorage>();

/** The main app's storage: the bucket at that "gs://" address, else the default one. */
export function getStorage(bucketUrl?: string): FirebaseStorage {
  const storage = getFirebaseStorage(getFirebaseApp(), bucketUrl || undefined);
  if (config.useLocalFirebaseEmulator && !emulated.has(storage)) {
    connectStorageEmulator(storage, LOCAL_EMULATOR_SERVICES_HOSTNAME, 9199);
    emulated.add(storage);
  }
  return storage;
}
