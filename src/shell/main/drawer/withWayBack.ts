import type { NavigationAction, NavigationState, Router } from '@react-navigation/native';

/**
 * A link or a reload opens one screen alone. Here its way back leads to the first screen of its
 * group: from a job to the jobs.
 */
export const withWayBack = <State extends NavigationState, Action extends NavigationAction>(
  router: Router<State, Action>,
  firstOfGroup: (screen: string) => string | undefined,
): Partial<Router<State, Action>> => ({
  getRehydratedState(partialState, options) {
    const state = router.getRehydratedState(partialState, options);
    if (partialState.stale === false || partialState.history) return state;

    const opened = state.routes[state.index];
    const parent = opened && firstOfGroup(opened.name);
    const first = state.routes.find(({ name }) => name === parent);
    if (!first || first === opened) return state;
    return { ...state, history: [{ type: 'route', key: first.key }, ...(state.history ?? [])] };
  },
});
