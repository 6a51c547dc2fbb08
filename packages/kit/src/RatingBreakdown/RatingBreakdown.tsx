import { type StyleProp, View, type ViewStyle } from 'react-native';
import { RatingItem } from './RatingItem';

export type RatingComponent = {
  /** Unique within the breakdown. */
  name: string;
  score: string | number;
};

type RatingBreakdownProps = {
  ratingComponents: RatingComponent[];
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
