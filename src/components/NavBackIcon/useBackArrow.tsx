import { type GenericNavigation, useNavigation } from '@react-navigation/native';
import { useEffectEvent, useLayoutEffect } from 'react';
import { INSIGHTS_SCREEN } from '@/config';
import { NavBackIcon } from './NavBackIcon';

export function goBackOrHome(navigation: GenericNavigation<ReactNavigation.RootParamList>) {
  if (navigation.canGoBack()) navigation.goBack();
  else navigation.navigate(INSIGHTS_SCREEN);
}

/**
 * Gives the arrow in the screen's header another action. It ends with the caller: the navigator keeps
 * the header when another record opens in the same screen.
 */
export function useBackArrow(onPress: () => void) {
  const navigation = useNavigation();
  const press = useEffectEvent(onPress);

  useLayoutEffect(() => {
    const setAction = (action: () => void) =>
      navigation.setOptions({ headerLeft: () => <NavBackIcon onPress={action} /> });
    setAction(() => press());
    return () => setAction(() => goBackOrHome(navigation));
  }, [navigation]);
}
