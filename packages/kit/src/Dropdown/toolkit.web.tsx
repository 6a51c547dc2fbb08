import { BottomSheetFlatList, useBottomSheet } from '@gorhom/bottom-sheet';
import { type ComponentProps, useEffect, useRef } from 'react';
import { TextInput, type TextInputProps } from 'react-native';

export { useSafeAreaInsets as useDropdownInsets } from 'react-native-safe-area-context';

/** The list scrolls only in a sheet at full height: the wheel raises the sheet, as a finger would. */
export function DropdownFlatList(props: ComponentProps<typeof BottomSheetFlatList>) {
  const { expand } = useBottomSheet();
  const wheel: object = { onWheel: ({ deltaY }: WheelEvent) => deltaY > 0 && expand() };
  return <BottomSheetFlatList {...props} {...wheel} />;
}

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
