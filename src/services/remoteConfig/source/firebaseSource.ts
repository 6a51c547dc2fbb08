import {
  fetchAndActivate,
  getAll,
  getRemoteConfig,
  getValue,
} from '@react-native-firebase/remote-config';
import { createFirebaseSource } from './createFirebaseSource';

export const firebaseSource = createFirebaseSource({
  getRemoteConfig,
  fetchAndActivate,
  getValue,
  getAll,
});
