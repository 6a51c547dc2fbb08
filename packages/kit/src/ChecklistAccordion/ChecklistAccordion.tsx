/*
 * Shows a header that opens and closes a bordered section with an optional warning above the
 * caller's content. A press on the header runs toggle, which flips the local state and then tells
 * the caller which way it went. The caller can't set the open state from outside; it can only
 * listen and disable the header.
 */
import { createTessalStyles, createTestIds, palette } from '@bwk/style';
import { type ReactNode, useState } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { AccordionHeader } from '../BasicAccordion';
import { Icon } from '../Icon/Icon';
import { Typography } from '../Typography/Typography';

type ChecklistAccordionProps = {
  primaryItem: string;
  labelRight?: string;
  /**
   * Shown only while open, so a closed accordion gives no hint of it.
   */
  errorMsg?: string;
  children?: ReactNode;
  onOpen?: () => void;
  onClose?: () => void;
  isDisabled?: boolean;
  style?: StyleProp<ViewStyle>;
  testID?: string;
};

/** Opens and closes by itself. Its content exists only while open. */
export function ChecklistAccordion({
  primaryItem,
  labelRight,
  errorMsg,
  children,
  onOpen,
  onClose,
  isDisabled = false,
  style,
  testID = ChecklistAccordion.testIds.ROOT,
}: ChecklistAccordionProps) {
  // Starts closed. Closing unmounts the children, so any state they hold is lost unless it is kept
  // above this component.
  const [isOpen, setIsOpen] = useState(false);

  // Both lines use the isOpen of the current render, the value before the press: true means this
  // press closes, so onClose is called. It doesn't check isDisabled itself and relies on the
  // header to hold such presses back.
  const toggle = () => {
    setIsOpen(!isOpen);
    if (isOpen) onClose?.();
    else onOpen?.();
  };

  return (
    <View style={[styles.accordion, style]} testID={testID}>
      <AccordionHeader
        primaryItem={primaryItem}
        detail={labelRight}
        isOpen={isOpen}
        isDisabled={isDisabled}
        chevronSize={20}
        numberOfLines={4}
        onPress={toggle}
        testID={ChecklistAccordion.testIds.PRESSABLE}
      />
      {isOpen ? (
        <View testID={ChecklistAccordion.testIds.INNER}>
          {errorMsg ? (
            <View style={styles.warning} testID={ChecklistAccordion.testIds.MESSAGE}>
              <Icon
                name="warning-circle-fill"
                size={20}
                color={palette.tessal.tokenColorSystemOrange}
              />
              <Typography use="textLinkSmallBold" style={styles.warningText}>
                {errorMsg}
              </Typography>
            </View>
          ) : null}
          {children}
        </View>
      ) : null}
    </View>
  );
}

// Assigned after the function, yet usable as its default testID, because defaults are evaluated at
// each render.
ChecklistAccordion.testIds = createTestIds('kernwell-native-list-accordion', {
  PRESSABLE: 'pressable',
  INNER: 'inner',
  MESSAGE: 'message',
});

const styles = createTessalStyles(({ palette, spacing }) => ({
  accordion: {
    width: '100%',
    borderWidth: 1,
    borderColor: palette.system.tokenLegacyColorBorderDisabled,
  },
  warning: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing(1),
    paddingHorizontal: spacing(2),
    paddingBottom: spacing(2),
  },
  warningText: { flex: 1, color: palette.tessal.tokenColorBlueGrey },
}));
