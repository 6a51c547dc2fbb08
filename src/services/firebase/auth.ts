import type { FirebaseApp } from 'firebase/app';
import {
  type Auth,
  connectAuthEmulator,
  initializeAuth,
  inMemoryPersistence,
  onAuthStateChanged as listenToAuthState,
  signInWithCustomToken as signInToAuth,
  signOut as signOutOfAuth,
  type Unsubscribe,
  type User,
  type UserCredential,
} from 'firebase/auth';
import { config, LOCAL_EMULATOR_HOSTNAME } from '@/config';
import { getFirebaseApp, getFirebaseApps } from './apps';
import { devicePersistence } from './persistence';

const auths = new Map<FirebaseApp, Auth>();

function createAuth(app: FirebaseApp): Auth {
  // The additional apps sign in afresh after each start, so nothing of theirs stays on the device.
  const isMainApp = app === getFirebaseApp();
  const auth = initializeAuth(app, {
    persistence: isMainApp ? devicePersistence : inMemoryPersistence,
  });
  if (config.useLocalFirebaseEmulator) {
    connectAuthEmulator(auth, `${LOCAL_EMULATOR_HOSTNAME}:9099`, { disableWarnings: true });
  }
  return auth;
}

export function getAuthForApp(appName?: string): Auth {
  const app = getFirebaseApp(appName);
  const auth = auths.get(app) ?? createAuth(app);
  auths.set(app, auth);
  return auth;
}

export const getFirebaseUser = (appName?: string): User | null =>
  getAuthForApp(appName).currentUser;

/** The ID token of the app's signed-in user; null when nobody is signed in. */
export async function getFirebaseAuthToken(appName?: string): Promise<string | null> {
  try {
    const auth = getAuthForApp(appName);
    await auth.authStateReady();
    return (await auth.currentUser?.getIdToken()) ?? null;
  } catch (error) {
    throw new Error(`unable to retrieve / refresh the firebase auth token: ${error}`, {
      cause: error,
    });
  }
}

export const onAuthStateChanged = (
  listener: (user: User | null) => void,
  appName?: string,
): Unsubscribe => listenToAuthState(getAuthForApp(appName), listener);

export const signInWithCustomToken = (token: string, appName?: string): Promise<UserCredential> =>
  signInToAuth(getAuthForApp(appName), token);

export async function signOutOfApp(appName?: string): Promise<void> {
  const auth = getAuthForApp(appName);
  await auth.authStateReady();
  // Also without a user: the device may still hold one whom it once refused to remove.
  await signOutOfAuth(auth);
}

/** Signs every Firebase app out. */
export async function signOut(): Promise<void> {
  const mainApp = getFirebaseApp();
  await Promise.all(
    getFirebaseApps().map(app => signOutOfApp(app === mainApp ? undefined : app.name)),
  );
}
