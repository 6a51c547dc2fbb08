export {
  FirebaseAdditionalAppName,
  getFirebaseApp,
  getFirebaseApps,
  initAdditionalApp,
} from './apps';
export {
  getAuthForApp,
  getFirebaseAuthToken,
  getFirebaseUser,
  onAuthStateChanged,
  signInWithCustomToken,
  signOut,
  signOutOfApp,
} from './auth';
export { getFirestoreForApp } from './firestore';
export { checkAndroidPlayServices } from './playServices';
export { getStorage } from './storage';
