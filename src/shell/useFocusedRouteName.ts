import { NavigationContainerRefContext } from '@react-navigation/native';
import { useContext, useSyncExternalStore } from 'react';

/** The innermost focused route; empty until the navigation is ready. */
export function useFocusedRouteName(): string {
  const container = useContext(NavigationContainerRefContext);

  const subscribe = (onChange: () => void) => {
    const stopReady = container?.addListener('ready', onChange);
    const stopState = container?.addListener('state', onChange);
    return () => {
      stopReady?.();
      stopState?.();
    };
  };
  return useSyncExternalStore(subscribe, () => container?.getCurrentRoute()?.name ?? '');
}
