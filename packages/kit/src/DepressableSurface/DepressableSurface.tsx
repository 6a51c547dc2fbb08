/*
 * Wraps its children in a button that fades and shrinks slightly while pressed, with the look
 * otherwise left to the caller.
 */
import type { ReactNode } from 'react';
import { Pressable, type StyleProp, StyleSheet, type ViewStyle } from 'react-native';

type DepressableSurfaceProps = {
  children?: ReactNode;
  onPress?: () => void;
  disabled?: boolean;
  style?: StyleProp<ViewStyle>;
  accessibilityLabel?: string;
  testID?: string;
};

/** A pressable area that gives way a little under the finger. */
export function DepressableSurface({
  children,
  onPress,
  disabled,
  style,
  accessibilityLabel,
  testID,
}: DepressableSurfaceProps) {
  return (
    <Pressable
      role="button"
      aria-label={accessibilityLabel}
      testID={testID}
      disabled={disabled}
      onPress={onPress}
      style={({ pressed }) => [style, pressed && styles.pressed]}
    >
      {children}
    </Pressable>
  );
}

/**
 * Applied after the caller's style. Its transform replaces one given there instead of adding to
 * it, so a rotated surface would lose its rotation during a press.
 */
const styles = StyleSheet.create({
  pressed: { opacity: 0.8, transform: [{ scale: 0.98 }] },
});
