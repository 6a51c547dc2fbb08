/*
 * Puts an icon beside a text that may hold bold words. The icon gets its size and colour directly,
 * while the label's look is built into two components that TokenisedText uses for the whole text
 * and for its bold parts. Those are kept between renders as long as the props they depend on stay
 * the same.
 */
import { createTessalStyles } from '@bwk/style';
import { useMemo } from 'react';
import { type StyleProp, type TextStyle, View, type ViewStyle } from 'react-native';
import { Icon, type IconName } from '../Icon/Icon';
import { type TokenComponents, TokenisedText } from '../TokenisedText/TokenisedText';
import { Typography } from '../Typography/Typography';

type IconLabelProps = {
  icon: IconName;
  /** `**` or `__` on both sides mark words as bold. */
  label: string;
  size?: number;
  /**
   * Colours the icon only; labelColor does so for the text.
   */
  color?: string;
  labelColor?: string;
  /**
   * Compared by identity: an object written inline in the caller's JSX is new on each render and
   * rebuilds the components, so pass a constant one.
   */
  labelTextStyle?: StyleProp<TextStyle>;
  labelStyle?: StyleProp<ViewStyle>;
  iconStyle?: StyleProp<ViewStyle>;
  isDisabled?: boolean;
  truncate?: boolean;
  style?: StyleProp<ViewStyle>;
  testID?: string;
};

const testIds = { ROOT: 'kernwell-native-icon-label' } as const;

export function IconLabel({
  icon,
  label,
  size,
  color,
  labelColor,
  labelTextStyle,
  labelStyle,
  iconStyle,
  isDisabled,
  truncate = false,
  style,
  testID = testIds.ROOT,
}: IconLabelProps) {
  // New components would mount the whole label anew.
  const components = useMemo<TokenComponents>(() => {
    // The caller's style comes last, so a colour in it beats labelColor.
    const textStyle = [labelColor !== undefined && { color: labelColor }, labelTextStyle];
    return {
      container: ({ children }) => (
        <Typography
          useVariant="labelSemiBold"
          isDisabled={isDisabled}
          numberOfLines={truncate ? 1 : undefined}
          style={textStyle}
        >
          {children}
        </Typography>
      ),
      bold: ({ children }) => (
        <Typography useVariant="labelBold" style={textStyle}>
          {children}
        </Typography>
      ),
    };
  }, [isDisabled, truncate, labelColor, labelTextStyle]);

  return (
    <View testID={testID} style={[styles.row, style]}>
      <View style={[styles.icon, iconStyle]}>
        <Icon name={icon} size={size} color={color} isDisabled={isDisabled} />
      </View>
      <View style={[styles.label, labelStyle]}>
        <TokenisedText value={label} components={components} />
      </View>
    </View>
  );
}

IconLabel.testIds = testIds;

/**
 * The label may shrink, so a long text wraps or is cut within the row instead of running past its
 * edge.
 */
const styles = createTessalStyles(({ spacing }) => ({
  row: { flexDirection: 'row', alignItems: 'center' },
  icon: { marginRight: spacing(2), backgroundColor: 'transparent' },
  label: { flexShrink: 1 },
}));
