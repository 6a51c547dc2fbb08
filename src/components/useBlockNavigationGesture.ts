import { useNavigation } from '@react-navigation/native';
import { useEffect } from 'react';

/** Switches the screen's back-swipe off while it would lose something. */
export function useBlockNavigationGesture(isBlocked: boolean) {
  const navigation = useNavigation();

  useEffect(() => {
    navigation.setOptions({ gestureEnabled: !isBlocked });
  }, [navigation, isBlocked]);
}
