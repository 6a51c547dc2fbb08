/*
 * Draws the member's plan as a card, with a heading above it during a break and a line about the
 * membership below. The membership type picks the look from ART, getCardLabels supplies the
 * wording, and the styles lay tick and texts over the SVG. The circles are given in a fixed 327 by
 * 216 space, which the viewBox scales to the real size, so they need no sums of their own on
 * narrow windows. A company without a membership type gets no card at all.
 */
import { Typography } from '@bwk/kit';
import { alpha, createTessalStyles, createTestIds, tessal } from '@bwk/style';
import { useWindowDimensions, View } from 'react-native';
import Svg, { Circle } from 'react-native-svg';
import { MembershipTickIcon, MembershipWhiteTickIcon } from '@/components';
import { type Company, MembershipProductSizes as Plan } from '@/schemas';
import { getCardLabels } from '../rules/plans';

/**
 * Both the greatest width on screen and the width of the space the circles are placed in, so a
 * change here also shifts the art against the card's edges.
 */
const WIDTH = 327;
const HEIGHT = 216;
const { tokenColorPrimaryRed: RED, tokenColorPrimaryBlue: BLUE } = tessal;

/**
 * The circles of one card need different colours, since the fill serves as their React key.
 */
interface CardArt {
  /**
   * Used only in the drawing's testID, so plans that share a look share this too: Lite and
   * ORVLLite both give 'lite'.
   */
  name: string;
  /** The card's edges cut them off. */
  circles: { cx: number; cy: number; r: number; fill: string }[];
  /**
   * Switches the background to navy, the tick to white and the plan and contract texts to inverse.
   * The member number follows hasDarkCorner instead.
   */
  isDark?: boolean;
  /** Under the member number. */
  hasDarkCorner?: boolean;
}

/**
 * The red circle spans 185 to 405 across and -95 to 125 down, so the card, which ends at 327 and
 * starts at 0, shows only its lower left part.
 */
const APPROVED: CardArt = { name: 'approved', circles: [{ cx: 295, cy: 15, r: 110, fill: RED }] };
const LITE: CardArt = { name: 'lite', circles: [{ cx: 285, cy: 15, r: 135, fill: BLUE }] };
/**
 * The background stays white, but the red circle spans 195 to 435 across and 30 to 270 down and so
 * fills the bottom right corner. That is why the number alone is inverse here.
 */
const STANDARD: CardArt = {
  name: 'standard',
  circles: [
    { cx: 315, cy: 150, r: 120, fill: RED },
    { cx: 25, cy: -35, r: 85, fill: BLUE },
  ],
  hasDarkCorner: true,
};
const PRO: CardArt = {
  name: 'pro',
  circles: [
    { cx: 205, cy: -10, r: 90, fill: RED },
    { cx: 310, cy: 205, r: 100, fill: BLUE },
  ],
  isDark: true,
  hasDarkCorner: true,
};

/**
 * Being a Record over Plan, this fails to compile when a plan is added without a look.
 */
const ART: Record<Plan, CardArt> = {
  [Plan.Approved]: APPROVED,
  [Plan.Lite]: LITE,
  [Plan.ORVLLite]: LITE,
  [Plan.Existing]: STANDARD,
  [Plan.Standard]: STANDARD,
  [Plan.ORVLStandard]: STANDARD,
  [Plan.Pro]: PRO,
  [Plan.ORVLPro]: PRO,
};

/** The card can't grow with the system's font size, so neither can what is printed on it. */
const PRINT = { isBranded: true, maxFontSizeMultiplier: 1 };

const testIds = createTestIds('membership-card', {
  ON_BREAK: 'on-break-header',
  CARD: 'card',
  NORMAL_TICK: 'normal-tick',
  WHITE_TICK: 'white-tick',
  TYPE: 'card-type',
  FLEXIBILITY: 'flexibility-type',
  MEMBER_NUMBER: 'member-number',
});

export function MembershipCard({
  companyData,
  isOnBreak,
}: {
  companyData: Company;
  /**
   * Adds the heading above the card and nothing else; the line below reads the same either way.
   */
  isOnBreak: boolean;
}) {
  // The hook has to run before the early return below, so that it is called on every render. In a
  // window 300 wide the card is 300 by 300 * 216 / 327, about 198; from 327 upwards it stays 327
  // by 216.
  const width = Math.min(useWindowDimensions().width, WIDTH);
  if (!companyData.membershipType) return null;

  const { name, circles, isDark, hasDarkCorner } = ART[companyData.membershipType];
  // The contract line is left out when there is no contract; the plan is printed in any case.
  const { plan, contract } = getCardLabels(companyData);
  const Tick = isDark ? MembershipWhiteTickIcon : MembershipTickIcon;

  return (
    <View style={styles.block} testID={testIds.ROOT}>
      {isOnBreak && (
        <Typography use="subHeader" isCentred testID={testIds.ON_BREAK}>
          You're on a break
        </Typography>
      )}
      <View
        style={[
          styles.card,
          isDark && styles.darkCard,
          { width, height: (width * HEIGHT) / WIDTH },
        ]}
        testID={testIds.CARD}
      >
        <Svg
          width="100%"
          height="100%"
          viewBox={`0 0 ${WIDTH} ${HEIGHT}`}
          testID={`${testIds.ROOT}-${name}-membership-card`}
        >
          {circles.map(circle => (
            <Circle key={circle.fill} {...circle} />
          ))}
        </Svg>
        <View style={styles.tick} testID={isDark ? testIds.WHITE_TICK : testIds.NORMAL_TICK}>
          <Tick width={58} height={58} />
        </View>
        <Typography
          {...PRINT}
          use="title"
          isInverse={isDark}
          style={styles.plan}
          testID={testIds.TYPE}
        >{`${plan}\nMembership`}</Typography>
        {contract && (
          <Typography
            {...PRINT}
            use="labelRegular"
            isInverse={isDark}
            style={styles.contract}
            testID={testIds.FLEXIBILITY}
          >
            {contract}
          </Typography>
        )}
        <Typography
          {...PRINT}
          use="labelSemiBold"
          isInverse={hasDarkCorner}
          style={styles.number}
          testID={testIds.MEMBER_NUMBER}
        >
          {companyData.tradeId}
        </Typography>
      </View>
      <Typography isCentred>
        Your membership is{' '}
        <Typography use="bodySemiBold" style={styles.active}>
          Active
        </Typography>
      </Typography>
    </View>
  );
}

/**
 * Percentages keep the tick and the texts in proportion as the card's height shrinks. The hidden
 * overflow makes the art follow the rounded corners.
 */
const styles = createTessalStyles(({ palette: { system }, spacing }) => ({
  block: { alignItems: 'center', gap: spacing(2) },
  card: {
    borderRadius: spacing(1.5),
    overflow: 'hidden',
    backgroundColor: tessal.tokenColorPrimaryWhite,
    boxShadow: `0 0 0 1px ${tessal.tokenColorLighterGrey}, 0 6px 16px ${alpha(system.tokenLegacyColorShadowDefault, 0.16)}`,
  },
  darkCard: { backgroundColor: tessal.tokenColorNavyBlue },
  tick: { position: 'absolute', left: spacing(2), top: '30%' },
  plan: { position: 'absolute', left: spacing(2), top: '57%' },
  contract: { position: 'absolute', left: spacing(2), bottom: '7%' },
  number: { position: 'absolute', right: spacing(2), bottom: '7%' },
  active: { color: system.tokenLegacyColorSuccessDark },
}));
