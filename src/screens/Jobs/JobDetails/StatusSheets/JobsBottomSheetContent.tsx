/*
 * Lays out the text and the two stacked buttons of a question, without any state of its own. The
 * owner supplies the wording and reacts to the presses, so one layout serves both the first
 * question and the check on a decline.
 */
import { Button, Typography } from '@bwk/kit';
import { createTessalStyles } from '@bwk/style';
import { View } from 'react-native';

export interface JobsBottomSheetContentProps {
  title?: string;
  /**
   * Shares a text block with the description, so a line break between the two has to be part of
   * one of the strings.
   */
  descriptionBoldText?: string;
  description?: string;
  acceptButtonText: string;
  declineButtonText: string;
  /** While the first button's answer is being stored. */
  isConfirming: boolean;
  onConfirm: () => void;
  /**
   * Can't be pressed while isConfirming is true, so the member can't back out of an answer that is
   * being stored.
   */
  onReject: () => void;
  /**
   * Prefix for the button ids: "x" gives "x-confirm-button" and "x-reject-button".
   */
  testID: string;
}

export const JobsBottomSheetContent = ({
  title,
  descriptionBoldText,
  description,
  acceptButtonText,
  declineButtonText,
  isConfirming,
  onConfirm,
  onReject,
  testID,
}: JobsBottomSheetContentProps) => (
  <View style={styles.content}>
    {title && (
      <Typography use="subHeader" isCentred allowFontScaling={false}>
        {title}
      </Typography>
    )}
    <Typography use="bodySmall" isCentred allowFontScaling={false}>
      <Typography use="bodySMBold" allowFontScaling={false}>
        {descriptionBoldText}
      </Typography>
      {description}
    </Typography>
    <Button
      label={acceptButtonText}
      variant="secondary"
      size="small"
      block
      isLoading={isConfirming}
      onPress={() => onConfirm()}
      testID={`${testID}-confirm-button`}
    />
    <Button
      label={declineButtonText}
      variant="tertiary"
      size="small"
      block
      isDisabled={isConfirming}
      onPress={() => onReject()}
      testID={`${testID}-reject-button`}
    />
  </View>
);

/**
 * Fills a narrow parent but stops at 600: in one that is 800 wide, 100 stays free on either side.
 */
const styles = createTessalStyles(({ spacing }) => ({
  content: {
    width: '100%',
    maxWidth: 600,
    alignSelf: 'center',
    padding: spacing(3),
    gap: spacing(2),
  },
}));
