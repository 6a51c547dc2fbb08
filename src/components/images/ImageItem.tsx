import { Icon } from '@bwk/kit';
import { createTessalStyles, palette } from '@bwk/style';
import { Image, type ImageContentFit, type ImageStyle } from 'expo-image';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { IMAGE_STATUS, type ImageRotation } from '@/schemas';
import { applyAlpha } from '../format/applyAlpha';
import { imageUrlBuilder } from './imageUrlBuilder';
import { FLAGGED_IMAGE_BLUR_RADIUS, isImageFlagged } from './isImageFlagged';

interface ImageItemProps {
  /** Without it a placeholder stands in. */
  itemUrl?: string | null;
  /** Asked of the image host, and drawn so unless `style` says otherwise. */
  width: number;
  height: number;
  status?: IMAGE_STATUS | null;
  rotation?: ImageRotation;
  resizeMode?: ImageContentFit;
  /** Turns the picture on the device, so that a new rotation needs no download. */
  isGalleryMode?: boolean;
  style?: StyleProp<ImageStyle & ViewStyle>;
  testID?: string;
}

/** A stored picture, fetched at the size at which it is drawn. */
export function ImageItem({
  itemUrl,
  width,
  height,
  status,
  rotation,
  resizeMode = 'contain',
  isGalleryMode = false,
  style,
  testID,
}: ImageItemProps) {
  if (!itemUrl) {
    return (
      <ImagePlaceholder
        isFailed={status === IMAGE_STATUS.UPLOAD_FAILED}
        style={[{ width, height }, style]}
        testID={testID}
      />
    );
  }

  const isFlagged = isImageFlagged(status);
  const uri = imageUrlBuilder({
    imagePath: itemUrl,
    options: { width, height, platform: 'android', rotation: isGalleryMode ? null : rotation },
  });
  const turn = (isGalleryMode && rotation) || 0;
  // On its side the box swaps its edges, or the picture would reach past it.
  const box = turn % 180 ? { width: height, height: width } : { width, height };

  return (
    <Image
      source={{ uri }}
      recyclingKey={itemUrl}
      contentFit={resizeMode}
      blurRadius={isFlagged ? FLAGGED_IMAGE_BLUR_RADIUS : 0}
      accessibilityLabel=""
      style={[
        box,
        isFlagged && styles.flagged,
        isGalleryMode && { transform: [{ rotate: `${turn}deg` }] },
        style,
      ]}
      testID={testID}
    />
  );
}

interface ImagePlaceholderProps {
  isFailed: boolean;
  style: StyleProp<ViewStyle>;
  testID?: string;
}

const ImagePlaceholder = ({ isFailed, style, testID }: ImagePlaceholderProps) => (
  <View
    style={[styles.placeholder, style]}
    role="img"
    aria-label={isFailed ? 'Error' : 'Processing'}
    testID={testID && `${testID}-placeholder`}
  >
    <Icon
      name={isFailed ? 'image-broken' : 'image'}
      size={50}
      color={applyAlpha(palette.tessal.tokenColorDarkGrey, 0.5)}
    />
  </View>
);

const styles = createTessalStyles(({ palette: { system } }) => ({
  flagged: { opacity: 0.5 },
  placeholder: {
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: system.tokenLegacyColorSurfaceDisabled,
  },
}));
