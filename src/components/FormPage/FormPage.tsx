import type { Ref } from 'react';
import type { ScrollView, ScrollViewProps } from 'react-native';
import {
  KeyboardAwareScrollView,
  type KeyboardAwareScrollViewRef,
} from 'react-native-keyboard-controller';

export type FormPageProps = ScrollViewProps & { ref?: Ref<ScrollView> };

/** A scrolling page that keeps the focused field above the keyboard. Put no `KeyboardAvoider` around it. */
export function FormPage({ ref, ...props }: FormPageProps) {
  return (
    <KeyboardAwareScrollView
      ref={ref as Ref<KeyboardAwareScrollViewRef>}
      bottomOffset={24}
      keyboardShouldPersistTaps="handled"
      {...props}
    />
  );
}
