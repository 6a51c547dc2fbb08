/*
 * Draws a boxed text field whose small label appears above the text once the field has focus or a
 * value. useTextField holds the state and handlers; this component reads from it whether the field
 * is focused, filled, masked, disabled or in error, and turns that into borders, icons, label and
 * messages. Props not used here go to that hook, which hands back those for the input. A ref to
 * the input lets a press on an icon move the focus into the text.
 */
import { createTessalStyles, createTestIds, palette } from '@bwk/style';
import { useRef } from 'react';
import { type FocusEvent, Pressable, type TextInput, View } from 'react-native';
import { Icon, type IconName } from '../Icon';
import { FieldInput } from '../keyboard/FieldInput';
import { MaskToggle } from '../TextArea/MaskToggle';
import { type TextFieldLook, type TextFieldProps, useTextField } from '../TextArea/useTextField';
import { Typography } from '../Typography';

export type InputFieldProps = TextFieldProps &
  TextFieldLook & {
    /**
     * Stands below the box, under the error message if there is one as well.
     */
    hintMessage?: string;
    leftIcon?: IconName;
    rightIcon?: IconName;
    /**
     * Without it the left icon shows only while the field has focus.
     */
    showLeftIconOnBlur?: boolean;
    showRightIconOnBlur?: boolean;
  };

const testIds = createTestIds('kernwell-native-input-field', {
  INPUT: 'input',
  FOCUS_BORDER: 'focus-border',
  LABEL: 'label',
  ERROR: 'error',
  SENSITIVE: 'sensitive',
  ICON: 'icon',
  HINT_MESSAGE: 'hint-message',
  LEFT_ICON: 'left-icon',
  RIGHT_ICON: 'right-icon',
});

export function InputField({
  label,
  hideLabel = false,
  placeholder,
  showErrorBorder = false,
  hintMessage,
  leftIcon,
  rightIcon,
  showLeftIconOnBlur = false,
  showRightIconOnBlur = false,
  autoCapitalize = 'sentences',
  hideFocusBorder = false,
  style,
  containerStyle,
  inputStyle,
  testID = testIds.ROOT,
  ...fieldProps
}: InputFieldProps) {
  const input = useRef<TextInput>(null);
  const field = useTextField(fieldProps);
  const { isDisabled, isSensitive, error } = field;
  // showErrorBorder marks the field as wrong even where the hook reports no error, so the red
  // border can appear without a message.
  const hasError = Boolean(error) || showErrorBorder;
  // A filled field stays raised without focus: its value hides the placeholder, so the small label
  // is what still names it.
  const isRaised = field.isFilled || field.isFocused;
  // Also decides whether the label moves right to make room for the icon.
  const hasLeftIcon = !!leftIcon && (field.isFocused || showLeftIconOnBlur);
  // Shared by both icons. A press on one focuses the input, while Tab and screen readers skip it,
  // since they reach the input itself.
  const iconPress = {
    disabled: isDisabled,
    accessible: false,
    tabIndex: -1,
    onPress: () => input.current?.focus(),
    // In a browser the press would first take the focus from the text, and so remove the icon.
    onMouseDown: (event: { preventDefault: () => void }) => event.preventDefault(),
  } as const;

  // The order of the input's props matters: inputProps come first so that the settings below can
  // override them, otherProps override those in turn, and style stands last so that nothing
  // replaces the array. A sensitive field shows no right icon, as the mask toggle is there
  // instead.
  return (
    <View style={style}>
      <View
        testID={testID}
        style={[
          styles.box,
          containerStyle,
          field.isFocused && !isDisabled && styles.boxFocused,
          hasError && !isDisabled && styles.boxError,
          isDisabled && styles.boxDisabled,
        ]}
      >
        <View style={styles.row}>
          {hasLeftIcon && (
            <Pressable {...iconPress} style={styles.leftIcon}>
              <Icon testID={testIds.LEFT_ICON} name={leftIcon} />
            </Pressable>
          )}
          <FieldInput
            {...field.inputProps}
            ref={input}
            testID={testIds.INPUT}
            accessibilityLabel={label ?? placeholder}
            aria-disabled={isDisabled}
            aria-invalid={hasError}
            editable={!isDisabled}
            onFocus={(event: FocusEvent) => {
              // This handler replaces the one from inputProps, so it has to call it. For a
              // disabled field the call is skipped and the hook does not learn of the focus.
              if (!isDisabled) field.inputProps.onFocus(event);
            }}
            placeholder={field.isFocused ? undefined : placeholder}
            placeholderTextColor={palette.tessal.tokenColorBlueGrey}
            autoCapitalize={autoCapitalize}
            maxFontSizeMultiplier={1.4}
            {...field.otherProps}
            style={[
              styles.input,
              isRaised && styles.inputRaised,
              hideLabel && styles.inputWithoutLabel,
              isSensitive && styles.inputBesideToggle,
              isDisabled && styles.inputDisabled,
              inputStyle,
            ]}
          />
          {rightIcon && !isSensitive && (field.isFocused || showRightIconOnBlur) && (
            <Pressable {...iconPress} style={styles.rightIcon}>
              <Icon testID={testIds.RIGHT_ICON} name={rightIcon} />
            </Pressable>
          )}
        </View>
        {!hideFocusBorder && (
          <View
            testID={testIds.FOCUS_BORDER}
            style={[
              styles.focusBar,
              isRaised && !isDisabled && styles.focusBarActive,
              hasError && !isDisabled && styles.focusBarError,
            ]}
          />
        )}
        {isRaised && !hideLabel && label ? (
          <Typography
            testID={testIds.LABEL}
            use="captionSmall"
            maxFontSizeMultiplier={1.2}
            numberOfLines={1}
            style={[styles.label, hasLeftIcon && styles.labelAfterIcon]}
          >
            {label}
          </Typography>
        ) : null}
        {isSensitive && (
          <MaskToggle isMasked={field.isMasked} onPress={field.toggleMask} testIds={testIds} />
        )}
      </View>
      {field.message ? (
        <Typography
          id={field.messageId}
          testID={testIds.ERROR}
          aria-live="polite"
          use="caption"
          style={styles.error}
        >
          {field.message}
        </Typography>
      ) : null}
      {hintMessage ? (
        <Typography testID={testIds.HINT_MESSAGE} use="caption" style={styles.hint}>
          {hintMessage}
        </Typography>
      ) : null}
    </View>
  );
}

