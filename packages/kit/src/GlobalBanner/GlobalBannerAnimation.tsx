import type { ReactNode } from 'react';
import { PixelRatio, StyleSheet } from 'react-native';
import Animated, { Keyframe } from 'react-native-reanimated';

const inPlace = { transform: [{ translateY: 0 }] };
/** Further up than any banner is tall. */
const aboveTheWindow = { transform: [{ translateY: -240 * PixelRatio.getFontScale() }] };

const slideIn = new Keyframe({ from: aboveTheWindow, to: inPlace }).duration(1000);
const slideOut = new Keyframe({ from: inPlace, to: aboveTheWindow }).duration(1000);

/** Slides its content in from the top edge, over whatever lies there, and out again. */
export function GlobalBannerAnimation({ children }: { children: ReactNode }) {
  return (
    <Animated.View entering={slideIn} exiting={slideOut} style={styles.topEdge}>
      {children}
    </Animated.View>
  );
}

GlobalBannerAnimation.displayName = 'GlobalBannerAnimation';

const styles = StyleSheet.create({
  topEdge: { position: 'absolute', top: 0, left: 0, right: 0 },
});
