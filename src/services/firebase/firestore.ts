import type { FirebaseApp } from 'firebase/app';
import {
  connectFirestoreEmulator,
  type Firestore,
  initializeFirestore,
  memoryEagerGarbageCollector,
  memoryLocalCache,
} from 'firebase/firestore';
import { config, LOCAL_EMULATOR_SERVICES_HOSTNAME } from '@/config';
import { getFirebaseApp } from './apps';

const firestores = new Map<FirebaseApp, Firestore>();

function createFirestore(app: FirebaseApp): Firestore {
  const firestore = initializeFirestore(app, {
    // The client forgets documents without a listener: else a deleted one would still open.
    localCache: memoryLocalCache({ garbageCollector: memoryEagerGarbageCollector() }),
    ignoreUndefinedProperties: true,
  });
  if (config.useLocalFirebaseEmulator) {
    connectFirestoreEmulator(firestore, LOCAL_EMULATOR_SERVICES_HOSTNAME, 8080);
  }
  return firestore;
}

export function getFirestoreForApp(appName?: string): Firestore {
  const app = getFirebaseApp(appName);
  const firestore = firestores.get(app) ?? createFirestore(app);
  firestores.set(app, firestore);
  return firestore;
}
