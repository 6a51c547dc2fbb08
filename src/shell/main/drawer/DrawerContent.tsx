/*
 * Keeps the drawer's content as high as the window, also after a resize, so that a menu longer
 * than that scrolls inside it.
 */
import {
  type DrawerContentComponentProps,
  DrawerContentScrollView,
} from '@react-navigation/drawer';
import { useWindowDimensions, View } from 'react-native';
import { DrawerItemList } from './DrawerItemList';

export function DrawerContent(props: DrawerContentComponentProps) {
  const { height } = useWindowDimensions();

  return (
    <View style={{ height }}>
      <DrawerContentScrollView {...props} contentContainerStyle={{ padding: 0 }}>
        <DrawerItemList {...props} />
      </DrawerContentScrollView>
    </View>
  );
}
