/*
 * Shows an accreditation's logo from the public website inside a square, bordered frame. The file
 * name becomes an address by plain joining, and without a name no image is requested.
 */
import { createTessalStyles } from '@bwk/style';
import { Image } from 'expo-image';
import { View } from 'react-native';
import { config } from '@/config';

/**
 * Ends in a slash because the file name is appended as it is.
 */
const ACCREDITATION_LOGO_ROOT = `${config.publicWebsiteUrl}/Images/Accreditations/`;

const getLogoUrl = (fileName?: string) =>
  fileName ? ACCREDITATION_LOGO_ROOT + fileName : undefined;

interface AccreditationLogoProps {
  fileName?: string;
  size: number;
  testID: string;
}

/** A frame, which stays empty for an accreditation without a logo. */
export function AccreditationLogo({ fileName, size, testID }: AccreditationLogoProps) {
  const uri = getLogoUrl(fileName);
  // Border and padding count within the size: at 64, 8 of padding and 1 of border on both sides
  // leave 46 for the logo.
  return (
    <View style={[styles.frame, { width: size, height: size, padding: size / 8 }]} testID={testID}>
      {uri ? (
        <Image source={{ uri }} contentFit="contain" accessibilityLabel="" style={styles.logo} />
      ) : null}
    </View>
  );
}

const styles = createTessalStyles(({ palette: { tessal }, spacing }) => ({
  frame: {
    borderWidth: 1,
    borderRadius: spacing(1),
    borderColor: tessal.tokenColorLightGrey,
    backgroundColor: tessal.tokenColorPrimaryWhite,
  },
  logo: { flex: 1 },
}));