InputField.testIds = testIds;

/**
 * The box is 50 high including its borders of 1, which leaves 48 inside; the row's margins of -1
 * let the input of 50 cover the borders, and the bar's offsets do likewise. Raised text still fits
 * at the largest scale: 20 + 18 × 1.4 + 4 = 49.2. The bar has no width until focusBarActive, so
 * focusBarError only recolours a bar that is already shown. labelAfterIcon depends on the left
 * icon's size and margins and has to change with them.
 */
const styles = createTessalStyles(({ palette: { tessal, system }, spacing }) => ({
  box: {
    height: 50,
    backgroundColor: tessal.tokenColorPrimaryWhite,
    borderWidth: 1,
    borderRadius: 4,
    borderColor: tessal.tokenColorLightGrey,
  },
  boxFocused: { borderColor: tessal.tokenColorPrimaryBlue },
  boxError: { borderColor: tessal.tokenColorPrimaryRed },
  boxDisabled: { opacity: 0.6 },
  row: { flexDirection: 'row', alignItems: 'center', height: 50, marginVertical: -1 },
  leftIcon: { marginLeft: spacing(2), marginRight: spacing(1) },
  rightIcon: { marginRight: spacing(2) },
  input: {
    flex: 1,
    minWidth: 0,
    height: 50,
    padding: 12,
    fontFamily: 'openSans_regular',
    fontWeight: '400',
    fontSize: 16,
    lineHeight: 18,
    color: tessal.tokenColorDarkGrey,
    // The field's box shows the focus, so the input needs no ring.
    outlineStyle: 'solid',
    outlineWidth: 0,
  },
  inputRaised: { paddingTop: 20, paddingBottom: 4 },
  inputWithoutLabel: { paddingTop: 10 },
  inputBesideToggle: { paddingRight: 48 },
  inputDisabled: { color: system.tokenLegacyColorTextDisabled },
  label: {
    position: 'absolute',
    top: 4,
    left: 12,
    right: 12,
    pointerEvents: 'none',
    color: tessal.tokenColorBlueGrey,
  },
  labelAfterIcon: { left: 59 },
  focusBar: { position: 'absolute', top: -1, bottom: -1, left: -1, width: 0 },
  focusBarActive: {
    width: 6,
    borderTopLeftRadius: 4,
    borderBottomLeftRadius: 4,
    backgroundColor: tessal.tokenColorPrimaryBlue,
  },
  focusBarError: { backgroundColor: tessal.tokenColorPrimaryRed },
  error: { lineHeight: 18, color: tessal.tokenColorPrimaryRed },
  hint: { lineHeight: 18, color: tessal.tokenColorBlueGrey },
}));
