import { ScrollView } from 'react-native';
import type { FormPageProps } from './FormPage';

/** A browser keeps the focused field in view itself. */
export function FormPage(props: FormPageProps) {
  return <ScrollView keyboardShouldPersistTaps="handled" {...props} />;
}
