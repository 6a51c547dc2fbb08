/*
 * Renders a menu header that shows or hides a list of links below it. It keeps no open state:
 * isOpen comes in, a press on the header is reported through onPress, and the caller answers with
 * a new isOpen. The panel is told its height in advance, counted from the number of entries, so
 * the entries must keep a fixed height.
 */
import { createTessalStyles, createTestIds, palette } from '@bwk/style';
import { View } from 'react-native';
import { CollapsiblePanel } from '../CollapsiblePanel';
import { Icon, type IconName } from '../Icon/Icon';
import { Pressable } from '../Pressable';
import { Typography } from '../Typography/Typography';
import { useWindowDimensExtended } from '../useWindowDimensExtended';

export type MenuAccordionEntry = {
  /**
   * Serves as the React key as well, so it must be unique within the list.
   */
  label: string;
  onPress: () => void;
  /**
   * Colours the entry and marks it as the current page for screen readers.
   */
  isActive?: boolean;
  /** The screen's web address; phones don't use it. */
  href?: string;
};

type MenuAccordionProps = {
  label: string;
  list: MenuAccordionEntry[];
  icon?: IconName;
  isOpen?: boolean;
  /**
   * Called without the press event.
   */
  onPress?: () => void;
  testID?: string;
};

/**
 * Three entries make a panel of 3 × 40 = 120. The entry style uses the same constant, so that the
 * sum stays right.
 */
const ENTRY_HEIGHT = 40;
/**
 * Caps the enlargement of text at 40 / 24, about 1.67, where a line of 24 just fills its entry.
 */
const ENTRY_LINE_HEIGHT = 24;

/** A menu entry with sub-links. The caller says whether it is open. */
export function MenuAccordion({
  label,
  list,
  icon,
  isOpen = false,
  onPress,
  testID = MenuAccordion.testIds.ROOT,
}: MenuAccordionProps) {
  const { isMobile } = useWindowDimensExtended();

  return (
    <View style={styles.accordion} testID={testID}>
      <Pressable
        onPress={onPress && (() => onPress())}
        style={[styles.header, isMobile && styles.mobileHeader]}
        aria-expanded={isOpen}
        testID={MenuAccordion.testIds.PRESSABLE}
      >
        {({ pressed }) => {
          // Icon, label and chevron share one colour, blue while the menu is open or pressed.
          const color =
            isOpen || pressed
              ? palette.tessal.tokenColorSystemLinkBlue
              : palette.tessal.tokenColorBlack;
          return (
            <>
              {icon ? (
                <Icon name={icon} size={24} color={color} testID={MenuAccordion.testIds.ICON} />
              ) : null}
              <Typography style={[styles.label, { color }]}>{label}</Typography>
              <Icon name={isOpen ? 'chevron-up' : 'chevron-down'} size={16} color={color} />
            </>
          );
        }}
      </Pressable>
      <CollapsiblePanel
        isOpen={isOpen}
        height={list.length * ENTRY_HEIGHT}
        style={styles.panel}
        testID={MenuAccordion.testIds.INNER}
      >
        {list.map(entry => (
          <Pressable
            key={entry.label}
            onPress={() => entry.onPress()}
            aria-current={entry.isActive ? 'page' : undefined}
            style={styles.entry}
          >
            <Typography
              use="bodySmall"
              numberOfLines={1}
              maxFontSizeMultiplier={ENTRY_HEIGHT / ENTRY_LINE_HEIGHT}
              style={entry.isActive && styles.activeEntry}
            >
              {entry.label}
            </Typography>
          </Pressable>
        ))}
      </CollapsiblePanel>
    </View>
  );
}

MenuAccordion.testIds = createTestIds('kernwell-native-list-accordion', {
  PRESSABLE: 'pressable',
  INNER: 'inner',
  ICON: 'icon',
});

/**
 * The panel's margin of 20 and the entry's padding of 44 together set the sub-links 64 in from the
 * edge.
 */
const styles = createTessalStyles(({ palette, spacing }) => ({
  accordion: { backgroundColor: palette.tessal.tokenColorPrimaryWhite },
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing(2),
    paddingVertical: spacing(2),
    paddingHorizontal: spacing(3),
  },
  mobileHeader: { paddingHorizontal: spacing(2) },
  label: { flex: 1 },
  panel: {
    marginHorizontal: 20,
    borderBottomWidth: 1,
    borderBottomColor: palette.system.tokenLegacyColorBorderDisabled,
  },
  entry: { height: ENTRY_HEIGHT, justifyContent: 'center', paddingLeft: 44 },
  activeEntry: { color: palette.tessal.tokenColorSystemLinkBlue },
}));
