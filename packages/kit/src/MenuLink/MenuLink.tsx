/*
 * Draws one row of a menu: leading icon, label, status mark and chevron. The Pressable around it
 * knows the press state; its style callback picks the row's background, and its child callback
 * derives one colour that label, icon and chevron share. Whether the link is active or disabled
 * comes from the caller, and the row keeps no state of its own.
 */
import { createTessalStyles, createTestIds, palette } from '@bwk/style';
import type { ReactNode } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { Icon, type IconName } from '../Icon/Icon';
import { CheckCircleFill, ChevronForwardMedium, type IconComponent } from '../iconography';
import { Pressable } from '../Pressable';
import { Typography } from '../Typography/Typography';
import { useWindowDimensExtended } from '../useWindowDimensExtended';

export type MenuLinkProps = {
  label: string;
  onPress: () => void;
  /**
   * When left out, no long-press handler is set at all.
   */
  onLongPress?: () => void;
  /** The screen's web address; phones don't use it. */
  href?: string;
  /**
   * Replaces the label for screen readers, while the hint goes on naming label.
   */
  accessibilityLabel?: string;
  /** "menuitem" in a menu, "button" elsewhere. */
  role?: 'menuitem' | 'button';
  /**
   * Independent of tessalIcon and renderIcon: those given are all drawn, in that order, so pass
   * just one.
   */
  icon?: IconName;
  tessalIcon?: IconComponent;
  /**
   * Is told no colour, so what it returns must show the active and disabled states by itself.
   */
  renderIcon?: () => ReactNode;
  hasNavigationIcon?: boolean;
  /**
   * A check mark, green unless the link is disabled.
   */
  hasStatusIcon?: boolean;
  isActive?: boolean;
  isDisabled?: boolean;
  truncateText?: boolean;
  hasBottomBorder?: boolean;
  style?: StyleProp<ViewStyle>;
  testID?: string;
};

/**
 * With a margin of (24 - 22) / 2 = 1 on both sides, such an icon takes up 24.
 */
const ICON_SIZE = 22;

/**
 * Disabled is tested first, so a link that is both active and disabled has the disabled colour.
 * Hovering changes the row's background but not this colour.
 */
function getIconColor(pressed: boolean, active: boolean, disabled: boolean) {
  if (disabled) return palette.system.tokenLegacyColorTextDisabled;
  return active || pressed
    ? palette.tessal.tokenColorSystemLinkBlue
    : palette.tessal.tokenColorBlack;
}

/**
 * tessalIcon is renamed with a capital because JSX takes a lower-case tag for a built-in element.
 * The handlers are wrapped so that callers do not receive the press event.
 */
export function MenuLink({
  label,
  onPress,
  onLongPress,
  accessibilityLabel = label,
  role = 'menuitem',
  icon,
  tessalIcon: TessalIcon,
  renderIcon,
  hasNavigationIcon = true,
  hasStatusIcon = false,
  isActive = false,
  isDisabled = false,
  truncateText = false,
  hasBottomBorder = true,
  style,
  testID = MenuLink.testIds.ROOT,
}: MenuLinkProps) {
  const { isMobile } = useWindowDimensExtended();

  // The caller's style comes last in the row's array and so can override even the highlight.
  return (
    <Pressable
      onPress={() => onPress()}
      onLongPress={onLongPress && (() => onLongPress())}
      disabled={isDisabled}
      style={({ pressed, hovered }) => [
        styles.row,
        isMobile && styles.mobileRow,
        (isActive || hovered || pressed) && styles.highlightedRow,
        style,
      ]}
      role={role}
      accessibilityLabel={accessibilityLabel}
      accessibilityHint={`Navigates to ${label}`}
      aria-current={isActive ? 'page' : undefined}
      aria-disabled={isDisabled}
      testID={testID}
    >
      {({ pressed }) => {
        const color = getIconColor(pressed, isActive, isDisabled);
        return (
          <View
            style={[styles.inner, hasBottomBorder && styles.bottomBorder]}
            testID={MenuLink.testIds.INNER}
          >
            {icon ? (
              <Icon name={icon} size={24} color={color} testID={MenuLink.testIds.ICON} />
            ) : null}
            {TessalIcon ? (
              <TessalIcon
                size={ICON_SIZE}
                color={color}
                style={styles.tessalIcon}
                testID={MenuLink.testIds.ICON}
              />
            ) : null}
            {renderIcon?.()}
            <Typography
              use="bodyRegular"
              style={[styles.label, { color }]}
              numberOfLines={truncateText ? 1 : undefined}
            >
              {label}
            </Typography>
            {hasStatusIcon ? (
              <CheckCircleFill
                size={16}
                color={
                  isDisabled
                    ? palette.system.tokenLegacyColorTextDisabled
                    : palette.tessal.tokenColorSystemGreen
                }
                testID={MenuLink.testIds.STATUS_ICON}
              />
            ) : null}
            {hasNavigationIcon ? (
              <ChevronForwardMedium size={14} color={color} testID={MenuLink.testIds.NAV_ICON} />
            ) : null}
          </View>
        );
      }}
    </Pressable>
  );
}

MenuLink.testIds = createTestIds('kernwell-native-menu-link', {
  INNER: 'inner',
  ICON: 'icon',
  NAV_ICON: 'nav-icon',
  STATUS_ICON: 'status-icon',
});

/**
 * The bottom border belongs to inner, inside the row's side padding, so the line stops short of
 * the edges while the highlight reaches them.
 */
const styles = createTessalStyles(({ palette, spacing }) => ({
  row: {
    width: '100%',
    paddingHorizontal: spacing(3),
    backgroundColor: palette.tessal.tokenColorPrimaryWhite,
  },
  mobileRow: { paddingHorizontal: spacing(2) },
  highlightedRow: { backgroundColor: palette.tessal.tokenColorLightBlue },
  inner: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing(2),
    paddingVertical: spacing(2),
  },
  bottomBorder: { borderBottomWidth: 1, borderBottomColor: palette.tessal.tokenColorLighterGrey },
  // As wide as the font icons, so that the labels of a menu line up.
  tessalIcon: { marginHorizontal: (24 - ICON_SIZE) / 2 },
  label: { flex: 1 },
}));
