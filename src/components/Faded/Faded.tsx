/*
 * Puts its children in a white, partly transparent view while enabled, and otherwise returns them
 * bare.
 */
import { createTessalStyles } from '@bwk/style';
import type { ReactNode } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';

interface FadedProps {
  isEnabled: boolean;
  opacity: number;
  children?: ReactNode;
  wrapperStyles?: StyleProp<ViewStyle>;
}

/** Fades its content, which still takes presses. */
export function Faded({ isEnabled, opacity, children, wrapperStyles }: FadedProps) {
  // Switching `isEnabled` adds or removes a level of the tree, so React mounts the children anew.
  if (!isEnabled) return children;

  return (
    <View accessible={false} style={[styles.wrapper, { opacity }, wrapperStyles]}>
      {children}
    </View>
  );
}

const styles = createTessalStyles(({ palette }) => ({
  wrapper: { flex: 1, backgroundColor: palette.tessal.tokenColorPrimaryWhite },
}));
