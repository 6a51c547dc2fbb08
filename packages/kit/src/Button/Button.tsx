/*
 * Draws the kit's button, with variants, two sizes, an optional leading icon and a loading state.
 * The outer view handles layout and blocks touches when disabled, the pressable inside handles
 * events and accessibility, and the innermost box carries the look. The only state is whether the
 * button is held down; together with the variant and the loading and disabled flags it selects the
 * styles on each render. Loading and disabled both stop `onPress`, but by different means, so that
 * they are announced differently.
 */
import { createTessalStyles, createTestIds } from '@bwk/style';
import { useState } from 'react';
import {
  ActivityIndicator,
  type GestureResponderEvent,
  type StyleProp,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native';
import { Icon, type IconName } from '../Icon/Icon';
import { Pressable } from '../Pressable';
import { Typography } from '../Typography/Typography';
import { type ButtonVariant, setButtonVariantStyles, setLabelVariantStyles } from './buttonStyles';

export type { ButtonVariant };

export type ButtonProps = {
  label: string;
  onPress?: (event: GestureResponderEvent) => void;
  variant?: ButtonVariant;
  /**
   * Also the name of the style that sets the vertical padding, so a new size needs an entry of the
   * same name in `styles`.
   */
  size?: 'default' | 'small';
  iconStart?: IconName;
  isDisabled?: boolean;
  isLoading?: boolean;
  /** Full width of the parent. */
  block?: boolean;
  /**
   * Applied after the variant's label style, so it can override it. It doesn't reach the spinner
   * or the icon, which take their colour from the variant.
   */
  textStyle?: StyleProp<TextStyle>;
  style?: StyleProp<ViewStyle>;
  accessibilityLabel?: string;
  /**
   * Goes on the pressable, while the outer view keeps the fixed root id.
   */
  testID?: string;
  onPressIn?: (event: GestureResponderEvent) => void;
  onPressOut?: (event: GestureResponderEvent) => void;
};

/**
 * A constant of its own, so the component can use the ids directly; they are attached to `Button`
 * below for tests.
 */
const testIds = createTestIds('kernwell-native-button', {
  INNER: 'inner',
  LOADER: 'loader',
  ICON: 'icon',
});

export function Button({
  label,
  onPress,
  variant = 'primary',
  size = 'default',
  iconStart,
  isDisabled = false,
  isLoading = false,
  block = false,
  textStyle,
  style,
  accessibilityLabel = label,
  testID,
  onPressIn,
  onPressOut,
}: ButtonProps) {
  const [isPressed, setIsPressed] = useState(false);
  // Worked out once because its colour is shared by the label, the icon and the spinner.
  const labelStyle = setLabelVariantStyles(variant, { isPressed, isLoading });

  return (
    <View
      testID={testIds.ROOT}
      // Never 'auto': in a browser that would undo a 'none' further out.
      pointerEvents={isDisabled ? 'none' : undefined}
      style={block ? styles.block : styles.container}
    >
      <Pressable
        testID={testID}
        accessible
        role="button"
        aria-label={accessibilityLabel}
        aria-busy={isLoading}
        aria-disabled={isDisabled}
        // A loading button ignores presses too, but `disabled` would announce it as disabled.
        disabled={isDisabled}
        onPress={event => {
          // The event is dropped here, not by the pressable, which stays enabled while loading.
          if (!isLoading) onPress?.(event);
        }}
        onPressIn={event => {
          // Without this a loading button would still take on its pressed look.
          if (isLoading) return;
          setIsPressed(true);
          onPressIn?.(event);
        }}
        onPressOut={event => {
          // Not guarded by `isLoading`: if loading starts while the button is held, the release
          // must still clear the pressed look.
          setIsPressed(false);
          onPressOut?.(event);
        }}
        style={styles.pressable}
      >
        <View
          testID={testIds.INNER}
          style={[
            styles.box,
            setButtonVariantStyles(variant, { isPressed, isLoading, isDisabled }),
            styles[size],
            style,
          ]}
        >
          {isLoading ? (
            <View style={styles.start}>
              <ActivityIndicator testID={testIds.LOADER} color={labelStyle.color} />
            </View>
          ) : (
            iconStart && (
              <View style={styles.start}>
                <Icon
                  testID={testIds.ICON}
                  name={iconStart}
                  size={22}
                  color={labelStyle.color}
                  isDisabled={isDisabled}
                />
              </View>
            )
          )}
          <Typography
            use="button"
            isDisabled={isDisabled}
            style={[styles.label, labelStyle, textStyle]}
          >
            {label}
          </Typography>
        </View>
      </Pressable>
    </View>
  );
}

Button.testIds = testIds;

/**
 * `start` has the same width for spinner and icon, so the label stays put when one replaces the
 * other. The label may shrink, which lets long text wrap inside the box, and `container` is a row
 * so that the button is only as wide as its content unless `block` is set.
 */
const styles = createTessalStyles(({ spacing }) => ({
  container: { flexDirection: 'row', flexWrap: 'wrap' },
  block: { width: '100%' },
  pressable: { maxWidth: '100%', borderRadius: 4 },
  box: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: spacing(2),
    borderRadius: 4,
  },
  default: { paddingVertical: spacing(1.5) },
  small: { paddingVertical: spacing(1) },
  start: { width: spacing(3), marginRight: spacing(1), justifyContent: 'center' },
  label: { flexShrink: 1, textAlign: 'center' },
}));
