/*
 * Draws a bordered card around one main figure: a ring with the value or a padlock, the heading,
 * then whichever optional parts were given. StatisticCard keeps the frame and chooses between
 * LoadingFailed and Content, so the two never show together. Content hands further figures to
 * AdditionalStatistics, which lays them out in pairs. The components hold no state of their own;
 * the window size read in Content decides between two sets of widths.
 */
import { alpha, createTessalStyles, createTestIds, palette } from '@bwk/style';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { Button, type ButtonVariant } from '../Button/Button';
import { Icon, type IconName } from '../Icon/Icon';
import { Typography } from '../Typography/Typography';
import { useWindowDimensExtended } from '../useWindowDimensExtended';

type Statistic = { label: string; value: string | number };

type StatisticCardProps = {
  /**
   * A falsy value, such as 0, an empty string or undefined, shows as a dash in the ring, while the
   * string "0" shows as it is. Figures in additionalStatistics get no such dash.
   */
  value?: string | number;
  heading: string;
  description?: string;
  subtitle?: string;
  additionalStatistics?: Statistic[];
  /**
   * Puts a padlock in the ring instead of the value and makes the button secondary, whatever
   * buttonVariant says.
   */
  isLocked?: boolean;
  /** Shows an apology in place of everything else. */
  hasError?: boolean;
  /**
   * The button appears only when both this and buttonOnPress are given; buttonIcon, buttonVariant
   * and ctaStyle have no effect without it.
   */
  buttonLabel?: string;
  buttonOnPress?: () => void;
  buttonIcon?: IconName;
  buttonVariant?: ButtonVariant;
  ctaText?: string;
  ctaStyle?: StyleProp<ViewStyle>;
  style?: StyleProp<ViewStyle>;
};

/**
 * Takes out hasError and style and hands the rest to Content, whose props omit those two. The
 * caller's style comes after the card's own, so it wins where both set the same property.
 */
export function StatisticCard({ hasError = false, style, ...statistic }: StatisticCardProps) {
  return (
    <View style={[styles.card, style]} testID={StatisticCard.testIds.ROOT}>
      {hasError ? <LoadingFailed /> : <Content {...statistic} />}
    </View>
  );
}

function LoadingFailed() {
  return (
    <View style={styles.error} testID={StatisticCard.testIds.ERROR}>
      <Typography use="subHeader" isMuted isCentred>
        We can't load your data right now
      </Typography>
      <Typography use="bodyRegular" isMuted isCentred>
        Please try again later
      </Typography>
    </View>
  );
}

function Content({
  value,
  heading,
  description,
  subtitle,
  additionalStatistics,
  isLocked = false,
  buttonLabel,
  buttonOnPress,
  buttonIcon,
  buttonVariant = 'tertiary',
  ctaText,
  ctaStyle,
}: Omit<StatisticCardProps, 'hasError' | 'style'>) {
  // On a narrow window the ring is 80 across and the button stretches over the card's width;
  // otherwise the ring is 104 across and the button's box is 256 wide and centred.
  const { isLargeMobile: isNarrow } = useWindowDimensExtended();

  return (
    <>
      <View
        style={[styles.ring, !isNarrow && styles.wideRing]}
        testID={StatisticCard.testIds.STATISTIC}
      >
        {isLocked ? (
          <Icon
            name="lock-key"
            size={40}
            color={palette.system.tokenLegacyColorHeaderPrimary}
            testID={StatisticCard.testIds.LOCK}
          />
        ) : (
          <Typography
            use="header"
            isCentred
            style={styles.figure}
            numberOfLines={1}
            adjustsFontSizeToFit
          >
            {value || '-'}
          </Typography>
        )}
      </View>
      <Typography
        use="subHeader"
        isCentred
        style={styles.figure}
        testID={StatisticCard.testIds.HEADING}
      >
        {heading}
      </Typography>
      {description ? (
        <Typography
          use="bodyRegular"
          isCentred
          style={styles.detail}
          testID={StatisticCard.testIds.DESCRIPTION}
        >
          {description}
        </Typography>
      ) : null}
      {subtitle ? (
        <Typography
          use="bodySmall"
          isCentred
          style={styles.detail}
          testID={StatisticCard.testIds.SUBTITLE}
        >
          {subtitle}
        </Typography>
      ) : null}
      {additionalStatistics ? <AdditionalStatistics statistics={additionalStatistics} /> : null}
      {buttonLabel && buttonOnPress ? (
        <View
          style={[styles.cta, !isNarrow && styles.wideCta, ctaStyle]}
          testID={StatisticCard.testIds.CTA}
        >
          <Button
            block
            size="small"
            label={buttonLabel}
            onPress={buttonOnPress}
            iconStart={buttonIcon}
            variant={isLocked ? 'secondary' : buttonVariant}
          />
        </View>
      ) : null}
      {ctaText ? (
        <Typography use="bodyBold" isCentred testID={StatisticCard.testIds.CTA_TEXT}>
          {ctaText}
        </Typography>
      ) : null}
    </>
  );
}

