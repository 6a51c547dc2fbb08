/*
 * Hands NetInfo's reports to the listener, with null turned into false, and returns the library's
 * own unsubscribe function.
 */
import NetInfo from '@react-native-community/netinfo';
import type { WatchConnection } from './connection.types';

export const watchConnection: WatchConnection = listener =>
  NetInfo.addEventListener(({ isConnected, isInternetReachable }) =>
    listener({ isConnected: !!isConnected, isInternetReachable: !!isInternetReachable }),
  );
