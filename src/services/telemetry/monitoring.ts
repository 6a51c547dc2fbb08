/*
 * Stands between the app and the Datadog sink: it filters and strips errors before they are
 * reported, passes actions on and turns navigation changes into views. Errors go through the
 * filters first, then lose private data, then gain the HTTP status if a request failed. View
 * tracking keeps its one active container in module state.
 */
import type { NavigationContainerRef, ParamListBase } from '@react-navigation/native';
import { isApiError } from '@/services/http';
import { isError, shouldIgnoreError } from './errorFilters';
import { sinks } from './sinks';
import { withoutPrivateData } from './withoutPrivateData';

type Container = Pick<NavigationContainerRef<ParamListBase>, 'addListener' | 'getCurrentRoute'>;

const { datadog } = sinks;

export const setUser = datadog.setUser;
export const clearUser = () => datadog.setUser({});
export const setTrackingConsent = datadog.setEnabled;

/** Reports an error, unless it says only that the device is offline or is known to be harmless. */
export async function captureException(error: unknown, context: object = {}) {
  if (!isError(error) || shouldIgnoreError(error)) return;
  const httpContext = isApiError(error)
    ? { statusCode: error.response?.status, statusText: error.response?.statusText }
    : undefined;
  const { message, stack } = withoutPrivateData(error.message, error.stack ?? '');
  // `context` is spread last, so a caller's own `httpContext` would replace the one built here.
  await datadog.addError(message, stack, { httpContext, ...context });
}

export const addAction = (name: string, context: object = {}) => datadog.addAction(name, context);

export function crashLogicThread(): never {
  throw new Error("TEST: crashing the app's logic thread");
}

let tracked: { container: Container; stop: () => void } | undefined;

/** Every change of the current route starts a view of its name. One container is tracked at a time. */
export function startTrackingViews(container: Container) {
  tracked?.stop();
  // Belongs to one call of `startTrackingViews`, so a newly tracked container starts a view even
  // if its route key was seen before.
  let currentKey: string | undefined;
  const trackRoute = () => {
    const route = container.getCurrentRoute();
    // The state also changes when the route does not, for instance when its parameters do;
    // comparing keys avoids a duplicate view.
    if (!route || route.key === currentKey) return;
    currentKey = route.key;
    datadog.startView(route.key, route.name).catch(() => {});
  };
  tracked = { container, stop: container.addListener('state', trackRoute) };
  // The listener hears only later changes, so the route already on screen is recorded here.
  trackRoute();
}

export function stopTrackingViews(container: Container) {
  if (tracked?.container !== container) return;
  tracked.stop();
  tracked = undefined;
}
