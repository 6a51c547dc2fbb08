/*
 * Turns a link into a navigation state and, in openLink, into an action dispatched on the
 * container. Both ways pass the same filter and prefix check, so a link that fails either leaves
 * the navigation as it is.
 */
import {
  getActionFromState,
  type InitialState,
  type NavigationContainerRef,
  type ParamListBase,
} from '@react-navigation/native';
import type { AppLinking } from '@/navigation';
import { extractPathFromURL } from './webAppLinks';

/** Where a link leads; nothing for links that are not for the navigation. */
export function getStateFromLink(
  link: string | undefined,
  { filter, getStateFromPath, config }: AppLinking,
): InitialState | undefined {
  const path = link && filter(link) ? extractPathFromURL(link) : undefined;
  // An empty path, from a link that is nothing but a prefix, is still parsed; undefined alone
  // stops here.
  return path === undefined ? undefined : getStateFromPath(path, config);
}

export function openLink(
  link: string,
  linking: AppLinking,
  container: NavigationContainerRef<ParamListBase>,
) {
  const state = getStateFromLink(link, linking);
  const action = state && getActionFromState(state, linking.config);
  if (action) container.dispatch(action);
}
