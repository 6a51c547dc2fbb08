/*
 * Draws the title of the insights screen with a button beside it that shows the company logo, or
 * an upload icon if there is no logo URL. It holds no state: the parent decides what a press does
 * and whether the logo is flagged.
 */
import { Icon, Typography } from '@bwk/kit';
import { createTessalStyles, createTestIds, tessal } from '@bwk/style';
import { Image, Pressable, View } from 'react-native';
import { TITLE } from './texts';

interface DashboardHeaderProps {
  onPress: () => void;
  /**
   * Matters only together with logoUrl: without a URL the upload icon is drawn and the flag is
   * ignored.
   */
  isLogoFlagged: boolean;
  logoUrl?: string | null;
}

/**
 * Which of the two test IDs is present tells a test which branch was drawn; ROOT is used too,
 * though it isn't listed here.
 */
const testIds = createTestIds('dashboard-header', {
  COMPANY_LOGO: 'company-logo',
  UPLOAD_ICON: 'upload-icon',
});

export function DashboardHeader({ onPress, isLogoFlagged, logoUrl }: DashboardHeaderProps) {
  return (
    <View style={styles.header} testID={testIds.ROOT}>
      <Typography use="header">{TITLE}</Typography>
      <Pressable role="button" aria-label="Open your profile" onPress={onPress} hitSlop={8}>
        {logoUrl ? (
          <View style={styles.bubble}>
            <Image
              source={{ uri: logoUrl }}
              resizeMode="contain"
              style={[styles.logo, isLogoFlagged && styles.faded]}
              testID={testIds.COMPANY_LOGO}
            />
            {isLogoFlagged && (
              <Icon
                name="warning-circle-fill"
                color={tessal.tokenColorSystemOrange}
                style={styles.warning}
              />
            )}
          </View>
        ) : (
          <View style={styles.bubble} testID={testIds.UPLOAD_ICON}>
            <Icon name="upload" color={tessal.tokenColorPrimaryBlue} />
          </View>
        )}
      </Pressable>
    </View>
  );
}

// Hangs the IDs on the component, so whoever imports it can reach them without a second export.
DashboardHeader.testIds = testIds;

/**
 * The logo's radius is one less than the bubble's because the bubble has a border of 1, which
 * keeps the inner and outer corners parallel. The negative offsets let the warning overlap the
 * bubble's top right corner.
 */
const styles = createTessalStyles(({ spacing }) => ({
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: spacing(3),
    paddingVertical: spacing(1.5),
    borderBottomWidth: 1,
    borderBottomColor: tessal.tokenColorLighterGrey,
  },
  bubble: {
    width: 40,
    height: 40,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderRadius: spacing(1),
    borderColor: tessal.tokenColorLightGrey,
  },
  logo: { width: '100%', height: '100%', borderRadius: spacing(1) - 1 },
  faded: { opacity: 0.1 },
  warning: { position: 'absolute', top: -spacing(1), right: -spacing(1) },
}));
