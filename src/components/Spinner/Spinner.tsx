import { createTestIds, palette, useXLargeDesktopMediaQuery } from '@bwk/style';
import { useEffect } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import Animated, {
  cancelAnimation,
  Easing,
  ReduceMotion,
  useAnimatedStyle,
  useSharedValue,
  withRepeat,
  withTiming,
} from 'react-native-reanimated';
import Svg, { Path } from 'react-native-svg';

export const testIds = createTestIds('spinner', { SVG: 'svg' });

const TURN_TIME = 800;

interface SpinnerProps {
  size?: number;
  style?: StyleProp<ViewStyle>;
}

export function Spinner({ size, style }: SpinnerProps) {
  const isXLargeDesktop = useXLargeDesktopMediaQuery();
  const length = size || (isXLargeDesktop ? 96 : 64);

  const degrees = useSharedValue(0);
  useEffect(() => {
    // Without this choice a device set to less motion shows a ring that stands still, as if stuck.
    const reduceMotion = ReduceMotion.Never;
    degrees.value = withRepeat(
      withTiming(360, { duration: TURN_TIME, easing: Easing.linear, reduceMotion }),
      -1,
      false,
      undefined,
      reduceMotion,
    );
    return () => cancelAnimation(degrees);
  }, [degrees]);
  const turn = useAnimatedStyle(() => ({ transform: [{ rotate: `${degrees.value}deg` }] }));

  return (
    <Animated.View style={[turn, style]} testID={testIds.ROOT}>
      <Svg width={length} height={length} viewBox="0 0 22 22" fill="none" testID={testIds.SVG}>
        <Path
          d="M20 11a9 9 0 1 1-9-9"
          stroke={palette.tessal.tokenColorPrimaryBlue}
          strokeWidth={3}
          strokeLinecap="round"
        />
      </Svg>
    </Animated.View>
  );
}
