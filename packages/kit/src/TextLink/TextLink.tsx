/*
 * Draws a label that acts as a link. The pressable owns the press, the disabled state and what a
 * screen reader hears, and hands its `pressed` and `hovered` flags down to the label, which picks
 * its colours from them. The visible label also serves as the spoken name unless the caller gives
 * another, and it is always part of the spoken hint.
 */
import { createTessalStyles, createTestIds } from '@bwk/style';
import type { Insets, StyleProp, TextStyle, ViewStyle } from 'react-native';
import { Pressable } from '../Pressable';
import { Typography } from '../Typography/Typography';

type TextLinkProps = {
  label: string;
  onPress?: () => void;
  variant?: 'regular' | 'small';
  isDisabled?: boolean;
  isInverse?: boolean;
  truncateText?: boolean;
  hitSlop?: Insets | number;
  style?: StyleProp<ViewStyle>;
  labelStyle?: StyleProp<TextStyle>;
  accessibilityLabel?: string;
  testID?: string;
};

export function TextLink({
  label,
  onPress,
  variant = 'regular',
  isDisabled = false,
  isInverse = false,
  truncateText = false,
  hitSlop,
  style,
  labelStyle,
  accessibilityLabel = label,
  testID = TextLink.testIds.ROOT,
}: TextLinkProps) {
  // The handler is wrapped so that it runs without the press event. With no `onPress`, the
  // pressable gets undefined rather than an empty function.
  return (
    <Pressable
      onPress={onPress && (() => onPress())}
      disabled={isDisabled}
      hitSlop={hitSlop}
      style={style}
      role="link"
      accessibilityLabel={accessibilityLabel}
      accessibilityHint={`Navigates to ${label}`}
      aria-disabled={isDisabled}
      testID={testID}
    >
      {({ pressed, hovered }) => (
        <Typography
          use={variant === 'small' ? 'labelMedium' : 'bodyMedium'}
          isDisabled={isDisabled}
          numberOfLines={truncateText ? 1 : undefined}
          style={[
            styles.link,
            isInverse && styles.inverse,
            pressed && styles.pressed,
            hovered && styles.hovered,
            labelStyle,
          ]}
          testID={TextLink.testIds.LABEL}
        >
          {label}
        </Typography>
      )}
    </Pressable>
  );
}

TextLink.testIds = createTestIds('kernwell-native-menu-link', { LABEL: 'label' });

/**
 * In the label's list later entries win: hover beats press, press beats inverse, and `labelStyle`
 * beats them all. Only the disabled colour still comes after, since Typography adds its flags
 * behind the style it is given.
 */
const styles = createTessalStyles(({ palette: { system } }) => ({
  link: {
    color: system.tokenLegacyColorTextLinkDefault,
    textDecorationColor: system.tokenLegacyColorTextLinkDefault,
  },
  inverse: {
    color: system.tokenLegacyColorTextInverse,
    textDecorationColor: system.tokenLegacyColorTextInverse,
  },
  pressed: { color: system.tokenLegacyColorTextLinkPressed },
  hovered: { color: system.tokenLegacyColorTextLinkHover, textDecorationLine: 'underline' },
}));
