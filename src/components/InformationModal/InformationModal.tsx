/*
 * Puts a picture, a title, a description and a column of buttons into the kit's Modal. Everything
 * about the buttons travels as one rest object to useTrackedButtons, which hands back press
 * handlers that run the caller's callback and then log it. No state is kept here and Modal gets no
 * close handler, so the parent ends the dialog by unmounting it, typically from those callbacks.
 */
import { Button, type IconName, Modal, Typography } from '@bwk/kit';
import { createTessalStyles, useMobileSmallScreenMediaQuery } from '@bwk/style';
import type { ReactNode } from 'react';
import { View } from 'react-native';
import { testIds } from './testIds';
import { type TrackedButtons, useTrackedButtons } from './useTrackedButtons';

interface InformationModalProps extends TrackedButtons {
  /**
   * Goes to Modal's own title slot, and is dropped when overrideTitle is a non-empty string.
   */
  modalTitle?: string;
  /** Shown below the picture in place of the dialog's title. */
  overrideTitle?: string;
  modalDescription: string;
  icon?: IconName;
  iconColor?: string;
  renderImage?: ReactNode;
  /** Disables both buttons. */
  loading?: boolean;
}

/** Tells the member one thing and offers one or two actions. Shown while mounted. */
export function InformationModal({
  modalTitle,
  overrideTitle,
  modalDescription,
  icon,
  iconColor,
  renderImage,
  loading,
  ...buttons
}: InformationModalProps) {
  // Picks the description's side margin: spacing(1.5) on small phones, spacing(3) elsewhere, so
  // narrow screens keep more room for text.
  const isSmallPhone = useMobileSmallScreenMediaQuery();
  // muted is falsy unless both its label and its callback were given, and then the second button
  // is left out.
  const { pressPrimary, muted } = useTrackedButtons(buttons);

  return (
    <Modal
      visible
      title={overrideTitle ? undefined : modalTitle}
      icon={icon}
      iconColor={iconColor}
      testID={testIds.ROOT}
    >
      {renderImage}
      {overrideTitle ? (
        <Typography use="header" isCentred style={styles.text} testID={testIds.OVERRIDE_TITLE}>
          {overrideTitle}
        </Typography>
      ) : null}
      <Typography
        use="bodyRegular"
        isCentred
        style={[styles.text, isSmallPhone ? styles.narrowDescription : styles.description]}
      >
        {modalDescription}
      </Typography>
      <View style={styles.buttons}>
        <Button
          block
          label={buttons.primaryButtonLabel}
          onPress={pressPrimary}
          isDisabled={loading}
          variant="secondary"
          testID={testIds.PRIMARY_BUTTON}
        />
        {muted ? (
          <Button
            block
            label={muted.label}
            onPress={muted.press}
            isDisabled={loading}
            variant="muted"
            testID={testIds.MUTED_BUTTON}
          />
        ) : null}
      </View>
    </Modal>
  );
}

InformationModal.testIds = testIds;

/**
 * Read only at render time, so it may stand below the component. The text style leaves the sides
 * alone, which lets either description style add its margin without a clash.
 */
const styles = createTessalStyles(({ palette, spacing }) => ({
  text: { marginTop: spacing(2), color: palette.tessal.tokenColorBlack },
  description: { marginHorizontal: spacing(3) },
  narrowDescription: { marginHorizontal: spacing(1.5) },
  buttons: { width: '100%', marginTop: spacing(4), gap: spacing(2) },
}));
