import { Typography } from '@bwk/kit';
import { createTessalStyles, createTestIds } from '@bwk/style';
import { View } from 'react-native';
import { Droppable } from '@/components';
import { useBannerIsUploading } from '@/services/storage';
import { ProfileSection } from '../ProfileSection';
import { COVER_PHOTO } from './imageKinds';
import { TileContent, ValidationRules } from './imageParts';
import { ProfileImageMenus } from './ProfileImageMenus';
import { useProfileImage } from './useProfileImage';

const SIZE = { width: 1600, height: 900 };

const COVER_PHOTO_TEXT = {
  HEADER: 'Profile cover photo',
  DESCRIPTION:
    'This is the big picture at the top of your profile and is one of the first things people see when they visit your profile.',
  ADD: 'add cover photo',
};

const testIds = createTestIds('profile-cover-photo', {
  CHANGE_BUTTON: 'change-button',
  DESCRIPTION: 'description',
  COVER_PHOTO: 'cover-photo',
  VALIDATION_RULES: 'validation-rules',
});

const tileTestIds = createTestIds('cover-photo-image', {
  ADD_IMAGE: 'add-image',
  SPINNER: 'spinner',
  WARNING_ICON: 'warning-icon',
  PICTURE: 'current-image',
});

export function ProfileCoverPhotoSection() {
  const cover = useProfileImage(COVER_PHOTO, useBannerIsUploading());

  return (
    <>
      <ProfileSection
        title={COVER_PHOTO_TEXT.HEADER}
        onPress={cover.showMenu}
        buttonTestID={testIds.CHANGE_BUTTON}
      >
        <Typography use="labelRegular" testID={testIds.DESCRIPTION}>
          {COVER_PHOTO_TEXT.DESCRIPTION}
        </Typography>
        <View testID={testIds.COVER_PHOTO}>
          <View style={styles.tile} testID={tileTestIds.ADD_IMAGE}>
            <TileContent
              image={cover}
              size={SIZE}
              emptyCaption={COVER_PHOTO_TEXT.ADD}
              testIds={tileTestIds}
            />
            <Droppable onDrop={cover.drop} />
          </View>
          {cover.url && !cover.isValid ? (
            <ValidationRules isValid={false} testID={testIds.VALIDATION_RULES} />
          ) : null}
        </View>
      </ProfileSection>
      <ProfileImageMenus image={cover} />
    </>
  );
}

const styles = createTessalStyles(({ palette, spacing }) => ({
  tile: {
    width: '100%',
    aspectRatio: COVER_PHOTO.aspectRatio,
    marginTop: spacing(1.5),
    alignItems: 'center',
    justifyContent: 'center',
    overflow: 'hidden',
    borderRadius: spacing(1),
    backgroundColor: palette.tessal.tokenColorLighterGrey,
  },
}));
