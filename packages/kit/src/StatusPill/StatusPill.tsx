/*
 * Draws a short label, with an optional icon before it, in a rounded pill. The variant picks a
 * pair of colours from schemes: one for the background, the other shared by icon and label. The
 * whole pill is one accessible element, announced by its label unless accessibilityLabel replaces
 * it.
 */
import { createTessalStyles, createTestIds, palette } from '@bwk/style';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { Icon, type IconName } from '../Icon/Icon';
import { Typography } from '../Typography/Typography';

type StatusPillProps = {
  variant?: keyof typeof schemes;
  label: string;
  iconStartName?: IconName;
  style?: StyleProp<ViewStyle>;
  accessibilityLabel?: string;
  /**
   * Replaces the id of the outer view only; the label keeps its fixed id.
   */
  testId?: string;
};

const schemes = {
  default: {
    background: palette.tessal.tokenColorLighterGrey,
    text: palette.tessal.tokenColorDarkGrey,
  },
  info: { background: '#E6F0FF', text: palette.tessal.tokenColorPrimaryBlue },
  success: { background: '#EBF9F1', text: '#006830' },
  warning: { background: '#FFF2ED', text: '#BD0024' },
  attention: { background: '#FFF4E0', text: '#EF4646' },
};

export function StatusPill({
  variant = 'default',
  label,
  iconStartName,
  style,
  accessibilityLabel = label,
  testId = StatusPill.testIds.ROOT,
}: StatusPillProps) {
  // A variant outside the table, possible from untyped callers, yields an empty object instead of
  // throwing: the pill then has no background of its own and the label gets no colour from here.
  const { background, text } = schemes[variant] ?? {};

  return (
    <View
      style={[styles.pill, { backgroundColor: background }, style]}
      accessible
      accessibilityLabel={accessibilityLabel}
      testID={testId}
    >
      {iconStartName ? <Icon name={iconStartName} style={[styles.icon, { color: text }]} /> : null}
      <Typography
        use="bodySmall"
        style={[styles.label, !!text && { color: text }]}
        testID={StatusPill.testIds.PILL_LABEL}
      >
        {label}
      </Typography>
    </View>
  );
}

StatusPill.testIds = createTestIds('kernwell-native-status-pill', { PILL_LABEL: 'label' });

/**
 * The pill grows with its text up to the parent's width; from there flexShrink lets the label give
 * way rather than push past the edge.
 */
const styles = createTessalStyles(({ spacing }) => ({
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'center',
    paddingHorizontal: spacing(1),
    paddingVertical: spacing(0.5),
    maxWidth: '100%',
    borderRadius: 16,
  },
  icon: { marginRight: 5 },
  label: { flexShrink: 1 },
}));
