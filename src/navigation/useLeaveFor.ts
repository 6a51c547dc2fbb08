import { StackActions, useNavigation } from '@react-navigation/native';
import type { ScreenTarget } from '@/config';

/** Opens another screen in the place of this one, so that going back skips this one. */
export function useLeaveFor(how: 'replace' | 'popTo' = 'replace') {
  const navigation = useNavigation();

  return (...target: ScreenTarget) => {
    // The member has gone elsewhere while a write was under way.
    if (!navigation.isFocused()) return;
    if (navigation.getState()?.type === 'stack') {
      const [screen, params] = target;
      navigation.dispatch(StackActions[how](screen, params));
      return;
    }
    if (navigation.canGoBack()) navigation.goBack();
    navigation.navigate(...target);
  };
}
