import { fetchAndActivate, getAll, getRemoteConfig, getValue } from 'firebase/remote-config';
import { getFirebaseApp } from '@/services/firebase';
import { createFirebaseSource } from './createFirebaseSource';

export const firebaseSource = createFirebaseSource({
  getRemoteConfig: () => getRemoteConfig(getFirebaseApp()),
  fetchAndActivate,
  getValue,
  getAll,
});