function AdditionalStatistics({ statistics }: { statistics: Statistic[] }) {
  // Three statistics give ceil(3 / 2) = 2 rows: slice(0, 2) takes the first two and slice(2, 4)
  // just the third, as slice stops at the end of the array. It copies, so the caller's array is
  // not changed.
  const rows = Array.from({ length: Math.ceil(statistics.length / 2) }, (_, row) =>
    statistics.slice(row * 2, row * 2 + 2),
  );

  return (
    <View style={styles.additionalStatistics} testID={StatisticCard.testIds.ADDITIONAL_STATS}>
      {rows.map((row, index) => (
        <View
          key={index}
          style={styles.statisticsRow}
          testID={`${StatisticCard.testIds.ADDITIONAL_STAT}-${index}`}
        >
          {row.map(({ label, value }, column) => (
            <View key={column} style={styles.statistic}>
              <Typography use="subHeader" isCentred style={styles.figure}>
                {value}
              </Typography>
              <Typography use="labelMedium" isCentred>
                {label}
              </Typography>
            </View>
          ))}
        </View>
      ))}
    </View>
  );
}

// The components read these ids while rendering, by which time this assignment has run.
// ADDITIONAL_STAT is a prefix: each row appends its index, so an id names a row of up to two
// figures, not a single figure.
StatisticCard.testIds = createTestIds('kernwell-native-statistic-card', {
  ERROR: 'error',
  STATISTIC: 'stat',
  LOCK: 'lock',
  VALUE: 'value',
  HEADING: 'heading',
  DESCRIPTION: 'desc',
  SUBTITLE: 'subtitle',
  ADDITIONAL_STATS: 'additional-stats',
  ADDITIONAL_STAT: 'additional-stat',
  CTA: 'cta',
  CTA_TEXT: 'text',
});

/**
 * The radius of 52 is half of the wide ring's 104 and more than half of the small ring's 80, so
 * both come out round. Each statistic takes half a row, so a lone last one fills only the first
 * half.
 */
const styles = createTessalStyles(({ palette, spacing }) => ({
  card: {
    alignItems: 'center',
    gap: spacing(1),
    padding: spacing(3),
    borderWidth: 1,
    borderRadius: 4,
    borderColor: palette.tessal.tokenColorLighterGrey,
    backgroundColor: palette.tessal.tokenColorPrimaryWhite,
    boxShadow: `0 4px 4px ${alpha(palette.system.tokenLegacyColorShadowDefault, 0.12)}`,
  },
  error: { gap: spacing(1) },
  ring: {
    width: 80,
    height: 80,
    alignItems: 'center',
    justifyContent: 'center',
    marginBottom: spacing(1),
    borderWidth: 4,
    borderRadius: 52,
    borderColor: palette.tessal.tokenColorPrimaryBlue,
    backgroundColor: palette.tessal.tokenColorPrimaryWhite,
  },
  wideRing: { width: 104, height: 104 },
  figure: { color: palette.system.tokenLegacyColorHeaderPrimary },
  detail: { color: palette.system.tokenLegacyColorTextSecondary },
  additionalStatistics: {
    alignSelf: 'stretch',
    gap: spacing(2),
    marginTop: spacing(1),
    paddingTop: spacing(2),
    borderTopWidth: 1,
    borderTopColor: palette.tessal.tokenColorLighterGrey,
  },
  statisticsRow: { flexDirection: 'row' },
  statistic: { width: '50%' },
  cta: { alignSelf: 'stretch', marginTop: spacing(1) },
  wideCta: { alignSelf: 'center', width: 256 },
}));
