/*
 * Draws a pill-shaped label with an optional icon, which acts as a button only when it is given
 * onPress.
 */
import { Typography } from '@bwk/kit';
import type { IconComponent } from '@bwk/kit/iconography';
import { adjustTessalIconMargins, createTessalStyles, createTestIds, palette } from '@bwk/style';
import { Pressable, View } from 'react-native';

const ICON_SIZE = 16;

interface IconButtonProps {
  label: string;
  tessalIcon?: IconComponent;
  /** Without it a tap goes to what lies beneath the pill. */
  onPress?: () => void;
  size?: 'default' | 'small';
  testID?: string;
}

export function IconButton({ label, tessalIcon: Icon, onPress, size, testID }: IconButtonProps) {
  const isSmall = size === 'small';
  // A Pressable would take the touch even without a handler, so a plain View is used to let a
  // surrounding Pressable receive it.
  const Pill = onPress ? Pressable : View;

  // Role and hitSlop come only with onPress, so a plain label isn't announced as a button. The
  // slop widens the touch area by 6 on each side.
  return (
    <Pill
      {...(onPress && { onPress, role: 'button', hitSlop: 6 })}
      style={[styles.pill, isSmall && styles.smallPill]}
      testID={testID}
    >
      {Icon && (
        <Icon
          size={ICON_SIZE}
          color={palette.tessalV3.tokenNeutral900}
          style={styles.icon}
          testID={testIds.ICON}
        />
      )}
      <Typography use="bodySmall" style={isSmall && styles.smallLabel} testID={testIds.LABEL}>
        {label}
      </Typography>
    </Pill>
  );
}

const testIds = createTestIds('icon-button', { ICON: 'icon', LABEL: 'label' });

/**
 * smallPill is applied after pill: it lowers the vertical padding from spacing(0.75) to
 * spacing(0.5) and keeps the pill from stretching across its column.
 */
const styles = createTessalStyles(({ palette: { tessalV3 }, spacing }) => ({
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: spacing(1),
    paddingVertical: spacing(0.75),
    paddingHorizontal: spacing(1.5),
    borderWidth: 1,
    borderRadius: spacing(3),
    borderColor: tessalV3.tokenNeutral400,
    backgroundColor: tessalV3.tokenNeutral0,
  },
  smallPill: { alignSelf: 'flex-start', paddingVertical: spacing(0.5) },
  icon: { marginHorizontal: adjustTessalIconMargins(ICON_SIZE) },
  smallLabel: { fontSize: 12, lineHeight: 18 },
}));
