import { useId, useState } from 'react';
import type {
  BlurEvent,
  FocusEvent,
  KeyboardTypeOptions,
  StyleProp,
  TextInputProps,
  TextStyle,
  ViewStyle,
} from 'react-native';
import { describedBy, limitNote } from './fieldMessage';

const withoutMarks = (text: string) => text.replace(/\p{Cf}/gu, '');

/** A copied or suggested contact often brings unseen marks and blanks, which make it invalid. */
const tidy: Partial<Record<KeyboardTypeOptions, (text: string) => string>> = {
  'phone-pad': text => withoutMarks(text).trimStart(),
  'email-address': text => withoutMarks(text).trim(),
};

export type TextFieldState = {
  value?: string;
  onChangeText?: (text: string) => void;
  keyboardType?: KeyboardTypeOptions;
  onFocus?: (event: FocusEvent) => void;
  onBlur?: (event: BlurEvent) => void;
  isDisabled?: boolean;
  /** Starts masked, with a toggle to show the text. */
  isSensitive?: boolean;
  error?: string;
  maxLength?: number;
  /** The caller shows how many characters are left. */
  hasCounter?: boolean;
};

export type TextFieldProps = TextFieldState & Omit<TextInputProps, keyof TextFieldState | 'style'>;

export type TextFieldLook = {
  /** Floats above the text once the field has text or focus. */
  label?: string;
  hideLabel?: boolean;
  showErrorBorder?: boolean;
  hideFocusBorder?: boolean;
  /** Around the field and the lines under it. */
  style?: StyleProp<ViewStyle>;
  /** The field's box. */
  containerStyle?: StyleProp<ViewStyle>;
  inputStyle?: StyleProp<TextStyle>;
};

/** What every text field keeps: its own copy of the text, so that typing shows at once, focus and masking. */
export function useTextField({
  value = '',
  onChangeText,
  keyboardType = 'default',
  onFocus,
  onBlur,
  isDisabled = false,
  isSensitive = false,
  error,
  maxLength = 255,
  hasCounter = false,
  ...otherProps
}: TextFieldProps) {
  const [text, setText] = useState(value);
  const [lastValue, setLastValue] = useState(value);
  const [isFocused, setIsFocused] = useState(false);
  const messageId = useId();
  const [isMasked, setIsMasked] = useState(isSensitive);

  if (value !== lastValue) {
    setLastValue(value);
    setText(value);
  }

  const message = error || (isDisabled || hasCounter ? undefined : limitNote(text, maxLength));

  return {
    isDisabled,
    isSensitive,
    error,
    message,
    messageId,
    isFocused,
    isFilled: text !== '',
    isMasked,
    toggleMask: () => setIsMasked(masked => !masked),
    inputProps: {
      ...describedBy(messageId, message),
      maxLength,
      value: text,
      keyboardType,
      secureTextEntry: isMasked,
      onChangeText: (typed: string) => {
        if (isDisabled) return;
        const newText = tidy[keyboardType]?.(typed) ?? typed;
        setText(newText);
        onChangeText?.(newText);
      },
      onFocus: (event: FocusEvent) => {
        setIsFocused(true);
        onFocus?.(event);
      },
      onBlur: (event: BlurEvent) => {
        setIsFocused(false);
        onBlur?.(event);
      },
    },
    otherProps,
  };
}
