import { Icon, Typography } from '@bwk/kit';
import { createTessalStyles } from '@bwk/style';
import { Pressable, View } from 'react-native';

interface SheetHeaderProps {
  title: string;
  onClose: () => void;
  closeTestID?: string;
}

/** A title in the middle and a cross at the right. */
export const SheetHeader = ({ title, onClose, closeTestID }: SheetHeaderProps) => (
  <View style={styles.header}>
    <Typography use="pageHeader" useVariant="subHeadingSemiBold" isCentred style={styles.title}>
      {title}
    </Typography>
    <Pressable
      role="button"
      accessibilityLabel="Close"
      onPress={() => onClose()}
      style={styles.close}
      testID={closeTestID}
    >
      <Icon name="cross" size={16} />
    </Pressable>
  </View>
);

const TARGET = 48;

const styles = createTessalStyles(({ palette, spacing }) => ({
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    width: '100%',
    paddingHorizontal: spacing(1),
  },
  title: { flex: 1, marginLeft: TARGET, color: palette.tessal.tokenColorBlack },
  close: { width: TARGET, height: TARGET, alignItems: 'center', justifyContent: 'center' },
}));
