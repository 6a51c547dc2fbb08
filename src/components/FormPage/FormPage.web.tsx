import { ScrollView } from 'react-native';
import type { FormPageProps } from './FormPage';

/** A browser keeps the focused field in view itself. */
export function FormPage(props: FormPageProps) {
  // In browsers every scroll would count as a drag, also one that brings the field into view.
  return <ScrollView keyboardShouldPersistTaps="handled" {...props} keyboardDismissMode="none" />;
}
