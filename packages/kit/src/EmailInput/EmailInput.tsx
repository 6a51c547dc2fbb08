/*
 * Sets up a `TextArea` for an email address. The text belongs to the caller, who passes `value`
 * and takes changes from `onChange`; `useValidation` gets the same value with the test and the
 * message, and what it returns is spread into the field after the caller's props.
 */
import { TextArea, type TextAreaProps } from '../TextArea';
import { useValidation } from '../TextArea/useValidation';

const ERROR_MESSAGE = 'Provided email address is incorrect.';

/** The last part may be any top-level domain: ".plumbing" and ".builders" are customers' addresses. */
const EMAIL = /^[a-z\d][\w'+.-]*@(?:[a-z\d][a-z\d-]*\.){1,5}(?:[a-z]{2,63}|xn--[a-z\d-]{2,59})$/i;

export type ValidatedInputProps = Pick<
  TextAreaProps,
  'label' | 'placeholder' | 'hideLabel' | 'hideFocusBorder' | 'isDisabled' | 'testID'
> & {
  value?: string;
  onChange?: (text: string) => void;
  onValidate?: (isValid: boolean) => void;
  /** Show no message before the field has lost focus once. */
  validateOnBlur?: boolean;
};

const testIds = { ROOT: 'kernwell-native-email-fab' } as const;

export function EmailInput({
  value = '',
  onChange,
  onValidate,
  validateOnBlur = true,
  testID = testIds.ROOT,
  ...fieldProps
}: ValidatedInputProps) {
  const validation = useValidation({
    value,
    isValid: address => EMAIL.test(address),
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
      autoCapitalize="none"
      keyboardType="email-address"
    />
  );
}

EmailInput.testIds = testIds;
