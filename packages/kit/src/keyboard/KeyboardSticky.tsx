import type { ViewProps } from 'react-native';
import { KeyboardStickyView } from 'react-native-keyboard-controller';

export type KeyboardStickyProps = ViewProps & {
  /** The bar's own padding for the safe area, which may sink behind the keyboard. */
  bottomInset?: number;
};

/** A bar at the bottom edge that rides on the keyboard, while what lies behind it stays put. */
export function KeyboardSticky({ bottomInset = 0, ...props }: KeyboardStickyProps) {
  return <KeyboardStickyView offset={{ opened: bottomInset }} {...props} />;
}
