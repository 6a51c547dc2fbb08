import { createTessalStyles } from '@bwk/style';
import type { ReactNode, Ref } from 'react';
import { Text, type TextProps } from 'react-native';
import { type TypographyStyleName, textStyles } from './textStyles';

export type { TypographyStyleName };

export type TypographyProps = Omit<TextProps, 'role' | 'accessibilityRole'> & {
  children?: ReactNode;
  ref?: Ref<Text>;
  /** The text style; a name with "header" in it also makes the text a heading for screen readers. */
  use?: TypographyStyleName;
  /** Replaces the look of `use`, not its meaning. */
  useVariant?: TypographyStyleName | null;
  isBranded?: boolean;
  isBrandedSecondary?: boolean;
  isDisabled?: boolean;
  isMuted?: boolean;
  isInverse?: boolean;
  isCentred?: boolean;
};

const testIds = { ROOT: 'kernwell-native-typography' } as const;

export function Typography({
  children,
  use = 'bodyRegular',
  useVariant,
  style,
  isBranded,
  isBrandedSecondary,
  isDisabled,
  isMuted,
  isInverse,
  isCentred,
  ellipsizeMode = 'tail',
  maxFontSizeMultiplier = 2,
  testID = testIds.ROOT,
  ...textProps
}: TypographyProps) {
  return (
    <Text
      {...textProps}
      testID={testID}
      maxFontSizeMultiplier={maxFontSizeMultiplier}
      accessibilityRole={use.toLowerCase().includes('header') ? 'header' : 'none'}
      ellipsizeMode={ellipsizeMode}
      style={[
        styles.default,
        textStyles[useVariant ?? use],
        style,
        isBranded && styles.branded,
        isBrandedSecondary && styles.brandedSecondary,
        isDisabled && styles.disabled,
        isMuted && styles.muted,
        isInverse && styles.inverted,
        isCentred && styles.centre,
      ]}
    >
      {children}
    </Text>
  );
}

Typography.testIds = testIds;

const styles = createTessalStyles(({ palette: { tessal, system } }) => ({
  default: { fontFamily: 'openSans_regular', color: tessal.tokenColorDarkGrey },
  branded: { color: tessal.tokenColorPrimaryBlue },
  brandedSecondary: { color: tessal.tokenColorPrimaryRed },
  disabled: { color: system.tokenLegacyColorTextDisabled },
  muted: { color: system.tokenLegacyColorTextSecondary },
  inverted: { color: system.tokenLegacyColorTextInverse },
  centre: { textAlign: 'center' },
}));
