import { type IconName, Modal, type ModalButton, Typography } from '@bwk/kit';
import {
  createTessalStyles,
  createTestIds,
  spacing,
  useMobileMediaQuery,
  useMobileSmallScreenMediaQuery,
} from '@bwk/style';
import type { ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

interface InformationModalProps {
  buttons?: ModalButton[];
  modalTitle?: string;
  /** What screen readers call a dialog that has no `modalTitle`. */
  label?: string;
  modalDescription?: string;
  icon?: IconName;
  iconColor?: string;
  children?: ReactNode;
  onClose?: () => void;
  /** Told of Android's back key and Escape, which otherwise do nothing. */
  onBack?: () => void;
  /** Lets a tap beside the dialog call `onClose`. */
  allowNonInteractiveDismissal?: boolean;
  /** On phones, pins the dialog to the bottom edge ("bottom") or the top edge (anything else). */
  sticky?: string;
  modalStyle?: StyleProp<ViewStyle>;
  desktopModalStyle?: StyleProp<ViewStyle>;
}

/** The dialog with free content and buttons of the caller's. Shown while mounted. */
export function InformationModal({
  buttons,
  modalTitle,
  label,
  modalDescription,
  icon,
  iconColor,
  children,
  onClose,
  onBack,
  allowNonInteractiveDismissal = false,
  sticky,
  modalStyle,
  desktopModalStyle,
}: InformationModalProps) {
  const isPhone = useMobileMediaQuery();
  const isSmallPhone = useMobileSmallScreenMediaQuery();
  const { bottom } = useSafeAreaInsets();

  const isAtBottom = isPhone && sticky === 'bottom';
  const isAtTop = isPhone && Boolean(sticky) && !isAtBottom;

  return (
    <Modal
      visible
      title={modalTitle}
      label={label}
      icon={icon}
      iconColor={iconColor}
      buttons={buttons}
      onClose={onClose}
      onBack={onBack}
      allowNonInteractiveDismissal={allowNonInteractiveDismissal}
      containerStyle={[isAtBottom && styles.bottom, isAtTop && styles.top]}
      style={[
        (isAtBottom || isAtTop) && styles.sticky,
        isAtBottom && { paddingBottom: Math.max(bottom, spacing(3)) },
        modalStyle,
        !isPhone && desktopModalStyle,
      ]}
      testID={InformationModal.testIds.ROOT}
    >
      {modalDescription ? (
        <Typography
          use="bodyRegular"
          isCentred
          style={[
            styles.description,
            isPhone && styles.phoneDescription,
            isSmallPhone && styles.smallPhoneDescription,
          ]}
        >
          {modalDescription}
        </Typography>
      ) : null}
      {children}
    </Modal>
  );
}

InformationModal.testIds = createTestIds('information-modal', {});

const styles = createTessalStyles(({ palette, spacing }) => ({
  bottom: { justifyContent: 'flex-end' },
  top: { justifyContent: 'flex-start' },
  sticky: { width: '100%', margin: 0 },
  description: {
    marginTop: spacing(2),
    marginHorizontal: spacing(3),
    color: palette.tessalV3.tokenNeutral900,
  },
  phoneDescription: { marginTop: 0 },
  smallPhoneDescription: { marginHorizontal: spacing(2) },
}));
