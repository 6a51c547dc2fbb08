import { View } from 'react-native';
import type { KeyboardStickyProps } from './KeyboardSticky';

/** A browser makes room for its keyboard itself. */
export function KeyboardSticky({ bottomInset: _, ...props }: KeyboardStickyProps) {
  return <View {...props} />;
}
