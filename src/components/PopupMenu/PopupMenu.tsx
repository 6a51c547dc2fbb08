import { Icon, Typography } from '@bwk/kit';
import { Pressable } from '@bwk/kit/Pressable';
import { createTessalStyles, createTestIds, palette } from '@bwk/style';
import type { ComponentProps, ReactNode } from 'react';
import { type AccessibilityProps, View } from 'react-native';
import { MenuOption } from 'react-native-popup-menu';
import { Popover } from './Popover';

declare module 'react-native-popup-menu' {
  interface MenuOptionProps extends AccessibilityProps {
    testID?: string;
  }
}

interface PopupMenuProps {
  options: string[];
  selectedValue: string;
  /** Receives the place of the chosen option in the list. */
  onSelectOption: (index: number) => void;
  children: ReactNode;
  placement?: ComponentProps<typeof Popover>['placement'];
  testID?: string;
}

/** Lets the member pick one of a few texts beside the trigger that it wraps. */
export function PopupMenu({
  options,
  selectedValue,
  onSelectOption,
  children,
  placement,
  testID = PopupMenu.testIds.ROOT,
}: PopupMenuProps) {
  const markedIndex = options.indexOf(selectedValue);
  return (
    <View testID={testID}>
      <Popover
        trigger={{ children, testID: PopupMenu.testIds.MENU_TRIGGER }}
        onSelect={onSelectOption}
        placement={placement}
        popoverStyle={styles.popover}
      >
        {options.map((option, index) => (
          <MenuOption
            key={index}
            value={index}
            accessibilityRole="radio"
            accessibilityLabel={option}
            aria-checked={index === markedIndex}
            customStyles={touchable}
            testID={PopupMenu.testIds.MENU_OPTION}
          >
            <View style={styles.option}>
              <Typography use="bodyBold" style={styles.label}>
                {option}
              </Typography>
              {index === markedIndex ? (
                <Icon name="circle-dot" color={palette.tessal.tokenColorPrimaryBlue} />
              ) : (
                <Icon name="circle-outline" color={palette.tessal.tokenColorBlueGrey} />
              )}
            </View>
          </MenuOption>
        ))}
      </Popover>
    </View>
  );
}

PopupMenu.testIds = createTestIds('popup-menu', {
  MENU_OPTION: 'menu-option',
  MENU_TRIGGER: 'menu-trigger',
});

const touchable = {
  OptionTouchableComponent: Pressable,
  optionTouchable: { android_ripple: {} },
};

const styles = createTessalStyles(({ spacing }) => ({
  popover: { width: 200, padding: spacing(0.5), borderRadius: spacing(1) },
  option: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    padding: spacing(1),
  },
  label: { flexShrink: 1 },
}));
