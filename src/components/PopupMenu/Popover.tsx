import {
  CountOverlay,
  DOUBLE_TAP_MS,
  TapShield,
  useBackAction,
  useInertBackground,
} from '@bwk/kit/overlay';
import { palette } from '@bwk/style';
import {
  type Component,
  type ContextType,
  type PropsWithChildren,
  type ReactNode,
  use,
  useEffect,
  useRef,
  useState,
} from 'react';
import { StyleSheet, View, type ViewStyle } from 'react-native';
import {
  Menu,
  MenuOptions,
  MenuTrigger,
  type MenuTriggerProps,
  renderers,
} from 'react-native-popup-menu';
import { useHasScreenFocus } from '../useHasScreenFocus';

interface PopoverProps {
  trigger: MenuTriggerProps;
  /** `MenuOption`s: a press on one closes the popover. */
  children: ReactNode;
  onSelect?: (value: number) => void;
  placement?: 'auto' | 'top' | 'right' | 'bottom' | 'left';
  style?: ViewStyle;
  popoverStyle: ViewStyle;
}

const LibraryPopover = renderers.Popover as unknown as new (
  props: object,
) => Component<{ countOverlay: ContextType<typeof CountOverlay> }, { isClosing?: boolean }> & {
  close(): Promise<unknown>;
};

/** Two views above it lies the library's layer, over the whole app. */
function Layer({ children }: PropsWithChildren) {
  const view = useRef<View>(null);
  useInertBackground(view, 2);
  return (
    <View ref={view} tabIndex={-1} style={styles.layer}>
      {children}
    </View>
  );
}

/**
 * The shield lies over the whole window: a tap beside the options would close them, and as they
 * shrink the second tap of a double tap would choose another one.
 */
class ShieldedPopover extends LibraryPopover {
  close() {
    this.setState({ isClosing: true });
    const doubleTap = new Promise(resolve => setTimeout(resolve, DOUBLE_TAP_MS));
    return Promise.all([super.close(), doubleTap]);
  }

  render() {
    return (
      <CountOverlay value={this.props.countOverlay}>
        <Layer>
          {super.render()}
          <TapShield isHeld={this.state.isClosing} />
        </Layer>
      </CountOverlay>
    );
  }
}

/** Opens beside its trigger, and closes with the screen. */
export function Popover({
  trigger,
  children,
  onSelect,
  placement = 'auto',
  style,
  popoverStyle,
}: PopoverProps) {
  const menu = useRef<Menu>(null);
  const countOverlay = use(CountOverlay);
  const [isOpen, setIsOpen] = useState(false);
  useBackAction(isOpen, () => menu.current?.close());

  const hasFocus = useHasScreenFocus();
  useEffect(() => {
    if (!hasFocus && menu.current?.isOpen()) void menu.current.close();
  }, [hasFocus]);

  const { backgroundColor = palette.tessal.tokenColorPrimaryWhite } = popoverStyle;
  return (
    <Menu
      ref={menu}
      renderer={ShieldedPopover}
      rendererProps={{ placement, anchorStyle: { backgroundColor }, countOverlay }}
      onSelect={onSelect}
      onOpen={() => setIsOpen(true)}
      onClose={() => setIsOpen(false)}
      style={style}
    >
      <MenuTrigger
        // Opened again by a key while it still closes, it would lie there unseen for good.
        disabled={isOpen}
        accessibilityRole="button"
        {...trigger}
      />
      <MenuOptions customStyles={{ optionsContainer: popoverStyle }}>{children}</MenuOptions>
    </Menu>
  );
}

const styles = StyleSheet.create({
  // It takes the focus only to hand it on.
  layer: {
    position: 'absolute',
    inset: 0,
    pointerEvents: 'box-none',
    outlineStyle: 'solid',
    outlineWidth: 0,
  },
});
