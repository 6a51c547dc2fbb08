import { createTessalStyles } from '@bwk/style';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import Animated, { type CSSAnimationProperties } from 'react-native-reanimated';

type SkeletonProps = {
  width: number;
  height: number;
  innerStyle?: StyleProp<ViewStyle>;
  outerStyle?: StyleProp<ViewStyle>;
};

// Not in the style sheet: the web's factory knows no `animationName`.
const pulse: CSSAnimationProperties = {
  animationName: { from: { opacity: 1 }, to: { opacity: 0.45 } },
  animationDuration: 800,
  animationDirection: 'alternate',
  animationIterationCount: 'infinite',
  animationTimingFunction: 'ease-in-out',
};

/** A grey shape in the place of content that still loads. */
export function Skeleton({ width, height, innerStyle, outerStyle }: SkeletonProps) {
  return (
    <View aria-hidden style={outerStyle}>
      <Animated.View style={[styles.shape, pulse, innerStyle, { width, height }]} />
    </View>
  );
}

const styles = createTessalStyles(({ palette }) => ({
  shape: {
    backgroundColor: palette.tessal.tokenColorLighterGrey,
    borderRadius: 4,
  },
}));
