/*
 * Turns a button variant and its state into a box style and a label style. Two themed tables hold
 * the colours by variant, and borderWidths decides which variants have a border at all. The box
 * starts from its idle look and lets pressed, loading and disabled overwrite it in that order, so
 * the last flag that applies wins. The label picks one colour from its own table, with loading
 * ahead of pressed. Neither function keeps state, so box and label match only when the caller
 * passes both the same flags.
 */
import { injectThemeVars } from '@bwk/style';
import type { TextStyle, ViewStyle } from 'react-native';

/**
 * The prefix matters: setButtonVariantStyles takes a name that starts with 'outline' as an outline
 * variant, which decides its pressed and disabled look.
 */
export type ButtonVariant =
  | 'primary'
  | 'secondary'
  | 'tertiary'
  | 'outline'
  | 'outlineSecondary'
  | 'outlineMuted'
  | 'inverse'
  | 'muted';

type BoxColors = {
  /**
   * Left out where the box has no fill at rest, as in tertiary and the outline variants.
   */
  idle?: string;
  /** A background; for the outline variants a border. */
  pressed?: string;
  loading: string;
  /**
   * Reaches the result only for variants that have an entry in borderWidths.
   */
  borderColor?: string;
};

type LabelLook = { idle: string; pressed: string; loading: string; lineHeight: number };

const buttonVariantStates = injectThemeVars(({ palette: { brand, system, tessal } }) => ({
  primary: {
    idle: tessal.tokenColorPrimaryRed,
    pressed: brand.tokenLegacyColorBrandSecondaryDark,
    loading: tessal.tokenColorPrimaryRed,
  },
  secondary: {
    idle: tessal.tokenColorPrimaryBlue,
    pressed: brand.tokenLegacyColorBrandPrimaryDark,
    loading: tessal.tokenColorPrimaryBlue,
  },
  tertiary: {
    pressed: tessal.tokenColorPrimaryBlue,
    loading: tessal.tokenColorPrimaryBlue,
    borderColor: tessal.tokenColorPrimaryBlue,
  },
  outline: {
    loading: tessal.tokenColorSystemLinkBlue,
    borderColor: tessal.tokenColorSystemLinkBlue,
  },
  outlineSecondary: {
    pressed: system.tokenLegacyColorBorderDisabled,
    loading: tessal.tokenColorPrimaryBlue,
    borderColor: tessal.tokenColorPrimaryBlue,
  },
  outlineMuted: {
    pressed: tessal.tokenColorLighterGrey,
    loading: tessal.tokenColorLightGrey,
    borderColor: tessal.tokenColorLightGrey,
  },
  inverse: {
    idle: tessal.tokenColorPrimaryWhite,
    pressed: tessal.tokenColorLighterGrey,
    loading: tessal.tokenColorPrimaryWhite,
  },
  muted: {
    idle: tessal.tokenColorPrimaryWhite,
    pressed: tessal.tokenColorLighterGrey,
    loading: tessal.tokenColorPrimaryWhite,
    borderColor: tessal.tokenColorLightGrey,
  },
  disabled: tessal.tokenColorLightGrey,
  disabledBorder: system.tokenLegacyColorBorderDisabled,
})) satisfies Record<ButtonVariant, BoxColors> & { disabled: string; disabledBorder: string };

/** While loading, the label stays readable on the loading background. */
const labelLooks: Record<ButtonVariant, LabelLook> = injectThemeVars(
  ({ palette: { brand, system, tessal } }) => {
    const inverse = system.tokenLegacyColorTextInverse;
    const filled = { idle: inverse, pressed: inverse, loading: inverse, lineHeight: 24 };
    // Loading gives an outline box a solid fill, hence the inverse label; a press leaves it
    // unfilled, so that label needs a colour of its own.
    const outlined = { pressed: tessal.tokenColorBlueGrey, loading: inverse, lineHeight: 20 };
    return {
      primary: filled,
      secondary: filled,
      tertiary: { ...filled, idle: tessal.tokenColorPrimaryBlue, lineHeight: 20 },
      outline: { ...outlined, idle: tessal.tokenColorSystemLinkBlue },
      outlineSecondary: { ...outlined, idle: tessal.tokenColorPrimaryBlue },
      outlineMuted: {
        idle: tessal.tokenColorBlueGrey,
        pressed: tessal.tokenColorLightGrey,
        loading: tessal.tokenColorBlueGrey,
        lineHeight: 20,
      },
      inverse: {
        idle: tessal.tokenColorPrimaryBlue,
        pressed: brand.tokenLegacyColorBrandPrimaryDark,
        loading: tessal.tokenColorPrimaryBlue,
        lineHeight: 24,
      },
      muted: {
        idle: tessal.tokenColorBlueGrey,
        pressed: tessal.tokenColorBlueGrey,
        loading: tessal.tokenColorBlueGrey,
        lineHeight: 24,
      },
    };
  },
);

const borderWidths: Partial<Record<ButtonVariant, number>> = {
  tertiary: 2,
  outline: 1,
  outlineSecondary: 1,
  outlineMuted: 1,
  muted: 1,
};

export type ButtonState = { isPressed: boolean; isLoading: boolean; isDisabled: boolean };

export function setButtonVariantStyles(
  variant: ButtonVariant,
  { isPressed, isLoading, isDisabled }: ButtonState,
): ViewStyle {
  // The annotation widens the entry to BoxColors, so a colour can be read even from variants that
  // leave it out.
  const { idle, pressed, loading, borderColor }: BoxColors = buttonVariantStates[variant];
  const isOutline = variant.startsWith('outline');
  const borderWidth = borderWidths[variant];
  const box = { backgroundColor: idle, borderColor };

  // A press shows on the border here; outline has no pressed colour and keeps its usual border.
  if (isPressed && isOutline) box.borderColor = pressed ?? borderColor;
  if (isPressed && !isOutline) box.backgroundColor = pressed;
  if (isLoading) box.backgroundColor = loading;
  // Must come last to undo the earlier fills: a loading and disabled outline gets its loading
  // fill, then loses it again.
  if (isDisabled) {
    box.backgroundColor = isOutline ? undefined : buttonVariantStates.disabled;
    // The muted border is left alone, as it already uses the same token as the disabled fill.
    if (isOutline || variant === 'tertiary') box.borderColor = buttonVariantStates.disabledBorder;
  }
  // Variants without a width, such as primary, get an explicit 0 and no border colour.
  return borderWidth
    ? { ...box, borderWidth }
    : { backgroundColor: box.backgroundColor, borderWidth: 0 };
}

export function setLabelVariantStyles(
  variant: ButtonVariant,
  { isPressed, isLoading }: Pick<ButtonState, 'isPressed' | 'isLoading'>,
) {
  const { idle, pressed, loading, lineHeight } = labelLooks[variant];
  const color = isLoading ? loading : isPressed ? pressed : idle;
  return { color, lineHeight } satisfies TextStyle;
}
