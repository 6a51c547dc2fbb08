import { Typography } from '@bwk/kit';
import { Plus, WarningCircleFill } from '@bwk/kit/iconography';
import { createTessalStyles, tessal } from '@bwk/style';
import { View } from 'react-native';
import { ImageItem, Spinner } from '@/components';
import type { ProfileImage } from './useProfileImage';

interface TileContentProps {
  image: ProfileImage;
  /** The size that the picture is fetched at. */
  size: { width: number; height: number };
  emptyCaption: string;
  testIds: { SPINNER: string; WARNING_ICON: string; PICTURE: string; EMPTY?: string };
}

/** The picture, or what stands in for it. */
export function TileContent({ image, size, emptyCaption, testIds }: TileContentProps) {
  if (image.isUploading) {
    return (
      <View testID={testIds.SPINNER}>
        <Spinner size={32} />
      </View>
    );
  }
  if (image.isFlagged) {
    return (
      <WarningCircleFill
        size={24}
        color={tessal.tokenColorSystemOrange}
        testID={testIds.WARNING_ICON}
      />
    );
  }
  if (image.url) {
    return (
      <ImageItem
        itemUrl={image.url}
        {...size}
        resizeMode={size.width === size.height ? 'contain' : 'cover'}
        style={styles.picture}
        testID={testIds.PICTURE}
      />
    );
  }
  return (
    <View style={styles.empty} testID={testIds.EMPTY}>
      <Plus size={20} color={tessal.tokenColorBlack} />
      <Typography use="caption" isCentred style={styles.quiet}>
        {emptyCaption}
      </Typography>
    </View>
  );
}

export const ValidationRules = ({ isValid, testID }: { isValid: boolean; testID: string }) => (
  <Typography
    isCentred
    style={[styles.rules, isValid ? styles.quiet : styles.broken]}
    testID={testID}
  >
    You can only upload JPG, PNG and TIFF file types. Max. file size is 20MB. Min. image dimensions
    are 200 x 200 pixels.
  </Typography>
);

const styles = createTessalStyles(({ spacing }) => ({
  picture: { width: '100%', height: '100%' },
  empty: { alignItems: 'center', gap: spacing(0.5) },
  rules: {
    maxWidth: 250,
    alignSelf: 'center',
    marginTop: spacing(1),
    fontSize: 12,
    lineHeight: 18,
  },
  quiet: { color: tessal.tokenColorBlueGrey },
  broken: { color: tessal.tokenColorPrimaryRed },
}));
