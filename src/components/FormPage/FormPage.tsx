import type { Ref } from 'react';
import { ScrollView, type ScrollViewProps } from 'react-native';

/** A scrolling page with text fields. */
export function FormPage(props: ScrollViewProps & { ref?: Ref<ScrollView> }) {
  return <ScrollView keyboardShouldPersistTaps="handled" {...props} />;
}
