import { Icon, Typography } from '@bwk/kit';
import { DOUBLE_TAP_MS, TapShield, useBackAction } from '@bwk/kit/overlay';
import { createTessalStyles, createTestIds, palette } from '@bwk/style';
import { type Component, type ReactNode, useEffect, useRef, useState } from 'react';
import { type AccessibilityProps, View } from 'react-native';
import { Menu, MenuOption, MenuOptions, MenuTrigger, renderers } from 'react-native-popup-menu';
import { useHasScreenFocus } from '../useHasScreenFocus';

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
  placement?: 'auto' | 'top' | 'right' | 'bottom' | 'left';
  testID?: string;
}

const Popover = renderers.Popover as unknown as new (
  props: object,
) => Component<object, { isClosing?: boolean }> & { close(): Promise<unknown> };

/**
 * The shield lies over the whole window: a tap beside the options would close them, and as they
 * shrink the second tap of a double tap would choose another one.
 */
class ShieldedPopover extends Popover {
  close() {
    this.setState({ isClosing: true });
    const doubleTap = new Promise(resolve => setTimeout(resolve, DOUBLE_TAP_MS));
    return Promise.all([super.close(), doubleTap]);
  }

  render() {
    return (
      <>
        {super.render()}
        <TapShield isHeld={this.state.isClosing} />
      </>
    );
  }
}

/** Lets the member pick one of a few texts beside the trigger that it wraps. */
export function PopupMenu({
  options,
  selectedValue,
  onSelectOption,
  children,
  placement = 'auto',
  testID = PopupMenu.testIds.ROOT,
}: PopupMenuProps) {
  const markedIndex = options.indexOf(selectedValue);
  const menu = useRef<Menu>(null);
  const [isOpen, setIsOpen] = useState(false);
  useBackAction(isOpen, () => menu.current?.close());

  const hasFocus = useHasScreenFocus();
  useEffect(() => {
    if (!hasFocus && menu.current?.isOpen()) void menu.current.close();
  }, [hasFocus]);

  return (
    <View testID={testID}>
      <Menu
        ref={menu}
        renderer={ShieldedPopover}
        rendererProps={{ placement, anchorStyle: styles.anchor }}
        onSelect={onSelectOption}
        onOpen={() => setIsOpen(true)}
        onClose={() => setIsOpen(false)}
      >
        <MenuTrigger
          // Opened again by a key while it still closes, it would lie there unseen for good.
          disabled={isOpen}
          accessibilityRole="button"
          testID={PopupMenu.testIds.MENU_TRIGGER}
        >
          {children}
        </MenuTrigger>
        <MenuOptions customStyles={{ optionsContainer: styles.popover }}>
          {options.map((option, index) => (
            <MenuOption
              key={index}
              value={index}
              accessibilityRole="radio"
              accessibilityLabel={option}
              aria-checked={index === markedIndex}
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
        </MenuOptions>
      </Menu>
    </View>
  );
}

PopupMenu.testIds = createTestIds('popup-menu', {
  MENU_OPTION: 'menu-option',
  MENU_TRIGGER: 'menu-trigger',
});

const styles = createTessalStyles(({ palette: { tessal }, spacing }) => ({
  popover: { width: 200, padding: spacing(0.5), borderRadius: spacing(1) },
  anchor: { backgroundColor: tessal.tokenColorPrimaryWhite },
  option: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    padding: spacing(1),
  },
  label: { flexShrink: 1 },
}));
