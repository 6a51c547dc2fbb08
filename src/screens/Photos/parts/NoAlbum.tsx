import { Typography } from '@bwk/kit';
import { createTessalStyles } from '@bwk/style';
import { View } from 'react-native';

export const NoAlbum = () => (
  <View style={styles.page}>
    <Typography use="bodyRegular" isCentred>
      No album details
    </Typography>
  </View>
);

const styles = createTessalStyles(({ palette, spacing }) => ({
  page: {
    flex: 1,
    justifyContent: 'center',
    padding: spacing(3),
    backgroundColor: palette.tessal.tokenColorPrimaryWhite,
  },
}));
