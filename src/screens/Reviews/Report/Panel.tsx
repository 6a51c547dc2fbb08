import { Modal, type ModalProps, Typography } from '@bwk/kit';
import { useSideMenuWidth } from '@bwk/kit/overlay';
import { Pressable } from '@bwk/kit/Pressable';
import { createTessalStyles, useMobileMediaQuery } from '@bwk/style';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

type PanelProps = Pick<ModalProps, 'children' | 'onClose' | 'onBack' | 'testID'> & {
  label: string;
  /** From tablet width up. */
  maxWidth: number;
  isCentredOnTablets?: boolean;
};

/** A dialog at the bottom edge, never taller than the room that the keyboard leaves. */
export function Panel({ maxWidth, isCentredOnTablets = false, ...modal }: PanelProps) {
  const isTablet = !useMobileMediaQuery();
  const { top, bottom } = useSafeAreaInsets();
  const menuWidth = useSideMenuWidth();
  const isCentred = isTablet && isCentredOnTablets;

  return (
    <Modal
      {...modal}
      visible
      containerStyle={[
        styles.backdrop,
        !isCentred && [styles.atBottom, { paddingLeft: menuWidth }],
        { paddingTop: top },
      ]}
      style={[
        styles.panel,
        isTablet && { width: '80%', maxWidth },
        !isCentred && [styles.sheet, { paddingBottom: bottom }],
      ]}
    />
  );
}

interface PanelButtonProps {
  label: string;
  isLink?: boolean;
  onPress: () => void;
  testID: string;
}

export const PanelButton = ({ label, isLink, onPress, testID }: PanelButtonProps) => (
  <Pressable role="button" onPress={onPress} style={styles.button} testID={testID}>
    <Typography
      use={isLink ? 'bodyBold' : 'bodyRegular'}
      isCentred
      style={isLink ? styles.link : styles.text}
    >
      {label}
    </Typography>
  </Pressable>
);

const styles = createTessalStyles(({ palette: { tessal }, spacing }) => ({
  backdrop: { flex: 1 },
  atBottom: { justifyContent: 'flex-end' },
  panel: {
    flexShrink: 1,
    width: '100%',
    alignSelf: 'center',
    alignItems: 'stretch',
    margin: 0,
    padding: 0,
  },
  sheet: { borderBottomLeftRadius: 0, borderBottomRightRadius: 0 },
  button: { padding: spacing(2) },
  link: { color: tessal.tokenColorSystemLinkBlue },
  text: { color: tessal.tokenColorBlack },
}));
