/*
 * Checks the text fields through what a user or a screen reader would meet: shown text, messages,
 * focus and the values handed to callbacks. TextArea and InputField run through one shared set of
 * tests, followed by cases for each alone. EmailInput and PhoneInput are tested for when they
 * validate and what they accept, and the last table covers the cleaning of typed contacts.
 */
import { palette } from '@bwk/style';
import { fireEvent, render, screen } from '@testing-library/react-native';
import { EmailInput } from '../EmailInput';
import { InputField } from '../InputField';
import { PhoneInput } from '../PhoneInput';
import { TextArea } from './TextArea';

describe.each([
  ['TextArea', TextArea],
  ['InputField', InputField],
])('%s', (_, Field) => {
  // A function, so that each check looks the input up again and sees the props of the latest
  // render.
  const input = () => screen.getByTestId(Field.testIds.INPUT);

  test('shows what is typed, and follows the value when that changes', async () => {
    const onChangeText = jest.fn();
    await render(<Field value="Leeds" onChangeText={onChangeText} />);
    await fireEvent.changeText(input(), 'Leeds 1');
    expect(onChangeText).toHaveBeenCalledWith('Leeds 1');
    // The value prop is still "Leeds" here: the field shows what was typed without waiting for its
    // parent to pass it back.
    expect(input()).toHaveDisplayValue('Leeds 1');
    // A changed value prop replaces the typed text.
    await screen.rerender(<Field value="York" />);
    expect(input()).toHaveDisplayValue('York');
  });

  test('hides secret text until asked', async () => {
    await render(<Field value="4711" isSensitive />);
    expect(input().props.secureTextEntry).toBe(true);
    await fireEvent.press(screen.getByTestId(Field.testIds.SENSITIVE));
    expect(input().props.secureTextEntry).toBe(false);
  });

  test('an empty error is none', async () => {
    await render(<Field error="" />);
    expect(screen.queryByTestId(Field.testIds.ERROR)).toBeNull();
  });

  test('a screen reader finds the error with the field', async () => {
    await render(<Field error="Taken" />);
    // The message reaches assistive technology in two ways: as hint text on the input, and by an
    // id that has to match the one on the message.
    expect(input().props.accessibilityHint).toBe('Taken');
    expect(input().props['aria-describedby']).toBe(screen.getByText('Taken').props.id);
  });

  test('says when it is full, as a longer paste is cut there', async () => {
    await render(<Field maxLength={5} />);
    // With a limit of 5, the four letters of "York" leave room and give no note; the five of
    // "Leeds" reach the limit and do.
    await fireEvent.changeText(input(), 'York');
    expect(screen.queryByTestId(Field.testIds.ERROR)).toBeNull();
    await fireEvent.changeText(input(), 'Leeds');
    expect(screen.getByText('0 characters remaining')).toBeOnTheScreen();
  });
});

test('a disabled TextArea keeps its disabled look beside an error', async () => {
  await render(<TextArea label="Name" value="Smith" isDisabled error="Taken" />);
  expect(screen.getByText('Taken')).toBeOnTheScreen();
  // The label is missing although the field has a value, because a disabled field does not raise
  // it. The error text still shows, but the border keeps the disabled colour.
  expect(screen.queryByTestId(TextArea.testIds.LABEL)).toBeNull();
  expect(screen.getByTestId(TextArea.testIds.ROOT)).toHaveStyle({
    borderColor: palette.system.tokenLegacyColorBorderDisabled,
  });
});

test('a disabled InputField ignores focus; an enabled one hides its placeholder', async () => {
  const onFocus = jest.fn();
  const field = (isDisabled: boolean) => (
    <InputField placeholder="Postcode" isDisabled={isDisabled} onFocus={onFocus} />
  );
  await render(field(true));
  // Calls the handler directly, so that the result rests on the component's own check and not on
  // whether fireEvent delivers events to a disabled input.
  screen.getByPlaceholderText('Postcode').props.onFocus({});
  expect(onFocus).not.toHaveBeenCalled();
  await screen.rerender(field(false));
  await fireEvent(screen.getByPlaceholderText('Postcode'), 'focus');
  expect(onFocus).toHaveBeenCalledTimes(1);
  expect(screen.queryByPlaceholderText('Postcode')).toBeNull();
});

describe('EmailInput', () => {
  const message = 'Provided email address is incorrect.';

  // An empty address counts as valid. Five domain labels before "com" pass and six fail; a leading
  // dot, a digit in the last label and a space inside are refused, while capitals, a plus sign and
  // an apostrophe are accepted.
  test.each([
    ['', true],
    ['Jo.Smith+web@Example.CO.UK', true],
    ['info@leeds.plumbing', true],
    ['office@aire.builders', true],
    ['a@a1.b2.c3.d4.e5.com', true],
    ['a@a1.b2.c3.d4.e5.f6.com', false],
    ['.a@example.com', false],
    ["o'brien@example.com", true],
    ['jane@x.com', true],
    ['a@example.c0m', false],
    ['a b@example.com', false],
  ])('%j', async (value, isValid) => {
    const onValidate = jest.fn();
    // With validateOnBlur off, the verdict comes from rendering alone, without any focus or blur.
    await render(<EmailInput value={value} onValidate={onValidate} validateOnBlur={false} />);
    expect(onValidate).toHaveBeenLastCalledWith(isValid);
    // The message must be absent exactly when the address is valid.
    expect(screen.queryByText(message) === null).toBe(isValid);
  });

  test('waits for the first loss of focus, then checks each change', async () => {
    const onValidate = jest.fn();
    const field = (value: string) => <EmailInput value={value} onValidate={onValidate} />;
    await render(field('jo'));
    expect(onValidate).not.toHaveBeenCalled();
    // The input is found by TextArea's id, so EmailInput has to keep drawing its field with that
    // id.
    await fireEvent(screen.getByTestId(TextArea.testIds.INPUT), 'blur');
    expect(screen.getByText(message)).toBeOnTheScreen();
    await screen.rerender(field('jo@example.com'));
    expect(screen.queryByText(message)).toBeNull();
    // Each call has one argument, so the flattened list is the full run of verdicts: false for
    // "jo" at the blur, then true for the corrected address without a second blur.
    expect(onValidate.mock.calls.flat()).toEqual([false, true]);
  });
});

test('PhoneInput asks the rule of its caller', async () => {
  // "12" has two characters, so the caller's rule of more than nine fails and the message shows at
  // once.
  await render(
    <PhoneInput value="12" validate={phone => phone.length > 9} validateOnBlur={false} />,
  );
  expect(screen.getByText('Provided phone number is incorrect.')).toBeOnTheScreen();
});

// The first number is wrapped in invisible Unicode direction marks, which must go. A phone number
// loses its leading space but keeps the trailing one, since "07700 " is a step on the way to
// typing "07700 900123"; an email address loses both.
test.each([
  ['phone-pad', '\u202a07700 900123\u202c', '07700 900123'],
  ['phone-pad', ' 07700 ', '07700 '],
  ['email-address', ' ann@example.com ', 'ann@example.com'],
] as const)(
  'a contact loses what makes it invalid unseen: %s %j',
  async (keyboardType, typed, kept) => {
    const onChange = jest.fn();
    await render(<TextArea keyboardType={keyboardType} onChangeText={onChange} />);
    await fireEvent.changeText(screen.getByTestId(TextArea.testIds.INPUT), typed);
    // The callback must receive the cleaned text, not what was typed.
    expect(onChange).toHaveBeenCalledWith(kept);
  },
);
