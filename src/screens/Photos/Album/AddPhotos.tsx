import { Button, Typography } from '@bwk/kit';
import { createTessalStyles } from '@bwk/style';
import { useNavigation } from '@react-navigation/native';
import { View } from 'react-native';
import { InlineLink } from '@/components';
import { CREATE_ALBUM_SCREEN } from '@/config';
import { PHOTOS_CONTAINER_MAX_WIDTH_STYLES } from '../constants';

const ALBUM_IMAGE_LIST = {
  ADD_PHOTOS: 'Add photos',
  ADD_VIDEO: 'Add Youtube Video',
  VALIDATION_RULES:
    'You can only upload JPG, PNG and TIFF file types. Each file can be 20MB (max) in size. You can upload 100 (max) files at a time. Images should be at least 1200 x 600 pixels.',
  ALBUM_FULL: 'This album is full. ',
  START_NEW_ALBUM: 'Start a new album ',
  TO_ADD_MORE: 'to add more images.',
};

interface AddPhotosProps {
  isFull: boolean;
  isUploadingImages: boolean;
  onAddPhotos: () => void;
  /** Without it no video can be added. */
  onAddVideo?: () => void;
}

export function AddPhotos({ isFull, isUploadingImages, onAddPhotos, onAddVideo }: AddPhotosProps) {
  const navigation = useNavigation();

  return (
    <View style={styles.panel}>
      <View style={styles.column}>
        <Button
          label={ALBUM_IMAGE_LIST.ADD_PHOTOS}
          variant="secondary"
          size="small"
          block
          isDisabled={isFull || isUploadingImages}
          onPress={() => onAddPhotos()}
          testID="add-photos-button"
        />
        {onAddVideo && (
          <Button
            label={ALBUM_IMAGE_LIST.ADD_VIDEO}
            variant="outlineSecondary"
            size="small"
            block
            onPress={onAddVideo}
          />
        )}
        <Typography use="captionSmall" isCentred style={styles.rules}>
          {isFull ? (
            <>
              {ALBUM_IMAGE_LIST.ALBUM_FULL}
              <InlineLink
                style={styles.link}
                onPress={() => navigation.navigate(CREATE_ALBUM_SCREEN)}
              >
                {ALBUM_IMAGE_LIST.START_NEW_ALBUM}
              </InlineLink>
              {ALBUM_IMAGE_LIST.TO_ADD_MORE}
            </>
          ) : (
            ALBUM_IMAGE_LIST.VALIDATION_RULES
          )}
        </Typography>
      </View>
    </View>
  );
}

const styles = createTessalStyles(({ palette: { tessal }, spacing }) => ({
  panel: { borderBottomWidth: 1, borderColor: tessal.tokenColorLighterGrey },
  column: {
    ...PHOTOS_CONTAINER_MAX_WIDTH_STYLES,
    gap: spacing(1),
    paddingHorizontal: spacing(3),
    paddingVertical: spacing(1.5),
  },
  rules: { fontSize: 12, lineHeight: 18, color: tessal.tokenColorBlueGrey },
  link: { color: tessal.tokenColorSystemLinkBlue, textDecorationLine: 'none' },
}));
