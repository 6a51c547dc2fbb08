import NetInfo from '@react-native-community/netinfo';
import { focusManager, onlineManager } from '@tanstack/react-query';
import type { AppStateStatus } from 'react-native';
import { IS_WEB } from '@/config';

/** The server-state cache counts a connected device as online, whether or not the internet answers. */
export function setupQueryNetworkListener() {
  onlineManager.setEventListener(setOnline =>
    NetInfo.addEventListener(({ isConnected }) => setOnline(!!isConnected)),
  );
}

/** Lets the server-state cache renew what has grown old when the member comes back to the app. */
export function onAppFocusQueryCache(state: AppStateStatus) {
  if (!IS_WEB) focusManager.setFocused(state === 'active');
}
