import { DepressableSurface } from '@bwk/kit';
import { createTessalStyles, createTestIds, useDesktopMediaQuery } from '@bwk/style';
import { View } from 'react-native';
import { Droppable } from '@/components';
import { useLogoIsUploading } from '@/services/storage';
import { COMPANY_LOGO } from './imageKinds';
import { TileContent, ValidationRules } from './imageParts';
import { ProfileImageMenus } from './ProfileImageMenus';
import { useProfileImage } from './useProfileImage';

const SIZE = { width: 128, height: 128 };

const testIds = createTestIds('profile-logo', {
  SPINNER: 'spinner',
  WARNING_ICON: 'warning-icon',
  EMPTY: 'default-logo-upload',
  PICTURE: 'profile-picture',
});

export function ProfileLogoSection() {
  const isDesktop = useDesktopMediaQuery();
  const logo = useProfileImage(COMPANY_LOGO, useLogoIsUploading());

  return (
    <View style={styles.section}>
      <View>
        <DepressableSurface
          onPress={logo.showMenu}
          disabled={logo.isUploading}
          accessibilityLabel={logo.url || logo.isFlagged ? 'Company logo' : 'add logo'}
          style={[styles.tile, isDesktop && SIZE]}
          testID={testIds.ROOT}
        >
          <TileContent image={logo} size={SIZE} emptyCaption="add logo" testIds={testIds} />
        </DepressableSurface>
        {!logo.isUploading && <Droppable onDrop={logo.drop} />}
      </View>
      {(!logo.url || !logo.isValid) && (
        <ValidationRules
          isValid={logo.isValid}
          testID={`profile-header-validation-rules${logo.url ? '-red' : ''}`}
        />
      )}
      <ProfileImageMenus image={logo} />
    </View>
  );
}

const styles = createTessalStyles(({ palette: { tessal }, spacing }) => ({
  section: { alignItems: 'center' },
  tile: {
    width: 80,
    height: 80,
    alignItems: 'center',
    justifyContent: 'center',
    overflow: 'hidden',
    borderWidth: 1,
    borderRadius: spacing(1),
    borderColor: tessal.tokenColorLightGrey,
    backgroundColor: tessal.tokenColorLightBlue,
  },
}));
