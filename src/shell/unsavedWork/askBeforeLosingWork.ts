import type { NavigationAction, NavigationState, Route, Router } from '@react-navigation/native';
import { hasUnsavedWork } from '@/components';
import { getReadyNavigation } from '@/navigation';

type OpenRoute = Route<string> & { state?: NavigationState };

/** A router is not always given the state of the navigators inside its own. */
function openRoutes({ key, routes }: NavigationState): OpenRoute[] {
  const root = getReadyNavigation()?.getRootState();
  return (root?.key === key ? root.routes : routes) as OpenRoute[];
}

const holdsWork = ({ key, state }: OpenRoute): boolean =>
  hasUnsavedWork(key) || !!(state?.routes as OpenRoute[] | undefined)?.some(holdsWork);

const isSame = (one: unknown, other: unknown) => JSON.stringify(one) === JSON.stringify(other);

let replacementCount = 0;

/**
 * Screens are asked before they close ("beforeRemove") only when an action removes their route. A
 * drawer keeps the route of a screen that it closes, and so does every navigator that opens another
 * record in the same screen, or a tab beneath it. With this router a route that holds unsaved work
 * goes in each of these cases, and another takes its place.
 */
export const askBeforeLosingWork = <State extends NavigationState, Action extends NavigationAction>(
  router: Router<State, Action>,
): Partial<Router<State, Action>> => ({
  getStateForAction(state, action, options) {
    if (!hasUnsavedWork()) return router.getStateForAction(state, action, options);

    const next = router.getStateForAction(state, openingItsParent(state, action), options);
    // A screen may change its own parameters.
    if (!next || next === state || /_PARAMS$/.test(action.type)) return next;

    const focused = next.routes[next.index ?? next.routes.length - 1];
    const keys = new Map<string | undefined, string>();
    for (const route of openRoutes(state)) {
      if (!holdsWork(route)) continue;
      const kept = next.routes.find(({ key }) => key === route.key);
      const isClosed = state.type === 'drawer' && kept !== focused;
      if (kept && (isClosed || !isSame(kept.params, route.params)))
        keys.set(route.key, `${route.name}-again-${++replacementCount}`);
    }
    if (keys.size === 0) return next;

    const renew = <Item extends { key?: string }>(item: Item): Item => {
      const key = keys.get(item.key);
      return key ? { ...item, key, state: undefined } : item;
    };
    return {
      ...next,
      routes: next.routes.map(renew),
      ...(next.history && { history: (next.history as { key?: string }[]).map(renew) }),
    } as typeof next;
  },
});

/** `navigate` finds a screen inside another one too, but then removes what lies above unasked. */
function openingItsParent<Action extends NavigationAction>(
  state: NavigationState,
  action: Action,
): Action {
  const { name, params } = (action.payload ?? {}) as { name?: string; params?: object };
  if (action.type !== 'NAVIGATE' || !name || state.routeNames.includes(name)) return action;
  const parent = openRoutes(state).find(route => route.state?.routeNames.includes(name));
  return parent
    ? { ...action, payload: { name: parent.name, params: { screen: name, params }, pop: true } }
    : action;
}
