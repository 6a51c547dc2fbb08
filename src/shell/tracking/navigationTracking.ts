import {
  getPathFromState,
  type NavigationContainerRef,
  type NavigationState,
  type ParamListBase,
  type Route,
} from '@react-navigation/native';
import type { RefObject } from 'react';
import type { ScreensConfig } from '@/navigation';
import { EVENT_TYPE, logFirebaseScreenView, logKinesisEvent } from '@/services/telemetry';

/** The last report of the whole app: it outlives the navigation containers. */
let last: { name?: string; path?: string } = {};

function extractUtmParams(params?: object): Record<string, string> | undefined {
  return (
    params &&
    Object.fromEntries(
      Object.entries(params).filter(
        ([name, value]) => name.startsWith('utm_') && typeof value === 'string',
      ),
    )
  );
}

const hasPath = (name: string, screens: ScreensConfig): boolean =>
  Object.entries(screens).some(([key, entry]) =>
    typeof entry === 'string'
      ? key === name
      : (key === name && entry.path !== undefined) || hasPath(name, entry.screens),
  );

/** The web path of the focused screen, without its query: that may hold tokens and private texts. */
function getPathFromRoute(
  { name }: Pick<Route<string>, 'name'>,
  state: NavigationState,
  screens: ScreensConfig,
): string | undefined {
  return hasPath(name, screens) ? getPathFromState(state, { screens }).split('?')[0] : undefined;
}

/** Reports each screen that the member comes to. */
export function navigationTracking(
  container: RefObject<NavigationContainerRef<ParamListBase> | null>,
  screens?: ScreensConfig,
) {
  function report(isStart: boolean) {
    const route = container.current?.getCurrentRoute();
    const state = container.current?.getRootState();
    if (!route || !state || !screens || (!isStart && route.name === last.name)) return;

    const previousPath = last.path;
    const currentPath = getPathFromRoute(route, state, screens);
    last = { name: route.name, path: currentPath };
    logFirebaseScreenView(route.name);
    if (!currentPath) return;
    logKinesisEvent(EVENT_TYPE.PAGE_VIEW, {
      currentPath,
      ...(!isStart && { previousPath }),
      queryParams: extractUtmParams(route.params),
    });
  }

  return { onReady: () => report(true), onStateChange: () => report(false) };
}
