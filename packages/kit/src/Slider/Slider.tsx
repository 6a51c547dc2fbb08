/*
 * Lets the user pick one of a list of permitted values by dragging, tapping, keys or screen reader
 * actions. All of these end in `choose`, which keeps the index in bounds and reports a step when
 * it differs from the current value. The value belongs to the caller, and the thumb is drawn from
 * it, so it moves once the new value comes back. A curve translates the thumb's position into a
 * share of the range, and `positionOf` does the reverse for drawing.
 */
import { createTessalStyles, createTestIds } from '@bwk/style';
import { useRef, useState } from 'react';
import { type AccessibilityActionEvent, View } from 'react-native';
import { Gesture, GestureDetector } from 'react-native-gesture-handler';
import { linearValueInterpolator, positionOf, type ValueInterpolator } from './valueCurves';

type SliderProps = {
  minimumValue: number;
  maximumValue: number;
  value: number;
  onChange: (value: number) => void;
  /** The permitted values, lowest first. */
  steps: readonly number[];
  /** A tap on the track moves the thumb there. */
  tapToSeek?: boolean;
  accessibilityName?: string;
  /**
   * Maps a position from 0 to 1 to a share of the range from 0 to 1, so that part of the track can
   * be given finer control.
   */
  valueInterpolator?: ValueInterpolator;
};

const testIds = createTestIds('kernwell-native-slider', { THUMB: 'thumb' });

/** How much of the range one adjustment by a screen reader or a page key covers. */
const LEAP = 0.05;

const between = (low: number, value: number, high: number) => Math.min(Math.max(value, low), high);

export function Slider({
  minimumValue,
  maximumValue,
  value,
  onChange,
  steps,
  tapToSeek = false,
  accessibilityName,
  valueInterpolator = linearValueInterpolator,
}: SliderProps) {
  const [width, setWidth] = useState(0);
  // From the finger to the thumb, taken at the touch: a drag is recognised only a little later.
  const grip = useRef(0);
  const range = maximumValue - minimumValue;
  // An empty range would divide by zero, so it puts the thumb at the start; a value outside the
  // bounds is drawn at the nearer end.
  const share = range > 0 ? between(0, (value - minimumValue) / range, 1) : 0;
  const position = positionOf(share, valueInterpolator);

  // The strict comparison keeps the earlier step on a tie: halfway between 0 and 10, 0 wins. An
  // empty list gives index 0, which `choose` then ignores.
  const indexNear = (wanted: number) =>
    steps.reduce(
      (best, step, index) =>
        Math.abs(step - wanted) < Math.abs(steps[best]! - wanted) ? index : best,
      0,
    );
  const choose = (index: number) => {
    const step = steps[between(0, index, steps.length - 1)];
    // Dragging calls this for every movement, so without the comparison the same value would be
    // reported repeatedly.
    if (step !== undefined && step !== value) onChange(step);
  };
  // With a linear curve, bounds 0 and 100 and steps 0, 10, 50, 100, position 0.35 means 35, and
  // the nearest step is 50.
  const seek = (newPosition: number) =>
    choose(indexNear(minimumValue + valueInterpolator(between(0, newPosition, 1)) * range));
  // Counts in steps, not in units of value; a value between two steps starts from the nearer one.
  const move = (stepCount: number) => choose(indexNear(value) + stepCount);
  // At least one step, or short lists could not be adjusted: 4 steps round to 0 and become 1,
  // while 101 steps give 5.
  const leap = Math.max(1, Math.round(steps.length * LEAP));

  const drag = Gesture.Pan()
    .runOnJS(true)
    // Only a clearly sideways drag: any other one scrolls the page.
    .activeOffsetX([-10, 10])
    .failOffsetY([-6, 6])
    .onBegin(({ x }) => {
      // On a width of 200, touching x = 110 with the thumb at 0.5 stores -0.05. Dragging to x =
      // 150 then seeks 0.7, so the thumb doesn't jump to the finger.
      grip.current = position - x / width;
    })
    .onUpdate(({ x }) => seek(grip.current + x / width));
  // Goes straight to the touched point, without the grip that a drag adds.
  const tap = Gesture.Tap()
    .runOnJS(true)
    .enabled(tapToSeek)
    .maxDistance(6)
    .onEnd(({ x }) => seek(x / width));

  const keys: Record<string, () => void> = {
    ArrowRight: () => move(1),
    ArrowUp: () => move(1),
    ArrowLeft: () => move(-1),
    ArrowDown: () => move(-1),
    PageUp: () => move(leap),
    PageDown: () => move(-leap),
    Home: () => choose(0),
    End: () => choose(steps.length - 1),
  };

  return (
    <GestureDetector gesture={Gesture.Race(drag, tap)} touchAction="pan-y">
      <View
        testID={testIds.ROOT}
        accessible
        tabIndex={0}
        role="slider"
        aria-label={accessibilityName}
        aria-valuemin={minimumValue}
        aria-valuemax={maximumValue}
        aria-valuenow={value}
        accessibilityActions={[{ name: 'increment' }, { name: 'decrement' }]}
        onAccessibilityAction={({ nativeEvent }: AccessibilityActionEvent) =>
          move(nativeEvent.actionName === 'increment' ? leap : -leap)
        }
        onKeyDown={event => {
          const press = keys[event.nativeEvent.key];
          // Keys not listed, such as Tab, keep what they do in the browser; for the listed ones
          // `preventDefault` stops the page from scrolling.
          if (!press) return;
          event.preventDefault();
          press();
        }}
        onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}
        style={styles.area}
      >
        <View style={styles.track}>
          <View style={[styles.fill, { width: `${position * 100}%` }]} />
        </View>
        <View testID={testIds.THUMB} style={[styles.thumb, { left: `${position * 100}%` }]} />
      </View>
    </GestureDetector>
  );
}

Slider.testIds = testIds;

/**
 * Half of it is the area's margin on each side, giving the thumb room to overhang at 0% and 100%.
 * The measured width leaves out these margins and so equals the track's, which `x / width` relies
 * on. The thumb's negative margin centres it on its position.
 */
const THUMB_SIZE = 24;

const styles = createTessalStyles(({ palette: { tessal } }) => ({
  area: { height: 40, marginHorizontal: THUMB_SIZE / 2, justifyContent: 'center' },
  track: {
    height: 6,
    borderRadius: 3,
    overflow: 'hidden',
    backgroundColor: tessal.tokenColorLightGrey,
  },
  fill: { height: '100%', backgroundColor: tessal.tokenColorPrimaryBlue },
  thumb: {
    position: 'absolute',
    width: THUMB_SIZE,
    height: THUMB_SIZE,
    marginLeft: -THUMB_SIZE / 2,
    borderRadius: THUMB_SIZE / 2,
    borderWidth: 2,
    borderColor: tessal.tokenColorPrimaryBlue,
    backgroundColor: tessal.tokenColorPrimaryWhite,
    elevation: 2,
  },
}));
