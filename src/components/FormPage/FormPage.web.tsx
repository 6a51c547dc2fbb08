import { ScrollView } from 'react-native';
import type { FormPageProps } from './FormPage';

/** A browser keeps the focused field in view itself. */
export function FormPage(props: FormPageProps) {
  // Here every scroll would count as a drag, also the one that brings the field into view.
  return <ScrollView keyboardShouldPersistTaps="handled" {...props} keyboardDismissMode="none" />;
}
