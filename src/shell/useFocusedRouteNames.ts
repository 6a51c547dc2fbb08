import { NavigationContainerRefContext, type NavigationState } from '@react-navigation/native';
import { useContext, useSyncExternalStore } from 'react';

type State = NavigationState | NavigationState['routes'][number]['state'];

function focusedNames(state: State): string[] {
  const route = state?.routes[state.index ?? state.routes.length - 1];
  return route ? [route.name, ...focusedNames(route.state)] : [];
}

/** The focused route, after those that it lies in; empty until the navigation is ready. */
export function useFocusedRouteNames(): string[] {
  const container = useContext(NavigationContainerRefContext);

  const subscribe = (onChange: () => void) => {
    const stopReady = container?.addListener('ready', onChange);
    const stopState = container?.addListener('state', onChange);
    return () => {
      stopReady?.();
      stopState?.();
    };
  };
  const names = useSyncExternalStore(subscribe, () =>
    JSON.stringify(focusedNames(container?.getRootState())),
  );
  return JSON.parse(names);
}
