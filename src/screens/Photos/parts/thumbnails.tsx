import { Icon } from '@bwk/kit';
import { createTessalStyles, palette } from '@bwk/style';
import { Image as Picture } from 'expo-image';
import { View } from 'react-native';
import { FLAGGED_IMAGE_BLUR_RADIUS, ImageItem, isImageFlagged } from '@/components';
import { type AlbumDetails, IMAGE_TYPE, type Image } from '@/schemas';
import { generateYouTubeThumbnailUrl } from '../rules/youTubeLinks';

const VIDEO_BLUR_RADIUS = 8;

interface Size {
  width: number;
  height: number;
}

export function VideoItem({
  item,
  isFullPreview,
  ...size
}: Size & { item: Image; isFullPreview?: boolean }) {
  if (!item.youTubeId) return <View style={size} />;

  return (
    <View style={[styles.video, size]}>
      <Picture
        source={{ uri: item.url || generateYouTubeThumbnailUrl(item.youTubeId) }}
        contentFit={isFullPreview ? 'contain' : 'cover'}
        blurRadius={isImageFlagged(item.status) ? FLAGGED_IMAGE_BLUR_RADIUS : VIDEO_BLUR_RADIUS}
        accessibilityLabel=""
        style={styles.picture}
      />
      <Icon
        name="play-circle"
        size={48}
        color={palette.tessal.tokenColorPrimaryWhite}
        style={styles.play}
      />
    </View>
  );
}

/** A photo or a video. */
export const ItemThumbnail = ({ item, ...size }: Size & { item: Image }) =>
  item.type === IMAGE_TYPE.VIDEO ? (
    <VideoItem item={item} {...size} />
  ) : (
    <ImageItem
      itemUrl={item.url}
      status={item.status}
      rotation={item.metadata?.rotation}
      style={styles.awaited}
      {...size}
    />
  );

export const AlbumThumbnail = ({
  album,
  ...rest
}: Size & { album: AlbumDetails; testID?: string }) => (
  <ImageItem
    itemUrl={album.thumbnail}
    rotation={album.thumbnailMetadata?.rotation}
    style={[styles.awaited, styles.album]}
    {...rest}
  />
);

const styles = createTessalStyles(({ palette: { tessal } }) => ({
  video: {
    alignItems: 'center',
    justifyContent: 'center',
    overflow: 'hidden',
    backgroundColor: tessal.tokenColorDarkGrey,
  },
  picture: { position: 'absolute', inset: 0 },
  play: { opacity: 0.75 },
  // Until a picture arrives its place is grey.
  awaited: { backgroundColor: tessal.tokenColorLighterGrey },
  album: { borderRadius: 5 },
}));
