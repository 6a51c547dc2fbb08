import type { FirebaseApp } from 'firebase/app';
import { connectStorageEmulator, type FirebaseStorage, getStorage } from 'firebase/storage';
import { config, LOCAL_EMULATOR_SERVICES_HOSTNAME } from '@/config';
import { getFirebaseApp } from './apps';

const storages = new Map<FirebaseApp, FirebaseStorage>();

function createStorage(app: FirebaseApp): FirebaseStorage {
  const storage = getStorage(app);
  if (config.useLocalFirebaseEmulator) {
    connectStorageEmulator(storage, LOCAL_EMULATOR_SERVICES_HOSTNAME, 9199);
  }
  return storage;
}

export function getStorageForApp(appName?: string): FirebaseStorage {
  const app = getFirebaseApp(appName);
  const storage = storages.get(app) ?? createStorage(app);
  storages.set(app, storage);
  return storage;
}
