import { getAuthForApp } from './auth';

/** Sets the main app up at start-up. Firestore, Storage and the additional apps follow on first use. */
export async function initFirebase(): Promise<void> {
  getAuthForApp();
}
