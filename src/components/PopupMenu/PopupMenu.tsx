/*
 * Shows a list of texts as radio buttons in a Popover that opens from the wrapped children.
 * Popover owns the open state and passes down a close function; the chosen value belongs to the
 * parent, which learns of a pick by index and sends back a new selectedValue.
 */
import { Icon, Typography } from '@bwk/kit';
import { Pressable } from '@bwk/kit/Pressable';
import { createTessalStyles, createTestIds, palette } from '@bwk/style';
import type { ReactNode } from 'react';
import { View } from 'react-native';
import { Popover } from './Popover';

interface PopupMenuProps {
  /** What is chosen, for screen readers. */
  label: string;
  options: string[];
  /**
   * If it is not among the options, none is marked.
   */
  selectedValue: string;
  /** Receives the place of the chosen option in the list. */
  onSelectOption: (index: number) => void;
  children: ReactNode;
  testID?: string;
}

/** Lets the member pick one of a few texts beside the trigger that it wraps. */
export function PopupMenu({
  label,
  options,
  selectedValue,
  onSelectOption,
  children,
  testID = PopupMenu.testIds.ROOT,
}: PopupMenuProps) {
  // indexOf finds the first match: with options A, B, A and A selected, only index 0 is marked.
  // Keys and picks go by index as well, so repeated texts stay distinct.
  const markedIndex = options.indexOf(selectedValue);
  // The trigger must not carry an onPress: Popover spreads these props after its own, and one here
  // would replace the handler that opens the menu.
  return (
    <View testID={testID}>
      <Popover
        label={label}
        trigger={{ children, testID: PopupMenu.testIds.MENU_TRIGGER }}
        style={styles.popover}
      >
        {close =>
          options.map((option, index) => (
            <Pressable
              key={index}
              role="radio"
              aria-label={option}
              aria-checked={index === markedIndex}
              onPress={() => {
                // Closing comes first, so the menu goes away even if the parent's handler throws.
                // Picking the marked option is reported like any other.
                close();
                onSelectOption(index);
              }}
              android_ripple={{}}
              style={styles.option}
              testID={PopupMenu.testIds.MENU_OPTION}
            >
              <Typography use="bodyBold" style={styles.label}>
                {option}
              </Typography>
              {index === markedIndex ? (
                <Icon name="circle-dot" color={palette.tessal.tokenColorPrimaryBlue} />
              ) : (
                <Icon name="circle-outline" color={palette.tessal.tokenColorBlueGrey} />
              )}
            </Pressable>
          ))
        }
      </Popover>
    </View>
  );
}

// The options share one id, so a test finds them as a list and picks by place.
PopupMenu.testIds = createTestIds('popup-menu', {
  MENU_OPTION: 'menu-option',
  MENU_TRIGGER: 'menu-trigger',
});

/**
 * The label may shrink, so a long text wraps within the 200 wide menu instead of pushing the radio
 * icon out.
 */
const styles = createTessalStyles(({ spacing }) => ({
  popover: { width: 200, padding: spacing(0.5) },
  option: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    padding: spacing(1),
  },
  label: { flexShrink: 1 },
}));
