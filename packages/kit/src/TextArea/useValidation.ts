import { useEffect, useState } from 'react';

type Validation = {
  value: string;
  isValid: (value: string) => boolean;
  errorMessage: string;
  /** Wait for the field to lose focus once. */
  validateOnBlur: boolean;
  onValidate?: (isValid: boolean) => void;
};

/** Checks a field's value as it changes; an empty value is always right. */
export function useValidation({
  value,
  isValid,
  errorMessage,
  validateOnBlur,
  onValidate,
}: Validation) {
  const [isTouched, setIsTouched] = useState(false);
  const isActive = isTouched || !validateOnBlur;
  const error = isActive && value !== '' && !isValid(value) ? errorMessage : undefined;

  // `onValidate` is called for each change of the value, also if the result stays the same.
  // biome-ignore lint/correctness/useExhaustiveDependencies: the value is what triggers it
  useEffect(() => {
    if (isActive) onValidate?.(error === undefined);
  }, [isActive, value, error, onValidate]);

  return { error, onBlur: () => setIsTouched(true) };
}
