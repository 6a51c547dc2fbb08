import { focusManager, onlineManager } from '@tanstack/react-query';
import type { AppStateStatus } from 'react-native';
import { IS_WEB } from '@/config';
import { watchConnection } from '@/services/connectivity';

/** The server-state cache counts a connected device as online, whether or not the internet answers. */
export function setupQueryNetworkListener() {
  onlineManager.setEventListener(setOnline =>
    watchConnection(({ isConnected }) => setOnline(isConnected)),
  );
}

/** Lets the server-state cache renew what has grown old when the member comes back to the app. */
export function onAppFocusQueryCache(state: AppStateStatus) {
  if (!IS_WEB) focusManager.setFocused(state === 'active');
}
