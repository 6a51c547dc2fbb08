/*
 * Lays out picture, title, subtitle, description and buttons in one column inside a Modal stripped
 * of its padding. The picture spans the full width, while the body below it brings its own side
 * margins. Title and subtitle are drawn in that body, under the picture, and not passed to Modal.
 * Presses go through useTrackedButtons, which calls the parent's callback and logs the event; the
 * parent closes the dialog by unmounting it.
 */
import { Button, type IconName, Modal, Typography } from '@bwk/kit';
import { createTessalStyles } from '@bwk/style';
import type { ReactNode } from 'react';
import { View } from 'react-native';
import { testIds } from './testIds';
import { type TrackedButtons, useTrackedButtons } from './useTrackedButtons';

interface InformationModalV2Props extends TrackedButtons {
  /**
   * Missing or empty, the title and the subtitle each render null, so they take up neither a line
   * nor a gap in the body.
   */
  modalTitle?: string;
  modalSubtitle?: string;
  modalDescription: string;
  icon?: IconName;
  iconColor?: string;
  renderImage?: ReactNode;
  /** Disables both buttons. */
  loading?: boolean;
}

/** An information modal with a picture across its whole top. */
export function InformationModalV2({
  modalTitle,
  modalSubtitle,
  modalDescription,
  icon,
  iconColor,
  renderImage,
  loading,
  ...buttons
}: InformationModalV2Props) {
  // Only the label of the primary button is read from buttons directly; its press must go through
  // pressPrimary, or the click would not be logged.
  const { pressPrimary, muted } = useTrackedButtons(buttons);

  return (
    <Modal visible icon={icon} iconColor={iconColor} style={styles.dialog} testID={testIds.ROOT}>
      <View style={styles.column}>
        {renderImage}
        <View style={styles.body}>
          {modalTitle ? (
            <Typography use="header" isCentred style={styles.text} testID={testIds.TITLE}>
              {modalTitle}
            </Typography>
          ) : null}
          {modalSubtitle ? (
            <Typography use="bodyBold" isCentred style={styles.text} testID={testIds.SUBTITLE}>
              {modalSubtitle}
            </Typography>
          ) : null}
          <Typography use="bodyRegular" isCentred style={styles.text} testID={testIds.PARAGRAPH}>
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
                variant="outlineMuted"
                testID={testIds.MUTED_BUTTON}
              />
            ) : null}
          </View>
        </View>
      </View>
    </Modal>
  );
}

InformationModalV2.testIds = testIds;

/**
 * The parts depend on each other: dialog drops the padding so the picture can reach the edges,
 * column clips it to the rounded corners with overflow hidden, and body restores the side margins
 * for the text and buttons. Vertical distances come from gap, so text has no top margin here.
 */
const styles = createTessalStyles(({ palette, spacing }) => ({
  dialog: { padding: 0 },
  column: { width: '100%', gap: spacing(2), borderRadius: spacing(1), overflow: 'hidden' },
  body: { marginHorizontal: spacing(3), gap: spacing(1.5) },
  text: { color: palette.tessal.tokenColorBlack },
  buttons: { marginTop: spacing(1), marginBottom: spacing(3), gap: spacing(1.5) },
}));
