import { useInert } from '@bwk/kit/overlay';
import { clipped } from '@bwk/style';
import { createMaterialTopTabNavigator } from '@react-navigation/material-top-tabs';
import { useIsFocused } from '@react-navigation/native';
import { type ComponentProps, type PropsWithChildren, useRef } from 'react';
import { StyleSheet, View } from 'react-native';

const TopTabs = createMaterialTopTabNavigator();

/** The one top-tab navigator of the app; its tabs are `TopTabsScreen`s. */
export function TopTabNavigation(props: ComponentProps<typeof TopTabs.Navigator>) {
  return (
    <TopTabs.Navigator
      screenLayout={({ children }) => <Page>{children}</Page>}
      {...props}
      style={[clipped, props.style]}
    />
  );
}

export const TopTabsScreen = TopTabs.Screen;

/** The other pages lie beside the window, and a browser would scroll to one that took the focus. */
function Page({ children }: PropsWithChildren) {
  const view = useRef<View>(null);
  useInert(view, !useIsFocused());
  return (
    <View ref={view} style={styles.page}>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1 } });
