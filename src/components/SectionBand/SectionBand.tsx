import { createTessalStyles } from '@bwk/style';
import { View } from 'react-native';

/** The pale strip between two white sections of a page. */
export const SectionBand = () => <View style={styles.band} />;

const styles = createTessalStyles(({ palette: { tessal }, spacing }) => ({
  band: {
    height: spacing(1) + 2,
    borderTopWidth: 1,
    borderBottomWidth: 1,
    borderColor: tessal.tokenColorLighterGrey,
    backgroundColor: tessal.tokenColorLightBlue,
  },
}));
