import AsyncStorage from '@react-native-async-storage/async-storage';
// @ts-expect-error: missing from the package's public types, present in its React Native build
import { getReactNativePersistence, type Persistence } from 'firebase/auth';

export const devicePersistence: Persistence = getReactNativePersistence(AsyncStorage);
