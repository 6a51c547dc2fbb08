import { alpha, createTessalStyles } from '@bwk/style';
import { Image } from 'expo-image';
import { type Ref, useImperativeHandle } from 'react';
import { StyleSheet, View } from 'react-native';
import { Gesture, GestureDetector } from 'react-native-gesture-handler';
import Animated, {
  cancelAnimation,
  Easing,
  ReduceMotion,
  type SharedValue,
  useAnimatedStyle,
  useSharedValue,
  withDelay,
  withTiming,
} from 'react-native-reanimated';
import { IS_ANDROID } from '@/config';
import type { CropRectangle } from '@/services/imageEditing';
import type { PickedImage } from '@/services/storage';
import {
  type Framing,
  getCropRectangle,
  getScaleFloor,
  resistShrinking,
  settleOffset,
  settleScale,
} from './geometry';

const SETTLING = {
  duration: 750,
  easing: Easing.out(Easing.exp),
  reduceMotion: ReduceMotion.System,
};
const GRID_FADE = { duration: 500 };
const GRID_LINGERS_MS = 3000;

export interface PhotoCropperHandle {
  getRectangle: () => CropRectangle;
}

interface PhotoCropperProps extends Framing {
  image: PickedImage;
  ref: Ref<PhotoCropperHandle>;
}

/** The picture under its guide. The gestures only write shared values: React draws nothing for them. */
export function PhotoCropper({ image, guideWidth, guideRatio, ref }: PhotoCropperProps) {
  const framing = { image: { width: image.width, height: image.height }, guideWidth, guideRatio };
  const floor = getScaleFloor(framing);
  const scale = useSharedValue(floor);
  const startScale = useSharedValue(floor);
  const x = useSharedValue(0);
  const y = useSharedValue(0);
  const startOffset = useSharedValue({ x: 0, y: 0 });
  const activeGestures = useSharedValue(0);
  const rulesOpacity = useSharedValue(0);

  useImperativeHandle(ref, () => ({
    getRectangle: () => getCropRectangle(framing, scale.get(), { x: x.get(), y: y.get() }),
  }));

  const settleAt = (zoom: number) => {
    'worklet';
    const offset = settleOffset(framing, zoom, { x: x.get(), y: y.get() });
    scale.set(withTiming(zoom, SETTLING));
    x.set(withTiming(offset.x, SETTLING));
    y.set(withTiming(offset.y, SETTLING));
  };
  const begin = () => {
    'worklet';
    activeGestures.set(activeGestures.get() + 1);
    rulesOpacity.set(withTiming(1, GRID_FADE));
  };
  const end = () => {
    'worklet';
    activeGestures.set(activeGestures.get() - 1);
    // The finger that stays after a pinch goes on dragging.
    if (activeGestures.get() > 0) return;
    settleAt(settleScale(framing, scale.get()));
    rulesOpacity.set(withDelay(GRID_LINGERS_MS, withTiming(0, GRID_FADE)));
  };

  const pan = Gesture.Pan()
    .averageTouches(true)
    .onStart(() => {
      begin();
      startOffset.set({ x: x.get(), y: y.get() });
    })
    .onUpdate(({ translationX, translationY }) => {
      x.set(startOffset.get().x + translationX);
      y.set(startOffset.get().y + translationY);
    })
    .onEnd(end);
  const pinch = Gesture.Pinch()
    .onStart(() => {
      begin();
      cancelAnimation(scale);
      startScale.set(scale.get());
    })
    .onUpdate(event => scale.set(resistShrinking(startScale.get() * event.scale)))
    .onEnd(end);
  const doubleTap = Gesture.Tap()
    .numberOfTaps(2)
    .onEnd(() => settleAt(floor));

  const moved = useAnimatedStyle(() => ({
    transform: [{ translateX: x.get() }, { translateY: y.get() }, { scale: scale.get() }],
  }));

  return (
    <GestureDetector gesture={Gesture.Race(Gesture.Simultaneous(pan, pinch), doubleTap)}>
      <View style={styles.surface} collapsable={false}>
        <Animated.View
          style={[
            styles.picture,
            { width: guideWidth, height: (guideWidth * image.height) / image.width },
            moved,
          ]}
          testID="photo-cropper-image"
        >
          <Image
            source={{ uri: image.uri }}
            contentFit="fill"
            // Members zoom into the drawn photo, which should keep its pixels. But Android crashes
            // on a photo that is too large to draw, and with "fill" it shrinks no other.
            allowDownscaling={IS_ANDROID}
            accessibilityLabel=""
            style={StyleSheet.absoluteFill}
          />
        </Animated.View>
        <ViewFinder width={guideWidth} ratio={guideRatio} rulesOpacity={rulesOpacity} />
      </View>
    </GestureDetector>
  );
}

const CORNERS = [
  { top: -2, left: -2, borderTopWidth: 1, borderLeftWidth: 1 },
  { top: -2, right: -2, borderTopWidth: 1, borderRightWidth: 1 },
  { bottom: -2, left: -2, borderBottomWidth: 1, borderLeftWidth: 1 },
  { bottom: -2, right: -2, borderBottomWidth: 1, borderRightWidth: 1 },
];

interface ViewFinderProps {
  width: number;
  ratio: number;
  rulesOpacity: SharedValue<number>;
}

/** Shades all but the guide, and draws its frame, its corners and the rule of thirds. */
function ViewFinder({ width, ratio, rulesOpacity }: ViewFinderProps) {
  const faded = useAnimatedStyle(() => ({ opacity: rulesOpacity.get() }));

  return (
    <View style={styles.viewFinder}>
      <View style={styles.shade} />
      <View style={styles.middle}>
        <View style={styles.shade} />
        <View style={[styles.guide, { width, height: width / ratio }]} testID="photo-cropper-guide">
          <Animated.View style={[StyleSheet.absoluteFill, faded]}>
            <View style={[styles.third, styles.middleColumn]} />
            <View style={[styles.third, styles.middleRow]} />
          </Animated.View>
          {CORNERS.map((corner, index) => (
            <View key={index} style={[styles.corner, corner]} />
          ))}
        </View>
        <View style={styles.shade} />
      </View>
      <View style={styles.shade} />
    </View>
  );
}

const LINE = StyleSheet.hairlineWidth;

const styles = createTessalStyles(({ palette: { tessal, system } }) => ({
  surface: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  // A browser would start dragging the picture itself.
  picture: { pointerEvents: 'none' },
  viewFinder: { position: 'absolute', inset: 0, pointerEvents: 'none' },
  shade: { flex: 1, backgroundColor: alpha(system.tokenLegacyColorShadowDefault, 0.65) },
  middle: { flexDirection: 'row', zIndex: 1 },
  guide: { zIndex: 1, borderWidth: 1, borderColor: alpha(tessal.tokenColorPrimaryWhite, 0.5) },
  corner: {
    position: 'absolute',
    width: 16,
    height: 16,
    borderColor: tessal.tokenColorPrimaryWhite,
  },
  third: { position: 'absolute', borderColor: alpha(tessal.tokenColorPrimaryWhite, 0.75) },
  middleColumn: {
    top: 0,
    bottom: 0,
    left: '33.33%',
    right: '33.33%',
    borderLeftWidth: LINE,
    borderRightWidth: LINE,
  },
  middleRow: {
    top: '33.33%',
    bottom: '33.33%',
    left: 0,
    right: 0,
    borderTopWidth: LINE,
    borderBottomWidth: LINE,
  },
}));
