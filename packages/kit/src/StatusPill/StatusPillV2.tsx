/*
 * Draws a pill with an optional icon and a label, coloured from the tessalV3 palette. Each variant
 * supplies a light tint and a strong colour, and inverted decides which of them becomes the
 * background. The icon comes in as a component and is drawn with the same foreground colour as the
 * label.
 */
import { adjustTessalIconMargins, createTessalStyles, createTestIds, palette } from '@bwk/style';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import type { IconComponent } from '../iconography';
import { Typography, type TypographyStyleName } from '../Typography/Typography';

type StatusPillV2Props = {
  variant?: keyof typeof schemes;
  /**
   * Changes the padding only; icon and text measure the same in both sizes. The names double as
   * keys of styles, so a new size needs a style entry of the same name.
   */
  size?: 'default' | 'small';
  /** Solid background, white text. */
  inverted?: boolean;
  label: string;
  labelTypographyVariant?: TypographyStyleName;
  icon?: IconComponent;
  style?: StyleProp<ViewStyle>;
  accessibilityLabel?: string;
  testId?: string;
};

const { tessalV3 } = palette;
const schemes = {
  default: { tint: tessalV3.tokenDefault200, colour: tessalV3.tokenDefault700 },
  primary: { tint: tessalV3.tokenPrimary200, colour: tessalV3.tokenPrimary700 },
  success: { tint: tessalV3.tokenSuccess200, colour: tessalV3.tokenSuccess600 },
  neutral: { tint: tessalV3.tokenNeutral200, colour: tessalV3.tokenNeutral600 },
};

/**
 * Used both to draw the icon and to work out its margins, so the two stay in step when it changes.
 */
const ICON_SIZE = 16;

export function StatusPillV2({
  variant = 'default',
  size = 'default',
  inverted = false,
  label,
  labelTypographyVariant = 'bodySmall',
  icon: PillIcon,
  style,
  accessibilityLabel = label,
  testId = StatusPillV2.testIds.ROOT,
}: StatusPillV2Props) {
  const { tint, colour } = schemes[variant] ?? {};
  // For success, the normal pill has the 600 shade on the 200 tint; inverted, it has tokenNeutral0
  // on the 600 shade.
  const color = inverted ? tessalV3.tokenNeutral0 : colour;

  return (
    <View
      style={[styles.pill, styles[size], { backgroundColor: inverted ? colour : tint }, style]}
      accessible
      accessibilityLabel={accessibilityLabel}
      testID={testId}
    >
      {PillIcon ? (
        <PillIcon
          size={ICON_SIZE}
          color={color}
          style={styles.icon}
          testID={StatusPillV2.testIds.ICON}
        />
      ) : null}
      <Typography
        useVariant={labelTypographyVariant}
        style={[styles.label, !!color && { color }]}
        testID={StatusPillV2.testIds.PILL_LABEL}
      >
        {label}
      </Typography>
    </View>
  );
}

// The prefix and the label suffix are the same as StatusPill's, so those ids do not tell which of
// the two pills is on screen.
StatusPillV2.testIds = createTestIds('kernwell-native-status-pill', {
  PILL_LABEL: 'label',
  ICON: 'icon',
});

const styles = createTessalStyles(({ spacing }) => ({
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'center',
    gap: spacing(0.625),
    maxWidth: '100%',
    borderRadius: 52,
  },
  default: { paddingHorizontal: spacing(1.25), paddingVertical: spacing(0.5) },
  small: { paddingHorizontal: spacing(1), paddingVertical: spacing(0.25) },
  icon: { marginHorizontal: adjustTessalIconMargins(ICON_SIZE) },
  label: { flexShrink: 1, fontSize: spacing(1.5), lineHeight: spacing(2) },
}));
