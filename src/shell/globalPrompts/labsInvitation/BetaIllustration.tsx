/*
 * Draws eight concentric rings of text turning around an icon. One shared value, `turn`, is
 * advanced on each frame, and each ring derives its own angle from it, so the animation needs no
 * React render. The frame's measured width sets the size of the rings.
 */
import { Icon } from '@bwk/kit';
import { createTessalStyles, palette } from '@bwk/style';
import { memo, useState } from 'react';
import { View } from 'react-native';
import Animated, {
  type SharedValue,
  useAnimatedStyle,
  useFrameCallback,
  useSharedValue,
} from 'react-native-reanimated';
import Svg, { Path } from 'react-native-svg';
import { TextCircle } from './TextCircle';

/** The share of a full turn that each frame adds. */
const ROTATION_AMOUNT = 1 / 3600;
/**
 * The index decides a ring's size, opacity, direction and starting angle.
 */
const RINGS = [0, 1, 2, 3, 4, 5, 6, 7];

/** A path, because browsers lay no text along a circle element. */
const CIRCLE = 'M250 150a100 100 0 1 1-200 0a100 100 0 1 1 200 0';

interface RingProps {
  index: number;
  /** Of the outermost ring. */
  size: number;
  /** From 0 to 1. */
  turn: SharedValue<number>;
}

/** Neighbouring rings turn in opposite directions. */
function Ring({ index, size, turn }: RingProps) {
  // With a size of 480, ring 0 is 480 wide, ring 4 is 240 and ring 7 is 60.
  const side = size * (1 - index / RINGS.length);
  const rotation = useAnimatedStyle(() => {
    // At a turn of 0.25, ring 0 stands at 90 degrees and ring 1 at 270 plus its offset of 45,
    // which makes 315.
    const share = index % 2 === 0 ? turn.value : 1 - turn.value;
    return { transform: [{ rotate: `${share * 360 + index * 45}deg` }] };
  });

  return (
    <Animated.View style={[styles.ring, { opacity: 1 - index / RINGS.length }, rotation]}>
      <Svg width={side} height={side} viewBox="0 0 300 300">
        <Path id="circle" d={CIRCLE} fill="none" />
        <TextCircle fontSize={16} letterSpacing={1.95} dy={3 * index - 5} />
      </Svg>
    </Animated.View>
  );
}

/** A flask inside turning rings of text. */
export const BetaIllustration = memo(function BetaIllustration() {
  // Zero until the first layout, when the rings fall back to 500; a frame 320 wide then gives 480.
  const [width, setWidth] = useState(0);
  const turn = useSharedValue(0);
  useFrameCallback(() => {
    // The remainder keeps the value below 1. Wrapping to 0 doesn't show, since 0 and 360 degrees
    // look alike. At 60 frames a second a full turn takes a minute.
    turn.value = (turn.value + ROTATION_AMOUNT) % 1;
  });

  return (
    <View style={styles.frame} onLayout={event => setWidth(event.nativeEvent.layout.width)}>
      <Icon name="experiment" size={96} color={palette.tessal.tokenColorPrimaryWhite} />
      {RINGS.map(index => (
        <Ring key={index} index={index} size={width ? width * 1.5 : 500} turn={turn} />
      ))}
    </View>
  );
});

const styles = createTessalStyles(({ palette: { tessal }, spacing }) => ({
  frame: {
    width: '100%',
    height: spacing(26),
    alignItems: 'center',
    justifyContent: 'center',
    overflow: 'hidden',
    borderTopLeftRadius: spacing(1),
    borderTopRightRadius: spacing(1),
    backgroundColor: tessal.tokenColorPrimaryBlue,
  },
  ring: { position: 'absolute' },
}));
