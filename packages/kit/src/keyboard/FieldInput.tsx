/*
 * Picks the input that suits its surroundings and keeps a small record of the field, which is
 * handed to `noteTyping` on each change.
 */
import { BottomSheetTextInput, useBottomSheetInternal } from '@gorhom/bottom-sheet';
import { type Ref, useEffect, useRef } from 'react';
import { TextInput, type TextInputProps } from 'react-native';
import { noteTyping, type TypedField } from './onTyping';

/** The bare input of every text field. A sheet rises above the keyboard only for its own kind. */
export function FieldInput(props: TextInputProps & { ref?: Ref<TextInput> }) {
  // With `true` the hook returns null outside a sheet instead of throwing.
  const isInSheet = useBottomSheetInternal(true) !== null;
  const Input = (isInSheet ? BottomSheetTextInput : TextInput) as typeof TextInput;

  const field = useRef<TypedField>({ isConnected: true });
  useEffect(() => {
    field.current.value = props.value;
  }, [props.value]);
  useEffect(() => {
    const { current } = field;
    // Set again here because React may run the cleanup and then the effect once more on the same
    // record, as Strict Mode does.
    current.isConnected = true;
    return () => {
      current.isConnected = false;
    };
  }, []);

  // The record gets the new text before `noteTyping` and the caller see it, without waiting for
  // the next render.
  function type(text: string) {
    field.current.value = text;
    noteTyping(field.current);
    props.onChangeText?.(text);
  }

  return <Input {...props} onChangeText={type} />;
}
