import { Typography } from '@bwk/kit';
import { createTessalStyles } from '@bwk/style';
import type { PropsWithChildren } from 'react';
import { View } from 'react-native';
import { PlainInformationModal } from '@/components';
import { IconButton } from './IconButton';

interface SheetProps extends PropsWithChildren {
  title: string;
  onClose: () => void;
  /** Off where a slip of the thumb would lose the member's choices. */
  closesOnTapOutside?: boolean;
}

/** A dialog with a title and a cross, at the bottom edge of a phone. */
export const Sheet = ({ title, onClose, closesOnTapOutside = true, children }: SheetProps) => (
  <PlainInformationModal
    sticky="bottom"
    label={title}
    onClose={onClose}
    onBack={onClose}
    allowNonInteractiveDismissal={closesOnTapOutside}
    desktopModalStyle={styles.wide}
  >
    <View style={styles.content}>
      <View style={styles.header}>
        <Typography use="pageHeader" style={styles.title}>
          {title}
        </Typography>
        <IconButton name="cross" size={16} label="Close" onPress={onClose} />
      </View>
      {children}
    </View>
  </PlainInformationModal>
);

const styles = createTessalStyles(({ spacing }) => ({
  wide: { width: 480 },
  content: { alignSelf: 'stretch', gap: spacing(2) },
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    marginVertical: -spacing(1),
    marginRight: -spacing(1.5),
  },
  title: { flex: 1 },
}));
