import { BottomSheetTextInput, useBottomSheetInternal } from '@gorhom/bottom-sheet';
import type { Ref } from 'react';
import { TextInput, type TextInputProps } from 'react-native';

/** The bare input of every text field. A sheet rises above the keyboard only for its own kind. */
export function FieldInput(props: TextInputProps & { ref?: Ref<TextInput> }) {
  const isInSheet = useBottomSheetInternal(true) !== null;
  const Input = (isInSheet ? BottomSheetTextInput : TextInput) as typeof TextInput;
  return <Input {...props} />;
}
