/*
 * Holds the look of each system card type and answers lookups into it. One table gives the icon
 * and its colours, the other the border and the backgrounds for hover and press. The three getters
 * read the first; setButtonVariantStyles combines the second with the card's current state.
 */
import { palette } from '@bwk/style';
import type { IconName } from '../Icon';

export type SystemCardType = 'attention' | 'warning' | 'success' | 'info';

const { system, tessal, brand } = palette;

/**
 * The Record type makes the compiler demand an entry here for every SystemCardType, so a type
 * added to the union cannot be forgotten.
 */
const icons: Record<SystemCardType, { name: IconName; color: string; titleColor: string }> = {
  attention: {
    name: 'warning-circle-fill',
    color: system.tokenLegacyColorAttentionDefault,
    titleColor: system.tokenLegacyColorAttentionDarkest,
  },
  warning: {
    name: 'warning-triangle-fill',
    color: system.tokenLegacyColorErrorDefault,
    titleColor: system.tokenLegacyColorErrorDefault,
  },
  success: {
    name: 'check-circle-fill',
    color: system.tokenLegacyColorSuccessDefault,
    titleColor: system.tokenLegacyColorSuccessDefault,
  },
  info: {
    name: 'info-fill',
    color: tessal.tokenColorPrimaryBlue,
    titleColor: tessal.tokenColorPrimaryBlue,
  },
};

export const getIconFromVariant = (type: SystemCardType) => icons[type].name;
export const getColorFromVariant = (type: SystemCardType) => icons[type].color;
export const getTitleColorFromVariant = (type: SystemCardType) => icons[type].titleColor;

/**
 * The two disabled entries are plain colours beside the per-type objects; SystemCardType does not
 * include their names, so a lookup by type cannot land on them.
 */
const systemCardVariantStates = {
  attention: {
    hover: system.tokenLegacyColorAttentionLightest,
    pressed: system.tokenLegacyColorAttentionLightest,
    borderColor: system.tokenLegacyColorAttentionDefault,
  },
  warning: {
    hover: system.tokenLegacyColorErrorLightest,
    pressed: system.tokenLegacyColorErrorLightest,
    borderColor: system.tokenLegacyColorErrorDefault,
  },
  success: {
    hover: system.tokenLegacyColorSuccessLightest,
    pressed: system.tokenLegacyColorSuccessLightest,
    borderColor: system.tokenLegacyColorSuccessDefault,
  },
  info: {
    hover: brand.tokenLegacyColorBrandPrimaryLightest,
    pressed: brand.tokenLegacyColorBrandPrimaryLightest,
    borderColor: tessal.tokenColorPrimaryBlue,
  },
  disabled: tessal.tokenColorLightGrey,
  disabledBorder: system.tokenLegacyColorBorderDisabled,
};

/**
 * Returns only background and border colours, to be merged into the card's style list.
 */
export function setButtonVariantStyles(
  type: SystemCardType,
  pressed = false,
  hovered = false,
  disabled = false,
) {
  // Comes first because a disabled card looks the same for every type and ignores press and hover.
  if (disabled) {
    return {
      backgroundColor: systemCardVariantStates.disabled,
      borderColor: systemCardVariantStates.disabledBorder,
    };
  }
  const states = systemCardVariantStates[type];
  // Later assignments win: a card both hovered and pressed takes the pressed colour, and one that
  // is neither stays white.
  let backgroundColor: string = tessal.tokenColorPrimaryWhite;
  if (hovered) backgroundColor = states.hover;
  if (pressed) backgroundColor = states.pressed;
  return { backgroundColor, borderColor: states.borderColor };
}
