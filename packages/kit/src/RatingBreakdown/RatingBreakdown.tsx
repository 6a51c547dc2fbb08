/*
 * Lists named scores, each with its name above a bar and the score beside it. The outer component
 * maps the entries to items and hands them a common maximum, so the bars can be compared with one
 * another. The score is printed as given, while a number parsed from it sets the bar's length.
 */
import { createTessalStyles, createTestIds } from '@bwk/style';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { Typography } from '../Typography/Typography';

/**
 * One entry of the list; the name doubles as the React key, which is why it may not repeat.
 */
export type RatingComponent = {
  /** Unique within the breakdown. */
  name: string;
  /**
   * A string keeps its formatting on screen, such as '8.0', and must begin with a number for the
   * bar to be computed.
   */
  score: string | number;
};

type RatingBreakdownProps = {
  ratingComponents: RatingComponent[];
  /**
   * The score that fills the bar. It is a divisor, so it must be above zero.
   */
  maxScore?: number;
  wrapperStyles?: StyleProp<ViewStyle>;
};

export function RatingBreakdown({
  ratingComponents,
  maxScore = 10,
  wrapperStyles,
}: RatingBreakdownProps) {
  return (
    <View style={wrapperStyles} testID={RatingBreakdown.testIds.ROOT}>
      {ratingComponents.map(({ name, score }) => (
        <RatingItem key={name} name={name} score={score} maxScore={maxScore} />
      ))}
    </View>
  );
}

RatingBreakdown.testIds = { ROOT: 'kernwell-native-rating-breakdown' };

function RatingItem({ name, score, maxScore }: RatingComponent & { maxScore: number }) {
  // A score of '8.5' out of 10 gives '85%'. The result isn't clamped: 12 out of 10 gives '120%',
  // and the track's hidden overflow cuts off the excess.
  const width = `${(Number.parseFloat(String(score)) / maxScore) * 100}%` as const;

  return (
    <View style={styles.item} testID={RatingItem.testIds.ROOT}>
      <Typography use="labelMedium" style={styles.name} testID={RatingItem.testIds.NAME}>
        {name}
      </Typography>
      <View style={styles.line}>
        <View style={styles.track}>
          <View style={[styles.fill, { width }]} testID={RatingItem.testIds.COLORED_BAR} />
        </View>
        <Typography use="subHeader" style={styles.score} testID={RatingItem.testIds.SCORE}>
          {score}
        </Typography>
      </View>
    </View>
  );
}

RatingItem.testIds = createTestIds('kernwell-native-rating-component', {
  NAME: 'name',
  COLORED_BAR: 'colored-bar',
  SCORE: 'score',
});

/**
 * The track takes the width that the score text leaves, so a longer score makes its bar's full
 * length shorter.
 */
const styles = createTessalStyles(({ palette: { tessal } }) => ({
  item: { marginBottom: 4 },
  name: { color: tessal.tokenColorBlueGrey },
  line: { flexDirection: 'row', alignItems: 'center' },
  track: {
    flex: 1,
    height: 4,
    borderRadius: 4,
    overflow: 'hidden',
    backgroundColor: tessal.tokenColorLighterGrey,
  },
  fill: { height: 4, borderRadius: 4, backgroundColor: tessal.tokenColorPrimaryBlue },
  score: { marginLeft: 15 },
}));
