import {
  CommonActions,
  type NavigationContainerRef,
  type ParamListBase,
} from '@react-navigation/native';
import { dropUnsavedWork } from '@/components';
import { setNavigationReset } from '@/session';

let container: NavigationContainerRef<ParamListBase> | undefined;

export function setNavigationRef(next: NavigationContainerRef<ParamListBase>) {
  container = next;
}

/** Undefined while the splash or the offline page stands in the place of the screens. */
export const getReadyNavigation = () => (container?.isReady() ? container : undefined);

/** Whether there was a screen to go back to. */
export function goBackIfPossible() {
  const navigation = getReadyNavigation();
  if (!navigation?.canGoBack()) return false;
  navigation.goBack();
  return true;
}

/** The last step of a sign-out: back to the first screen, without asking about unsaved work. */
function resetAppNavigation() {
  dropUnsavedWork();
  const state = container?.getRootState();
  const first = state?.routes[0];
  if (!state || !first) return;
  container?.dispatch({
    ...CommonActions.reset({
      index: 0,
      routes: [{ name: first.name, params: first.params }],
    }),
    target: state.key,
  });
}

setNavigationReset(resetAppNavigation);
