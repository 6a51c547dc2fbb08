import { describedBy, FieldInput, type IconName, limitNote } from '@bwk/kit';
import { createTessalStyles, createTestIds, palette } from '@bwk/style';
import { type ReactNode, useId, useRef } from 'react';
import type { StyleProp, TextInput, TextInputProps, TextStyle, ViewStyle } from 'react-native';
import { IconInput } from '@/components';
import { Section } from './Section';

interface TextWithIconProps extends Omit<TextInputProps, 'onChange' | 'style'> {
  /** Shown while `showIcon` holds. */
  iconName?: IconName;
  showIcon?: boolean;
  onChange?: (text: string) => void;
  sectionHeader?: string;
  placeholderText?: string;
  /** Stands right before the text. */
  prefix?: ReactNode;
  error?: string;
  inputContainerStyle?: StyleProp<ViewStyle>;
  inputStyle?: StyleProp<TextStyle>;
}

const testIds = createTestIds('text-icon-component', { HEADER: 'header' });

/** A white row with one line of text to type. A press anywhere on it starts typing. */
export function TextWithIcon({
  iconName = 'pencil',
  showIcon = false,
  onChange,
  sectionHeader,
  placeholderText,
  prefix,
  error,
  inputContainerStyle,
  inputStyle,
  ...inputProps
}: TextWithIconProps) {
  const input = useRef<TextInput>(null);
  const message = error ?? limitNote(inputProps.value, inputProps.maxLength);
  const messageId = useId();

  return (
    <Section
      header={sectionHeader}
      error={message}
      errorId={messageId}
      testID={testIds.ROOT}
      headerTestID={testIds.HEADER}
    >
      <IconInput
        holdsField
        iconName={iconName}
        showIcon={showIcon}
        onPress={() => input.current?.focus()}
        style={inputContainerStyle}
      >
        {prefix}
        <FieldInput
          ref={input}
          accessibilityLabel={sectionHeader}
          aria-invalid={Boolean(error)}
          {...describedBy(messageId, message)}
          onChangeText={onChange}
          placeholder={placeholderText}
          placeholderTextColor={palette.tessal.tokenColorBlueGrey}
          maxFontSizeMultiplier={1.4}
          style={[styles.input, inputStyle]}
          {...inputProps}
        />
      </IconInput>
    </Section>
  );
}

const styles = createTessalStyles(({ palette: { tessal } }) => ({
  input: {
    flex: 1,
    minWidth: 0,
    minHeight: 24,
    padding: 0,
    fontFamily: 'openSans_regular',
    fontSize: 16,
    color: tessal.tokenColorBlack,
    outlineStyle: 'solid',
    outlineWidth: 0,
  },
}));
