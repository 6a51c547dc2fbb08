/*
 * Draws a horizontal bar filled in proportion to a fraction and reports the same amount to screen
 * readers as a percentage. A change of width is animated by the bar's own style, so callers just
 * pass the new fraction.
 */
import { createTessalStyles, createTestIds, palette } from '@bwk/style';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import Animated from 'react-native-reanimated';

type ProgressBarProps = {
  /** From 0 to 1. */
  progress: number;
  color?: string;
  /** What screen readers call it. */
  accessibilityLabel?: string;
  containerStyle?: StyleProp<ViewStyle>;
  /**
   * Applied after the computed width and `color`, so it can replace either.
   */
  barStyle?: StyleProp<ViewStyle>;
};

const testIds = createTestIds('kernwell-native', { PROGRESS_BAR: 'progress-bar' });

export function ProgressBar({
  progress,
  color = palette.tessal.tokenColorPrimaryBlue,
  accessibilityLabel = 'Progress',
  containerStyle,
  barStyle,
}: ProgressBarProps) {
  // `progress || 0` turns NaN into 0, which the clamp alone would let through. Then 1.4 gives 100,
  // and 0.256 gives a width of 25.6% that is announced as 26.
  const percentage = Math.min(Math.max(progress || 0, 0), 1) * 100;

  return (
    <View
      accessible
      role="progressbar"
      aria-label={accessibilityLabel}
      aria-valuemin={0}
      aria-valuemax={100}
      aria-valuenow={Math.round(percentage)}
      style={[styles.track, containerStyle]}
    >
      <Animated.View
        testID={testIds.PROGRESS_BAR}
        style={[styles.bar, { width: `${percentage}%`, backgroundColor: color }, barStyle]}
      />
    </View>
  );
}

ProgressBar.testIds = testIds;

const styles = createTessalStyles(({ palette: { tessal } }) => ({
  track: {
    height: 8,
    width: '100%',
    overflow: 'hidden',
    backgroundColor: tessal.tokenColorLighterGrey,
  },
  bar: { height: '100%', transitionProperty: 'width', transitionDuration: 250 },
}));
