/*
 * Draws a text field in a bordered box, with a small raised label, a bar at the left edge for
 * focus, a toggle for secret text and a message below. useTextField takes the props that do not
 * concern looks and gives back the field's state, the props for the input and the message.
 * TextArea turns that state into a few flags and picks styles by them, so behaviour belongs in the
 * hook and appearance here.
 */
import { createTessalStyles, createTestIds, palette } from '@bwk/style';
import { type StyleProp, type TextStyle, View } from 'react-native';
import { FieldInput } from '../keyboard/FieldInput';
import { Typography } from '../Typography';
import { MaskToggle } from './MaskToggle';
import { type TextFieldLook, type TextFieldProps, useTextField } from './useTextField';

export type TextAreaProps = TextFieldProps &
  TextFieldLook & {
    /**
     * Applied after inputStyle, so it wins where both set the same property.
     */
    textInputStyle?: StyleProp<TextStyle>;
  };

const testIds = createTestIds('kernwell-native-textarea', {
  INPUT: 'input',
  FOCUS_BORDER: 'focus-border',
  LABEL: 'label',
  ERROR: 'error',
  SENSITIVE: 'sensitive',
  ICON: 'icon',
});

/**
 * The testID names the bordered box, not the input, which has the fixed INPUT id unless otherProps
 * brings another.
 */
export function TextArea({
  label,
  hideLabel = false,
  placeholder,
  showErrorBorder = false,
  autoCapitalize = 'sentences',
  multiline,
  scrollEnabled = true,
  hideFocusBorder = false,
  style,
  containerStyle,
  inputStyle,
  textInputStyle,
  testID = testIds.ROOT,
  ...fieldProps
}: TextAreaProps) {
  const field = useTextField(fieldProps);
  const { isDisabled, isSensitive, error } = field;
  // An empty error string counts as none. showErrorBorder gives the error look without any
  // message, and a message alone does not turn the border red, since only error is looked at.
  const hasError = Boolean(error) || showErrorBorder;
  // While raised, the label sits above the text; otherwise only the placeholder names the field on
  // screen. A disabled field does not raise its label, even when it holds a value.
  const isRaised = (field.isFilled || field.isFocused) && !isDisabled;
  const isActive = field.isFocused && !isDisabled;

  // The order of the style lists sets the priority. In the box, error and disabled follow
  // containerStyle, so a caller's border colour gives way to them, and disabled beats error. On
  // the input, otherProps is spread after the fixed props and can replace them, but not the style
  // list that follows it. The message carries messageId so that the input can refer to it.
  return (
    <View style={style}>
      <View
        testID={testID}
        style={[
          styles.box,
          isActive && styles.boxFocused,
          containerStyle,
          hasError && styles.boxError,
          isDisabled && styles.boxDisabled,
        ]}
      >
        <FieldInput
          {...field.inputProps}
          testID={testIds.INPUT}
          accessibilityLabel={label ?? placeholder}
          aria-disabled={isDisabled}
          aria-invalid={hasError}
          editable={!isDisabled}
          placeholder={placeholder}
          placeholderTextColor={palette.tessal.tokenColorBlueGrey}
          autoCapitalize={autoCapitalize}
          multiline={multiline}
          scrollEnabled={scrollEnabled}
          maxFontSizeMultiplier={1.4}
          {...field.otherProps}
          style={[
            styles.input,
            isRaised && styles.inputRaised,
            hideLabel && styles.inputWithoutLabel,
            isSensitive && styles.inputBesideToggle,
            isDisabled && styles.inputDisabled,
            inputStyle,
            textInputStyle,
          ]}
        />
        {!hideFocusBorder && (
          <View
            testID={testIds.FOCUS_BORDER}
            style={[
              styles.focusBar,
              isActive && styles.focusBarActive,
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
            style={styles.label}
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
          use="captionSmall"
          style={styles.error}
        >
          {field.message}
        </Typography>
      ) : null}
    </View>
  );
}

TextArea.testIds = testIds;

/**
 * The focus bar has width 0 until the field is active, and the error style changes only its
 * colour, so an unfocused field with an error shows a red border but no bar. The bar's offsets of
 * -1 lay it over the box's border of 1. Raising the label moves the top padding from 13 to 20 to
 * make room; inputWithoutLabel comes later in the list and brings it back to 10.
 */
const styles = createTessalStyles(({ palette: { tessal, system } }) => ({
  box: {
    height: 50,
    backgroundColor: tessal.tokenColorPrimaryWhite,
    borderWidth: 1,
    borderRadius: 4,
    borderColor: system.tokenLegacyColorBorderDefault,
  },
  boxFocused: { borderColor: tessal.tokenColorPrimaryBlue },
  boxError: { borderColor: system.tokenLegacyColorBorderError },
  boxDisabled: {
    backgroundColor: tessal.tokenColorLightGrey,
    borderColor: system.tokenLegacyColorBorderDisabled,
  },
  input: {
    height: 50,
    paddingTop: 13,
    paddingBottom: 13,
    paddingHorizontal: 16,
    fontFamily: 'openSans_regular',
    color: tessal.tokenColorDarkGrey,
    textAlignVertical: 'top',
    // The field's box shows the focus, so the input needs no ring.
    outlineStyle: 'solid',
    outlineWidth: 0,
  },
  inputRaised: { paddingTop: 20, paddingLeft: 13, paddingBottom: 10 },
  inputWithoutLabel: { paddingTop: 10 },
  inputBesideToggle: { paddingRight: 48 },
  inputDisabled: { color: system.tokenLegacyColorTextDisabled },
  label: {
    position: 'absolute',
    top: 4,
    left: 13,
    right: 13,
    pointerEvents: 'none',
    color: system.tokenLegacyColorTextSecondary,
  },
  focusBar: { position: 'absolute', top: -1, bottom: -1, left: -1, width: 0 },
  focusBarActive: {
    width: 4,
    borderTopLeftRadius: 4,
    borderBottomLeftRadius: 4,
    backgroundColor: tessal.tokenColorPrimaryBlue,
  },
  focusBarError: { backgroundColor: system.tokenLegacyColorBorderError },
  error: { color: system.tokenLegacyColorTextError },
}));
