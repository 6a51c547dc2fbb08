/*
 * Draws the pressable row on top of an accordion: the title, an optional detail and a chevron. It
 * holds no state; the parent passes `isOpen` and changes it in `onPress`, and the row mirrors it
 * both in the chevron and in `aria-expanded`, so sight and screen reader agree.
 */
import { createTessalStyles, palette } from '@bwk/style';
import { Icon } from '../Icon/Icon';
import { Pressable } from '../Pressable';
import { Typography } from '../Typography/Typography';

type AccordionHeaderProps = {
  primaryItem: string;
  /**
   * Undefined or empty leaves the text out altogether, so no extra gap appears before the chevron.
   */
  detail?: string;
  isOpen: boolean;
  /**
   * Blocks the press and also greys both texts and the chevron.
   */
  isDisabled?: boolean;
  chevronSize: number;
  numberOfLines?: number;
  accessibilityLabel?: string;
  onPress: () => void;
  testID: string;
};

export function AccordionHeader({
  primaryItem,
  detail,
  isOpen,
  isDisabled,
  chevronSize,
  numberOfLines,
  accessibilityLabel,
  onPress,
  testID,
}: AccordionHeaderProps) {
  return (
    <Pressable
      onPress={onPress}
      disabled={isDisabled}
      style={styles.header}
      aria-label={accessibilityLabel}
      aria-expanded={isOpen}
      testID={testID}
    >
      <Typography
        use="bodyMedium"
        isDisabled={isDisabled}
        numberOfLines={numberOfLines}
        style={styles.primaryItem}
      >
        {primaryItem}
      </Typography>
      {detail ? (
        <Typography use="caption" isDisabled={isDisabled}>
          {detail}
        </Typography>
      ) : null}
      <Icon
        name={isOpen ? 'chevron-up' : 'chevron-down'}
        size={chevronSize}
        color={palette.tessal.tokenColorBlueGrey}
        isDisabled={isDisabled}
      />
    </Pressable>
  );
}

/**
 * The title takes the spare width, which keeps the detail and the chevron at the right edge.
 */
const styles = createTessalStyles(({ spacing }) => ({
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing(1),
    padding: spacing(2),
  },
  // A browser would let one long word, such as an e-mail address, push the chevron out.
  primaryItem: { flex: 1, minWidth: 0 },
}));
