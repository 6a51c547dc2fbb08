/*
 * Shows a dialog card over the app, with optional icon, texts, content and a column of buttons.
 * Modal decides whether anything is shown and hands Overlay the ways out; Dialog lays out the card
 * inside a KeyboardAvoider, and DialogButton adapts each button description to Button. Nothing
 * here hides the dialog: presses only reach callbacks, and it stays until the caller sets visible
 * to false.
 */
import { alpha, createTessalStyles, createTestIds } from '@bwk/style';
import type { ReactNode } from 'react';
import {
  Pressable,
  ScrollView,
  type StyleProp,
  StyleSheet,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native';
import { Button, type ButtonVariant } from '../Button/Button';
import { Icon, type IconName } from '../Icon/Icon';
import { KeyboardAvoider } from '../keyboard/KeyboardAvoider';
import { Overlay } from '../overlay';
import { Typography } from '../Typography/Typography';
import { useWindowDimensExtended } from '../useWindowDimensExtended';

export type ModalButton = {
  /** Also tells the buttons of one modal apart: unique within it. */
  buttonLabel: string;
  /**
   * Does not close the modal by itself.
   */
  buttonOnPress?: () => void;
  /**
   * Secondary when left out.
   */
  variant?: ButtonVariant;
  /**
   * Its marginTop goes to the row around the button, the rest to the button.
   */
  buttonStyle?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
  testId?: string;
  iconStart?: IconName;
  isDisabled?: boolean;
  isLoading?: boolean;
};

export type ModalProps = {
  /**
   * False unmounts the content, so state kept by components in children is lost on hiding.
   */
  visible: boolean;
  title?: string;
  /** What screen readers call a dialog that has no `title`. */
  label?: string;
  message?: string;
  icon?: IconName;
  iconColor?: string;
  children?: ReactNode;
  buttons?: ModalButton[];
  /** Told of a press beside the card; hiding the modal is up to the caller. */
  onClose?: () => void;
  /** Told of Android's back button and Escape, which otherwise do nothing. */
  onBack?: () => void;
  /**
   * True when left out. False makes presses beside the card do nothing and keeps onClose from the
   * overlay too.
   */
  allowNonInteractiveDismissal?: boolean;
  /**
   * For the card; containerStyle is for the backdrop around it.
   */
  style?: StyleProp<ViewStyle>;
  containerStyle?: StyleProp<ViewStyle>;
  testID?: string;
};

const MODAL_TEST_IDS = createTestIds('kernwell-native-modal', {
  OUTER: 'outer-container',
  MODAL_VIEW: 'view',
  ICON: 'icon',
});

/** A dialog over the whole app. */
export function Modal({ visible, onBack, testID = MODAL_TEST_IDS.ROOT, ...dialog }: ModalProps) {
  if (!visible) return null;
  // A dialog that a tap beside it may close may also close with its screen.
  const allowsSlip = dialog.allowNonInteractiveDismissal ?? true;
  // The label takes the first text that is not empty, so an empty title falls through to the next
  // one.
  return (
    <Overlay
      onBack={onBack}
      onLeave={allowsSlip ? dialog.onClose : undefined}
      label={dialog.title || dialog.label || dialog.message || 'Dialog'}
      testID={testID}
    >
      <KeyboardAvoider style={MODAL_STYLES.window}>
        <Dialog {...dialog} />
      </KeyboardAvoider>
    </Overlay>
  );
}

function Dialog({
  title,
  message,
  icon,
  iconColor,
  children,
  buttons,
  onClose,
  allowNonInteractiveDismissal = true,
  style,
  containerStyle,
}: Omit<ModalProps, 'visible' | 'onBack' | 'testID'>) {
  const { isLargeMobile } = useWindowDimensExtended();

  // The pressable fills the backdrop and comes before the card, so the card lies on top and
  // presses on it do not count as beside it. The backdrop grows to at least the height of the
  // scroll view, which centres a short card and lets a tall one scroll. With "handled", a tap on a
  // button works at once even while the keyboard is open.
  return (
    <ScrollView
      contentContainerStyle={[MODAL_STYLES.backdrop, containerStyle]}
      keyboardShouldPersistTaps="handled"
    >
      <Pressable
        style={[StyleSheet.absoluteFill, MODAL_STYLES.besideCard]}
        onPress={() => allowNonInteractiveDismissal && onClose?.()}
        accessible={false}
        tabIndex={-1}
        testID={MODAL_TEST_IDS.OUTER}
      />
      <View
        style={[MODAL_STYLES.card, !isLargeMobile && MODAL_STYLES.desktopCard, style]}
        accessible={false}
        testID={MODAL_TEST_IDS.MODAL_VIEW}
      >
        {icon ? (
          <Icon name={icon} size={48} color={iconColor || undefined} testID={MODAL_TEST_IDS.ICON} />
        ) : null}
        {title ? (
          <Typography use="subHeader" style={MODAL_STYLES.text}>
            {title}
          </Typography>
        ) : null}
        {message ? (
          <Typography use="bodyRegular" style={MODAL_STYLES.text}>
            {message}
          </Typography>
        ) : null}
        {children}
        {buttons?.map(button => (
          <DialogButton key={button.buttonLabel} {...button} />
        ))}
      </View>
    </ScrollView>
  );
}

/**
 * The caller's buttonStyle is merged after the default, so its marginTop replaces the gap of
 * spacing(4); 0 puts the button right under what precedes it.
 */
function DialogButton({
  buttonLabel,
  buttonOnPress,
  variant,
  buttonStyle,
  textStyle,
  testId,
  iconStart,
  isDisabled,
  isLoading,
}: ModalButton) {
  // A margin inside the button would take presses, so its row has it.
  const { marginTop, ...style } = StyleSheet.flatten([MODAL_STYLES.button, buttonStyle]);

  return (
    <View style={[MODAL_STYLES.buttonRow, { marginTop }]}>
      <Button
        block
        label={buttonLabel}
        onPress={() => buttonOnPress?.()}
        variant={variant || 'secondary'}
        style={style}
        textStyle={textStyle}
        testID={testId}
        iconStart={iconStart}
        isDisabled={isDisabled}
        isLoading={isLoading}
      />
    </View>
  );
}

/**
 * Without desktopCard the card spans the window less its margins. The card centres its children,
 * so buttonRow has to stretch, or a row would be only as wide as its button.
 */
const MODAL_STYLES = createTessalStyles(({ palette, spacing }) => ({
  window: { flex: 1 },
  backdrop: {
    flexGrow: 1,
    justifyContent: 'center',
    backgroundColor: 'rgba(255,255,255,0.9)',
  },
  besideCard: { cursor: 'auto', outlineStyle: 'solid', outlineWidth: 0 },
  card: {
    margin: spacing(3),
    padding: spacing(3),
    alignItems: 'center',
    borderRadius: spacing(1),
    backgroundColor: palette.tessal.tokenColorPrimaryWhite,
    boxShadow: `0 0 65px ${alpha(palette.system.tokenLegacyColorShadowDefault, 0.2)}`,
  },
  desktopCard: { width: 344, alignSelf: 'center' },
  text: { marginTop: spacing(2), color: palette.tessal.tokenColorBlack, textAlign: 'center' },
  buttonRow: { alignSelf: 'stretch' },
  button: { marginTop: spacing(4) },
}));

Modal.testIds = MODAL_TEST_IDS;
