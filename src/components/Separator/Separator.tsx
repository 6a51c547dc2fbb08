import { createTessalStyles } from '@bwk/style';
import { View } from 'react-native';

export const Separator = () => <View style={styles.line} />;

const styles = createTessalStyles(({ palette }) => ({
  line: { width: '100%', height: 1, backgroundColor: palette.tessal.tokenColorLighterGrey },
}));
