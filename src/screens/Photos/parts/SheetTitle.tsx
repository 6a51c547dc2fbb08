import { Icon, Typography } from '@bwk/kit';
import { createTessalStyles, palette } from '@bwk/style';
import { Pressable, View } from 'react-native';

interface SheetTitleProps {
  title: string;
  onClose: () => void;
  testID?: string;
  closeTestID: string;
}

export const SheetTitle = ({ title, onClose, testID, closeTestID }: SheetTitleProps) => (
  <View style={styles.bar}>
    <Typography use="pageHeader" isCentred style={styles.title} testID={testID}>
      {title}
    </Typography>
    <Pressable
      role="button"
      aria-label="Close"
      onPress={onClose}
      style={styles.close}
      testID={closeTestID}
    >
      <Icon name="cross" size={18} color={palette.tessal.tokenColorBlack} />
    </Pressable>
  </View>
);

const BUTTON = 48;

const styles = createTessalStyles(({ palette: { tessal } }) => ({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    paddingLeft: BUTTON,
    borderBottomWidth: 1,
    borderColor: tessal.tokenColorLighterGrey,
  },
  title: { flex: 1 },
  close: { width: BUTTON, height: BUTTON, alignItems: 'center', justifyContent: 'center' },
}));
