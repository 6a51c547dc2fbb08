import type { ViewProps } from 'react-native';
import { KeyboardAvoidingView } from 'react-native-keyboard-controller';

/** Shrinks by as much as the keyboard covers: around a list and its composer. Not for sheets. */
export function KeyboardAvoider(props: ViewProps) {
  return <KeyboardAvoidingView behavior="padding" automaticOffset {...props} />;
}
