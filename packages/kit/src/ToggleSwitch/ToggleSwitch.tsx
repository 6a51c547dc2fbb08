/*
 * Draws a switch whose position follows `isChecked` alone. A press only reports to the caller; the
 * thumb and the track move once the new value comes back as a prop, and their style transitions
 * then animate the change over 150 milliseconds.
 */
import { createTessalStyles, createTestIds } from '@bwk/style';
import { View } from 'react-native';
import Animated from 'react-native-reanimated';
import { Pressable } from '../Pressable';

type ToggleSwitchProps = {
  isChecked: boolean;
  /** The switch does not move by itself: the caller changes `isChecked`. */
  onToggle?: () => void;
  isDisabled?: boolean;
  accessibilityLabel?: string;
  testID?: string;
};

const testIds = createTestIds('kernwell-native-toggle-switch', {});

/**
 * `onToggle` gets neither the press event nor the next value, so the caller has to work out the
 * new state itself. While disabled, the switch is dimmed to half but still shows whether it is on.
 */
export function ToggleSwitch({
  isChecked,
  onToggle,
  isDisabled = false,
  accessibilityLabel,
  testID = testIds.ROOT,
}: ToggleSwitchProps) {
  return (
    <Pressable
      testID={testID}
      role="switch"
      aria-checked={isChecked}
      aria-disabled={isDisabled}
      aria-label={accessibilityLabel}
      disabled={isDisabled}
      hitSlop={8}
      onPress={() => onToggle?.()}
      style={isDisabled && styles.disabled}
    >
      <Animated.View style={[styles.track, isChecked && styles.trackOn]}>
        <Animated.View style={[styles.thumb, isChecked && styles.thumbOn]}>
          <View style={styles.thumbFace} />
        </Animated.View>
      </Animated.View>
    </Pressable>
  );
}

ToggleSwitch.testIds = testIds;

/**
 * The free way of the thumb: track width 48, less 2 of padding on both sides, less the thumb's 24,
 * leaves 20. Change it together with those sizes.
 */
const TRAVEL = 20;

const styles = createTessalStyles(({ palette: { tessal } }) => ({
  disabled: { opacity: 0.5 },
  track: {
    width: 48,
    height: 28,
    padding: 2,
    borderRadius: 14,
    backgroundColor: tessal.tokenColorMediumGrey,
    transitionProperty: 'backgroundColor',
    transitionDuration: 150,
  },
  trackOn: { backgroundColor: tessal.tokenColorPrimaryBlue },
  thumb: {
    width: 24,
    height: 24,
    transform: [{ translateX: 0 }],
    transitionProperty: 'transform',
    transitionDuration: 150,
  },
  thumbOn: { transform: [{ translateX: TRAVEL }] },
  thumbFace: { flex: 1, borderRadius: 12, backgroundColor: tessal.tokenColorPrimaryWhite },
}));
