import { useState } from 'react';
import type { BlurEvent, FocusEvent } from 'react-native';

export type TextFieldState = {
  value?: string;
  onChangeText?: (text: string) => void;
  onFocus?: (event: FocusEvent) => void;
  onBlur?: (event: BlurEvent) => void;
  isDisabled?: boolean;
  /** Starts masked, with a toggle to show the text. */
  isSensitive?: boolean;
};

/** What every text field keeps: its own copy of the text, so that typing shows at once, focus and masking. */
export function useTextField({
  value = '',
  onChangeText,
  onFocus,
  onBlur,
  isDisabled = false,
  isSensitive = false,
}: TextFieldState) {
  const [text, setText] = useState(value);
  const [lastValue, setLastValue] = useState(value);
  const [isFocused, setIsFocused] = useState(false);
  const [isMasked, setIsMasked] = useState(isSensitive);

  if (value !== lastValue) {
    setLastValue(value);
    setText(value);
  }

  return {
    isFocused,
    isFilled: text !== '',
    isMasked,
    toggleMask: () => setIsMasked(masked => !masked),
    inputProps: {
      value: text,
      secureTextEntry: isMasked,
      onChangeText: (newText: string) => {
        if (isDisabled) return;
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
  };
}
