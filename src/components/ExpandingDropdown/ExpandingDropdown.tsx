/*
 * Draws a title row that toggles `isOpen`, with the children below it while open. The component
 * owns that state: the caller sets the starting value and is not told of changes. The state also
 * picks the title, the chevron, the outer style and, on request, the colours. An optional link
 * lies over the row as a sibling with its own handler, so pressing it does not toggle.
 */
import { Icon, Typography, type TypographyStyleName } from '@bwk/kit';
import { createTessalStyles, createTestIds, palette } from '@bwk/style';
import { type ReactNode, useState } from 'react';
import { Pressable, type StyleProp, View, type ViewStyle } from 'react-native';

interface ExpandingDropdownProps {
  /**
   * Also stands while open if `expandedText` is missing or empty.
   */
  collapsedText: string;
  /** The title while open, if it is another. */
  expandedText?: string;
  additionalTitleText?: string;
  /**
   * Hidden only when undefined, so a 0 is shown.
   */
  counter?: number | string;
  /**
   * Read at the first render; changing it later neither opens nor closes the dropdown.
   */
  isInitiallyExpanded?: boolean;
  /** While open, the title row turns light blue and the counter white. */
  revertColorsInExpandedState?: boolean;
  titleTypographyVariant?: TypographyStyleName;
  /**
   * Moves the chevron to the end by an automatic margin. That shows only where the row is wider
   * than its content, as the row doesn't grow by itself; `onPressStyleOverwrite` can stretch it.
   */
  alignChevronRight?: boolean;
  /** With `ctaName`: a link in the title row. */
  ctaOnPress?: () => void;
  /**
   * Text of the link, which is left out unless both this and `ctaOnPress` are given.
   */
  ctaName?: string;
  containerWrapperStyle?: StyleProp<ViewStyle>;
  /**
   * Added after `containerWrapperStyle` while open: it wins where both set a value, and the rest
   * of that style stays.
   */
  containerWrapperStyleExpanded?: StyleProp<ViewStyle>;
  /** The box around the title row. */
  containerStyleOverwrite?: StyleProp<ViewStyle>;
  /** The pressable title row. */
  onPressStyleOverwrite?: StyleProp<ViewStyle>;
  /**
   * Replaces the id of the outer view alone. The inner ids are fixed, so several dropdowns on one
   * screen share them.
   */
  testID?: string;
  /**
   * Unmounted on closing: state held inside, such as half-typed text, is lost unless it is kept
   * further up.
   */
  children?: ReactNode;
}

const testIds = createTestIds('expanding-dropdown', {
  TOUCHABLE_EXPAND: 'touchable-expand',
  COUNTER: 'counter',
  ADDITIONAL_TITLE_TEXT: 'additional-title-text',
  CTA: 'cta',
  CONTENT: 'content',
});

/** A title row that opens and closes what stands below it. Closed content is not drawn at all. */
export function ExpandingDropdown({
  collapsedText,
  expandedText,
  additionalTitleText,
  counter,
  isInitiallyExpanded = false,
  revertColorsInExpandedState = false,
  titleTypographyVariant = 'textLinkSmallBold',
  alignChevronRight = false,
  ctaOnPress,
  ctaName,
  containerWrapperStyle,
  containerWrapperStyleExpanded,
  containerStyleOverwrite,
  onPressStyleOverwrite,
  testID = testIds.ROOT,
  children,
}: ExpandingDropdownProps) {
  const [isOpen, setIsOpen] = useState(isInitiallyExpanded);
  const isReverted = isOpen && revertColorsInExpandedState;

  // The caller's styles come last in each array, so a background given in `onPressStyleOverwrite`
  // also beats the reverted one.
  return (
    <View style={[containerWrapperStyle, isOpen && containerWrapperStyleExpanded]} testID={testID}>
      <View style={[styles.header, containerStyleOverwrite]}>
        <Pressable
          role="button"
          aria-expanded={isOpen}
          onPress={() => setIsOpen(!isOpen)}
          style={[styles.row, isReverted && styles.revertedRow, onPressStyleOverwrite]}
          testID={testIds.TOUCHABLE_EXPAND}
        >
          {counter !== undefined && (
            <View
              style={[styles.counter, isReverted && styles.revertedCounter]}
              testID={testIds.COUNTER}
            >
              <Typography use="labelSemiBold" style={styles.count}>
                {counter}
              </Typography>
            </View>
          )}
          <Typography useVariant={titleTypographyVariant} style={styles.title}>
            {(isOpen && expandedText) || collapsedText}
          </Typography>
          {additionalTitleText ? (
            <Typography
              use="bodySMRegular"
              style={styles.additionalText}
              testID={testIds.ADDITIONAL_TITLE_TEXT}
            >
              {additionalTitleText}
            </Typography>
          ) : null}
          <Icon
            name={isOpen ? 'chevron-up' : 'chevron-down'}
            size={18}
            color={palette.tessal.tokenColorBlack}
            style={alignChevronRight ? styles.chevronAtEnd : styles.chevron}
          />
        </Pressable>
        {/* Drawn over the row, not inside it: screen readers can't reach a button in a button. */}
        {ctaOnPress && ctaName ? (
          <Pressable role="button" onPress={ctaOnPress} style={styles.cta} testID={testIds.CTA}>
            <Typography use="bodySMSemiBold" style={styles.ctaText}>
              {ctaName}
            </Typography>
          </Pressable>
        ) : null}
      </View>
      {isOpen && <View testID={testIds.CONTENT}>{children}</View>}
    </View>
  );
}

ExpandingDropdown.testIds = testIds;

/**
 * The counter is at least 28 by 28 with a radius of 14, so a short number sits in a circle and a
 * longer one widens it into a pill. The link ends 44 from the right edge, which leaves an 18 wide
 * chevron at that edge uncovered.
 */
const styles = createTessalStyles(({ palette: { tessal }, spacing }) => ({
  header: { flexDirection: 'row', justifyContent: 'center', width: '100%', marginTop: spacing(2) },
  row: {
    flexDirection: 'row',
    flexShrink: 1,
    alignItems: 'center',
    borderRadius: 4,
    backgroundColor: tessal.tokenColorPrimaryWhite,
  },
  revertedRow: {
    borderBottomLeftRadius: 0,
    borderBottomRightRadius: 0,
    backgroundColor: tessal.tokenColorBlueEight,
  },
  counter: {
    minWidth: 28,
    minHeight: 28,
    alignItems: 'center',
    justifyContent: 'center',
    marginRight: spacing(1),
    borderRadius: 14,
    backgroundColor: tessal.tokenColorBlueEight,
  },
  revertedCounter: { backgroundColor: tessal.tokenColorPrimaryWhite },
  count: { color: tessal.tokenColorBlack },
  title: { flexShrink: 1, color: tessal.tokenColorBlack },
  additionalText: { marginLeft: spacing(1.5), color: tessal.tokenColorBlueGrey },
  chevron: { marginLeft: spacing(1) },
  chevronAtEnd: { marginLeft: 'auto' },
  cta: { position: 'absolute', top: 0, bottom: 0, right: 44, justifyContent: 'center' },
  ctaText: { color: tessal.tokenColorSystemLinkBlue },
}));
