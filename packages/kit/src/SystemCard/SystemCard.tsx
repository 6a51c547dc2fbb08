/*
 * Draws a pressable card with an icon for its type, a title, a description and, unless noArrow is
 * set, a chevron. The icon, its colour and the title colour are looked up by type in
 * systemCardVariants, which also works out background and border from the press, hover and
 * disabled state. Pressable reports press and hover to the style function, so the card keeps no
 * state itself.
 */
import { alpha, createTessalStyles, createTestIds, palette } from '@bwk/style';
import { Pressable, type StyleProp, View, type ViewStyle } from 'react-native';
import { Icon } from '../Icon/Icon';
import { Typography } from '../Typography/Typography';
import {
  getColorFromVariant,
  getIconFromVariant,
  getTitleColorFromVariant,
  type SystemCardType,
  setButtonVariantStyles,
} from './systemCardVariants';

type SystemCardProps = {
  type?: SystemCardType;
  title: string;
  description: string;
  onPress?: () => void;
  isDisabled?: boolean;
  noArrow?: boolean;
  /**
   * Fixes the width at 262 instead of the full width and cuts the description off after three
   * lines.
   */
  isCompact?: boolean;
  style?: StyleProp<ViewStyle>;
  testID?: string;
};

export function SystemCard({
  type = 'attention',
  title,
  description,
  onPress,
  isDisabled = false,
  noArrow = false,
  isCompact = false,
  style,
  testID = SystemCard.testIds.ROOT,
}: SystemCardProps) {
  // Left undefined on an enabled card, so that the ?? at each icon falls through to that icon's
  // normal colour.
  const disabledColor = isDisabled ? palette.system.tokenLegacyColorTextDisabled : undefined;

  // The press handler is wrapped so that the caller's onPress gets no event argument; without
  // onPress, Pressable gets undefined. In the style list the state colours follow the base styles,
  // and the caller's style comes last, so it can override even the disabled colours.
  return (
    <Pressable
      onPress={onPress && (() => onPress())}
      disabled={isDisabled}
      style={({ pressed, hovered }) => [
        styles.card,
        isCompact && styles.compact,
        setButtonVariantStyles(type, pressed, hovered, isDisabled),
        style,
      ]}
      role="button"
      aria-disabled={isDisabled}
      testID={testID}
    >
      <Icon
        name={getIconFromVariant(type)}
        size={32}
        color={disabledColor ?? getColorFromVariant(type)}
      />
      <View style={styles.text}>
        <Typography
          use="bodyBold"
          isDisabled={isDisabled}
          style={{ color: getTitleColorFromVariant(type) }}
          testID={SystemCard.testIds.TITLE}
        >
          {title}
        </Typography>
        <Typography
          use="bodyRegular"
          isDisabled={isDisabled}
          numberOfLines={isCompact ? 3 : undefined}
          testID={SystemCard.testIds.DESCRIPTION}
        >
          {description}
        </Typography>
      </View>
      {noArrow ? null : (
        <Icon
          name="chevron-right"
          size={24}
          color={disabledColor ?? palette.tessal.tokenColorPrimaryBlue}
          style={styles.arrow}
          testID={SystemCard.testIds.ARROW}
        />
      )}
    </Pressable>
  );
}

SystemCard.testIds = createTestIds('kernwell-native-system-card', {
  TITLE: 'title',
  DESCRIPTION: 'desc',
  ARROW: 'arrow',
});

const styles = createTessalStyles(({ palette, spacing }) => ({
  card: {
    width: '100%',
    flexDirection: 'row',
    gap: spacing(2),
    padding: spacing(2),
    borderWidth: 1,
    borderRadius: 4,
    boxShadow: `0 4px 4px ${alpha(palette.system.tokenLegacyColorShadowDefault, 0.12)}`,
  },
  compact: { width: 262 },
  text: { flex: 1 },
  arrow: { alignSelf: 'center' },
}));
