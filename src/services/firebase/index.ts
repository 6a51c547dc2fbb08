export {
  FirebaseAdditionalAppName,
  getFirebaseApp,
  initAdditionalApp,
} from './apps';
export {
  getAuthForApp,
  getFirebaseAuthToken,
  getFirebaseUser,
  onAuthStateChanged,
  signInWithCustomToken,
  signOutOfApp,
} from './auth';
export { getFirestoreForApp } from './firestore';
export { checkAndroidPlayServices } from './playServices';
export { getStorage } from './storage';
