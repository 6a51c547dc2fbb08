/*
 * Tells a component whether the on-screen keyboard is up, by following the keyboard's show and
 * hide events.
 */
import { useEffect, useState } from 'react';
import { Keyboard } from 'react-native';
import { IS_IOS } from '@/config';

export function useIsKeyboardShown() {
  const [isShown, setIsShown] = useState(false);

  useEffect(() => {
    // Android sends no `Will` events, so only iOS can react before the keyboard has moved.
    const subscriptions = [
      Keyboard.addListener(IS_IOS ? 'keyboardWillShow' : 'keyboardDidShow', () => setIsShown(true)),
      Keyboard.addListener(IS_IOS ? 'keyboardWillHide' : 'keyboardDidHide', () =>
        setIsShown(false),
      ),
    ];
    return () => {
      for (const subscription of subscriptions) subscription.remove();
    };
  }, []);

  return isShown;
}
