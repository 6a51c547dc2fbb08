import { getAuthForApp } from './auth';
import { getFirestoreForApp } from './firestore';

/** Sets the main app up at start-up. Storage and the additional apps follow on first use. */
export async function initFirebase(): Promise<void> {
  getAuthForApp();
  getFirestoreForApp();
}
