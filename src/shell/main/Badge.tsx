/*
 * Draws a short text in a small red circle that takes no room in the layout, so the caller's own
 * offsets decide where it lies.
 */
import { Typography } from '@bwk/kit';
import { createTessalStyles } from '@bwk/style';
import { type StyleProp, View, type ViewStyle } from 'react-native';

/** The number of unread items, laid over an icon. */
export function Badge({
  children,
  style,
}: {
  children: string | number;
  /**
   * Applied after the bubble's own style, so its values win.
   */
  style: StyleProp<ViewStyle>;
}) {
  // The circle stays 19 by 19 whatever the device's font size, so the text must not scale.
  return (
    <View accessible accessibilityHint="Unread items" style={[styles.bubble, style]}>
      <Typography allowFontScaling={false} style={styles.text}>
        {children}
      </Typography>
    </View>
  );
}

const styles = createTessalStyles(({ palette: { tessal } }) => ({
  bubble: {
    position: 'absolute',
    width: 19,
    height: 19,
    borderRadius: 10,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: tessal.tokenColorPrimaryRed,
  },
  text: { fontSize: 10, lineHeight: 19, textAlign: 'center', color: '#fff' },
}));
