import type { NavigationAction, NavigationState, Router } from '@react-navigation/native';

/** Makes `navigate` return to a screen that is in the stack already. `push` still opens another. */
export const withoutSecondCopies = <State extends NavigationState, Action extends NavigationAction>(
  router: Router<State, Action>,
): Partial<Router<State, Action>> => ({
  getStateForAction: (state, action, options) =>
    router.getStateForAction(
      state,
      action.type === 'NAVIGATE'
        ? { ...action, payload: { ...action.payload, pop: true } }
        : action,
      options,
    ),
});
