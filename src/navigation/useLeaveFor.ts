import { StackActions, useNavigation } from '@react-navigation/native';
import type { ScreenTarget } from '@/config';
import { useOnceInFront } from './useOnceInFront';

/** Opens another screen in the place of this one, so that going back skips this one. */
export function useLeaveFor(how: 'replace' | 'popTo' = 'replace') {
  const navigation = useNavigation();
  const onceInFront = useOnceInFront();

  return (...target: ScreenTarget) =>
    onceInFront(() => {
      if (navigation.getState()?.type === 'stack') {
        const [screen, params] = target;
        navigation.dispatch(StackActions[how](screen, params));
        return;
      }
      if (navigation.canGoBack()) navigation.goBack();
      navigation.navigate(...target);
    });
}
