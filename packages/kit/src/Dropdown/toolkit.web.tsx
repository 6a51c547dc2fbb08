import { useEffect, useRef } from 'react';
import { TextInput, type TextInputProps } from 'react-native';

export {
  BottomSheetFlatList as DropdownFlatList,
  BottomSheetModalProvider as DropdownProvider,
} from '@gorhom/bottom-sheet';
export { useSafeAreaInsets as useDropdownInsets } from 'react-native-safe-area-context';

/** The sheet's own text input throws in browsers when it loses focus. */
export function DropdownSearchInput({ autoFocus, ...props }: TextInputProps) {
  const input = useRef<TextInput>(null);

  useEffect(() => {
    // The sheet is still on its way up: the browser would scroll the whole app towards it.
    const element = input.current as unknown as HTMLInputElement;
    if (autoFocus) element.focus({ preventScroll: true });
  }, [autoFocus]);

  return <TextInput ref={input} {...props} />;
}
