import { Icon } from '@bwk/kit';
import { Pressable } from '@bwk/kit/Pressable';
import { createTessalStyles, createTestIds, palette } from '@bwk/style';
import { useLayoutEffect } from 'react';
import { useWindowDimensions, View } from 'react-native';
import { Gesture, GestureDetector } from 'react-native-gesture-handler';
import Animated, {
  clamp,
  useAnimatedStyle,
  useSharedValue,
  withTiming,
} from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { ImageItem, openExternalLink } from '@/components';
import { IMAGE_STATUS, IMAGE_TYPE, type Image } from '@/schemas';
import { VideoItem } from '../parts/thumbnails';
import { describeItem } from '../rules/items';
import { generateYouTubeUrl } from '../rules/youTubeLinks';

/** A swipe turns the page when it is this long, in pages, or this fast, in points a second. */
const TURNING_DISTANCE = 0.25;
const TURNING_SPEED = 500;
/** How far, in pages, the first and the last page give way. */
const SLACK = 0.1;
const VIDEO_WIDTH = 400;

interface ImageViewCarouselProps {
  images: Image[];
  currentImageIndex: number;
  setCurrentImageIndex: (index: number) => void;
  canTurn: boolean;
  handleImagePress: () => void;
}

/** One page a swipe. Only the page on show and its neighbours are drawn. */
export function ImageViewCarousel({
  images,
  currentImageIndex: index,
  setCurrentImageIndex,
  canTurn,
  handleImagePress,
}: ImageViewCarouselProps) {
  const { width, height } = useWindowDimensions();
  const last = images.length - 1;
  /** The page on show, or the one that the strip is gliding to. */
  const page = useSharedValue(index);
  /** Where the strip is, in pages. */
  const position = useSharedValue(index);

  // Follows an index that no swipe has changed, but a chevron or another list.
  useLayoutEffect(() => {
    if (page.get() === index) return;
    page.set(index);
    position.set(index);
  }, [index, page, position]);

  const swipe = Gesture.Pan()
    .enabled(canTurn)
    .activeOffsetX([-8, 8])
    .onUpdate(({ translationX }) => {
      position.set(clamp(page.get() - translationX / width, -SLACK, last + SLACK));
    })
    .onEnd(({ translationX, velocityX }, isCompleted) => {
      const turns =
        Math.abs(translationX) > width * TURNING_DISTANCE || Math.abs(velocityX) > TURNING_SPEED;
      const target = clamp(
        page.get() - (turns && isCompleted ? Math.sign(translationX) : 0),
        0,
        last,
      );
      page.set(target);
      position.set(withTiming(target, { duration: 220 }));
      scheduleOnRN(setCurrentImageIndex, target);
    });

  const strip = useAnimatedStyle(() => ({ transform: [{ translateX: -position.get() * width }] }));

  function press({ type, youTubeId }: Image) {
    // In a browser a swipe with the mouse ends in a click.
    if (position.get() !== page.get()) return;
    if (type !== IMAGE_TYPE.VIDEO) handleImagePress();
    else if (youTubeId) void openExternalLink(generateYouTubeUrl(youTubeId));
  }

  const first = Math.max(0, index - 1);

  return (
    <GestureDetector gesture={swipe}>
      <View style={styles.pager} collapsable={false}>
        <Animated.View style={[styles.strip, { width: images.length * width }, strip]}>
          {images.slice(first, index + 2).map((image, offset) => (
            <View
              key={image.id}
              aria-hidden={first + offset !== index}
              style={[styles.page, { left: (first + offset) * width, width }]}
              testID={testIds.ROOT}
            >
              <Pressable
                role={image.type === IMAGE_TYPE.VIDEO ? 'link' : 'button'}
                aria-label={describeItem(image)}
                disabled={first + offset !== index}
                onPress={() => press(image)}
                style={image.type !== IMAGE_TYPE.VIDEO && styles.wholePage}
                testID={testIds.TOUCH_HANDLE}
              >
                <View style={styles.content}>
                  <ImageViewContent image={image} width={width} height={height} />
                </View>
              </Pressable>
            </View>
          ))}
        </Animated.View>
      </View>
    </GestureDetector>
  );
}

const testIds = createTestIds('image-view-content', {
  TOUCH_HANDLE: 'touch-handle',
  IMAGE: 'image',
});

function ImageViewContent({
  image,
  width,
  height,
}: {
  image: Image;
  width: number;
  height: number;
}) {
  const { type, url, status, metadata } = image;

  if (type === IMAGE_TYPE.VIDEO) {
    const videoWidth = Math.min(width, VIDEO_WIDTH);
    return (
      <VideoItem item={image} width={videoWidth} height={(videoWidth * 9) / 16} isFullPreview />
    );
  }
  if (!url || status === IMAGE_STATUS.SUBMITTED) {
    return (
      <Icon
        name={status === IMAGE_STATUS.UPLOAD_FAILED ? 'image-broken' : 'image'}
        size={50}
        // Grey can be seen on the viewer's black ground and on its white one.
        color={palette.tessal.tokenColorMediumGrey}
      />
    );
  }
  return (
    <ImageItem
      isGalleryMode
      itemUrl={url}
      status={status}
      rotation={metadata?.rotation}
      width={width}
      height={height}
      testID={testIds.IMAGE}
    />
  );
}

const centred = { alignItems: 'center', justifyContent: 'center' } as const;

const styles = createTessalStyles(() => ({
  pager: { flex: 1 },
  strip: { flex: 1 },
  page: { ...centred, position: 'absolute', top: 0, bottom: 0, overflow: 'hidden' },
  wholePage: { ...centred, position: 'absolute', inset: 0 },
  // A browser would drag the picture in place of the page.
  content: { pointerEvents: 'none' },
}));
