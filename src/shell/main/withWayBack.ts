import type { NavigationAction, NavigationState, Router } from '@react-navigation/native';
import type { NavigationLinks } from '@/navigation';

/** What a link to the first screen of a screen's group opens: for a job, the jobs. */
function stateOfList(screen: string, { globalRoutesKeyedByName, linkingOptions }: NavigationLinks) {
  const group = globalRoutesKeyedByName[screen]?.navGroup;
  const list = Object.values(globalRoutesKeyedByName).find(({ navGroup }) => navGroup === group);
  if (!group || !list || list.name === screen) return undefined;
  return linkingOptions?.getStateFromPath(`/${list.path}`, linkingOptions.config);
}

/** A link or a reload opens one screen alone. Here it opens from the list that leads to it. */
export const withWayBack = <State extends NavigationState, Action extends NavigationAction>(
  router: Router<State, Action>,
  links: NavigationLinks,
): Partial<Router<State, Action>> => ({
  getRehydratedState(partialState, options) {
    const opened = partialState.routes[partialState.index ?? partialState.routes.length - 1];
    const isLink = partialState.stale !== false && !partialState.history;
    const list = isLink && opened && stateOfList(opened.name, links);
    if (!list) return router.getRehydratedState(partialState, options);

    const start = router.getRehydratedState(list as typeof partialState, options);
    const open = { type: 'NAVIGATE', payload: opened } as unknown as Action;
    return router.getStateForAction(start, open, options) as State;
  },
});
