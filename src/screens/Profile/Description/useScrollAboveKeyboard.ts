import { useNavigation } from '@react-navigation/native';
import { useEffect, useRef } from 'react';
import { Keyboard, type LayoutChangeEvent, type ScrollView } from 'react-native';

/**
 * A page can't tell that the editor has the focus, as that lies in a web view. So when the keyboard
 * opens, this scrolls the child that is given `onLayout` to `gap` below the page's top.
 */
export function useScrollAboveKeyboard(gap: number) {
  const navigation = useNavigation();
  const page = useRef<ScrollView>(null);
  const top = useRef<number>(undefined);

  useEffect(() => {
    const subscription = Keyboard.addListener('keyboardDidShow', () => {
      if (top.current === undefined || !navigation.isFocused()) return;
      page.current?.scrollTo({ y: Math.max(top.current - gap, 0) });
    });
    return () => subscription.remove();
  }, [navigation, gap]);

  function onLayout(event: LayoutChangeEvent) {
    top.current = event.nativeEvent.layout.y;
  }

  return [page, onLayout] as const;
}
