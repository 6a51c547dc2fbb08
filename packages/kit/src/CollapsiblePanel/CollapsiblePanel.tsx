/*
 * Opens and closes a panel by animating its height between 0 and a given value. The children stay
 * mounted while closed and keep their state, so they are also made inert and hidden from screen
 * readers.
 */
import { type ReactNode, useRef } from 'react';
import { type StyleProp, StyleSheet, type View, type ViewStyle } from 'react-native';
import Animated, { cubicBezier } from 'react-native-reanimated';
import { useInert } from '../overlay';

type CollapsiblePanelProps = {
  isOpen: boolean;
  /** Of the open panel; what doesn't fit is clipped. */
  height: number;
  children?: ReactNode;
  style?: StyleProp<ViewStyle>;
  testID?: string;
};

export function CollapsiblePanel({
  isOpen,
  height,
  children,
  style,
  testID,
}: CollapsiblePanelProps) {
  const ref = useRef<View>(null);
  useInert(ref, !isOpen);

  // The height comes after the caller's style, which therefore can't override it. The two
  // accessibility props cover Android and iOS.
  return (
    <Animated.View
      ref={ref}
      style={[styles.panel, style, { height: isOpen ? height : 0 }]}
      importantForAccessibility={isOpen ? 'auto' : 'no-hide-descendants'}
      accessibilityElementsHidden={!isOpen}
      testID={testID}
    >
      {children}
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  panel: {
    overflow: 'hidden',
    transitionProperty: 'height',
    transitionDuration: 600,
    transitionTimingFunction: cubicBezier(0.1, 0.01, 0, 1),
  } as ViewStyle,
});
