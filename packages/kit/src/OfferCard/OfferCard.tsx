/*
 * Lays out an offer as one column: an optional slot at the top, title, description, a ticked line
 * for each benefit, an optional price and then the caller's children. The inverse flag goes both
 * to the card's colours and to the texts drawn here, so the two switch together. The card handles
 * no presses itself; interaction comes in through the slot and the children.
 */
import { createTessalStyles, createTestIds, palette } from '@bwk/style';
import type { ReactNode } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { Icon } from '../Icon/Icon';
import { Typography } from '../Typography/Typography';

type OfferCardProps = {
  title: string;
  description: string;
  /** The benefits. */
  list: string[];
  /**
   * Shown as given; if missing or empty, its line is left out.
   */
  pricing?: string;
  /**
   * Called during each render of the card; the result sits at the start of the column instead of
   * stretching across it.
   */
  renderFab?: () => ReactNode;
  children?: ReactNode;
  /**
   * Not passed on to `renderFab` or `children`, which have to suit the navy background themselves.
   */
  isInverse?: boolean;
  /**
   * Applied last, so it can override the inverse colours too.
   */
  style?: StyleProp<ViewStyle>;
  testID?: string;
};

export function OfferCard({
  title,
  description,
  list,
  pricing,
  renderFab,
  children,
  isInverse = false,
  style,
  testID = OfferCard.testIds.ROOT,
}: OfferCardProps) {
  // Benefits are keyed by position, so two equal texts don't clash. Each line is one accessible
  // element labelled with its text.
  return (
    <View style={[styles.card, isInverse && styles.inverse, style]} testID={testID}>
      {renderFab ? (
        <View style={styles.fab} testID={OfferCard.testIds.FAB}>
          {renderFab()}
        </View>
      ) : null}
      <Typography use="subHeader" isInverse={isInverse} accessibilityLabel={title}>
        {title}
      </Typography>
      <Typography use="bodySmall" isInverse={isInverse} accessibilityLabel={description}>
        {description}
      </Typography>
      {list.map((benefit, index) => (
        <View key={index} style={styles.benefit} accessible accessibilityLabel={benefit}>
          <Icon name="check-circle-fill" size={18} color={palette.tessal.tokenColorSystemGreen} />
          <Typography use="labelMedium" isInverse={isInverse} style={styles.benefitText}>
            {benefit}
          </Typography>
        </View>
      ))}
      {pricing ? (
        <Typography
          use="bodySmall"
          isInverse={isInverse}
          accessibilityLabel={pricing}
          testID={OfferCard.testIds.PRICE}
        >
          {pricing}
        </Typography>
      ) : null}
      {children}
    </View>
  );
}

OfferCard.testIds = createTestIds('kernwell-native-offer-card', {
  FAB: 'fab',
  BENEFITS: 'benefits',
  PRICE: 'price',
});

const styles = createTessalStyles(({ palette, spacing }) => ({
  card: {
    gap: spacing(1.5),
    padding: spacing(3),
    borderWidth: 1,
    borderRadius: 4,
    borderColor: palette.tessal.tokenColorLighterGrey,
    backgroundColor: palette.tessal.tokenColorPrimaryWhite,
  },
  inverse: {
    borderColor: palette.tessal.tokenColorNavyBlue,
    backgroundColor: palette.tessal.tokenColorNavyBlue,
  },
  fab: { alignSelf: 'flex-start' },
  benefit: { flexDirection: 'row', gap: spacing(1) },
  benefitText: { flex: 1 },
}));
