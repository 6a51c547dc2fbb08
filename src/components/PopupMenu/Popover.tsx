import { useKeyboardHeight } from '@bwk/kit';
import { Overlay } from '@bwk/kit/overlay';
import { Pressable } from '@bwk/kit/Pressable';
import { createTessalStyles } from '@bwk/style';
import { type ReactNode, useLayoutEffect, useRef, useState } from 'react';
import {
  type PressableProps,
  type StyleProp,
  StyleSheet,
  useWindowDimensions,
  View,
  type ViewStyle,
} from 'react-native';

interface PopoverProps {
  trigger: PressableProps;
  /** What screen readers call the open popover. */
  label: string;
  children: (close: () => void) => ReactNode;
  style: StyleProp<ViewStyle>;
}

/** Opens above or below its trigger, at the trigger's right end, and closes with the screen. */
export function Popover({ trigger, label, children, style }: PopoverProps) {
  const window = useWindowDimensions();
  const keyboardHeight = useKeyboardHeight();
  const button = useRef<View>(null);
  /** The window's width while it is open, else 0. */
  const [openWidth, setOpenWidth] = useState(0);
  const isOpen = openWidth > 0;
  const [place, setPlace] = useState<ViewStyle>();
  const close = () => setOpenWidth(0);

  // A turned phone moves the trigger: late inside a sheet, and perhaps out of sight.
  if (isOpen && openWidth !== window.width) close();

  // The trigger moves when the keyboard goes, for which a browser changes the window's height.
  useLayoutEffect(() => {
    if (!isOpen) return;
    button.current?.measure((_x, _y, width, height, left, top) => {
      const isLow = top + height / 2 > (window.height - keyboardHeight) / 2;
      setPlace({
        minWidth: left + width,
        ...(isLow ? { height: top, justifyContent: 'flex-end' } : { top: top + height }),
      });
    });
  }, [isOpen, window, keyboardHeight]);

  return (
    <>
      <Pressable
        ref={button}
        role="button"
        aria-expanded={isOpen}
        onPress={() => setOpenWidth(window.width)}
        {...trigger}
      />
      {isOpen && (
        <Overlay onBack={close} onLeave={close} label={label}>
          <Pressable
            style={[StyleSheet.absoluteFill, styles.beside]}
            onPress={close}
            accessible={false}
            tabIndex={-1}
          />
          <View style={[styles.place, place]}>
            <View style={[styles.popover, style]}>{children(close)}</View>
          </View>
        </Overlay>
      )}
    </>
  );
}

const styles = createTessalStyles(({ palette: { tessal }, spacing }) => ({
  beside: { cursor: 'auto', outlineStyle: 'solid', outlineWidth: 0 },
  place: { position: 'absolute', alignItems: 'flex-end', pointerEvents: 'box-none' },
  popover: {
    margin: spacing(1),
    borderRadius: spacing(1),
    backgroundColor: tessal.tokenColorPrimaryWhite,
    boxShadow: '0 2px 8px rgba(0, 17, 44, 0.24)',
  },
}));
