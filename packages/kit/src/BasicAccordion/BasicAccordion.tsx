/*
 * Joins a header and a collapsible panel into an accordion that looks after itself. The open flag
 * lives here: the header reports a press, the flag flips, and both header and panel are given the
 * new value. Callers supply the content and the height of the open panel but can neither read nor
 * set the flag.
 */
import { createTessalStyles, createTestIds } from '@bwk/style';
import { type ReactNode, useState } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { CollapsiblePanel } from '../CollapsiblePanel';
import { AccordionHeader } from './AccordionHeader';

type BasicAccordionProps = {
  primaryItem: string;
  subItemsName?: string;
  /** Of the open panel. */
  height: number;
  children?: ReactNode;
  isDisabled?: boolean;
  style?: StyleProp<ViewStyle>;
  /** Of the header, where its text doesn't say what it opens. */
  accessibilityLabel?: string;
  testID?: string;
};

/** Opens and closes by itself. Its content stays built while closed. */
export function BasicAccordion({
  primaryItem,
  subItemsName,
  height,
  children,
  isDisabled = false,
  style,
  accessibilityLabel,
  testID = BasicAccordion.testIds.ROOT,
}: BasicAccordionProps) {
  // Starts closed, so one that is disabled from the outset stays closed. Disabling it later blocks
  // the header but leaves an open panel open.
  const [isOpen, setIsOpen] = useState(false);

  return (
    <View style={[styles.accordion, style]} testID={testID}>
      <AccordionHeader
        primaryItem={primaryItem}
        detail={subItemsName}
        isOpen={isOpen}
        isDisabled={isDisabled}
        accessibilityLabel={accessibilityLabel}
        chevronSize={24}
        numberOfLines={1}
        onPress={() => setIsOpen(!isOpen)}
        testID={BasicAccordion.testIds.PRESSABLE}
      />
      <CollapsiblePanel isOpen={isOpen} height={height} testID={BasicAccordion.testIds.INNER}>
        {children}
      </CollapsiblePanel>
    </View>
  );
}

// Assigned after the function, yet usable as the default of `testID`, because defaults are
// evaluated on each call. `ROOT` comes from `createTestIds` itself.
BasicAccordion.testIds = createTestIds('kernwell-native-list-accordion', {
  PRESSABLE: 'pressable',
  INNER: 'inner',
});

const styles = createTessalStyles(({ palette }) => ({
  accordion: {
    width: '100%',
    borderWidth: 1,
    borderColor: palette.system.tokenLegacyColorBorderDisabled,
  },
}));
