/*
 * Wraps the shared text area for phone numbers: the caller supplies the check, the validation hook
 * turns it into props, and the text itself stays with the caller.
 */
import type { ValidatedInputProps } from '../EmailInput/EmailInput';
import { TextArea } from '../TextArea';
import { useValidation } from '../TextArea/useValidation';

const ERROR_MESSAGE = 'Provided phone number is incorrect.';

type PhoneInputProps = ValidatedInputProps & { validate: (phone: string) => boolean };

const testIds = { ROOT: 'kernwell-native-phone-fab' } as const;

export function PhoneInput({
  value = '',
  onChange,
  onValidate,
  validate,
  validateOnBlur = true,
  testID = testIds.ROOT,
  ...fieldProps
}: PhoneInputProps) {
  // Spread after `fieldProps` below, so the hook's props win over the caller's props of the same
  // name.
  const validation = useValidation({
    value,
    isValid: validate,
    errorMessage: ERROR_MESSAGE,
    validateOnBlur,
    onValidate,
  });

  return (
    <TextArea
      {...fieldProps}
      {...validation}
      testID={testID}
      value={value}
      onChangeText={onChange}
      keyboardType="phone-pad"
    />
  );
}

PhoneInput.testIds = testIds;
