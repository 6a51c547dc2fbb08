import { createTessalStyles, useDesktopMediaQuery } from '@bwk/style';
import type { ComponentProps } from 'react';
import { View } from 'react-native';
import { OverallRating } from './OverallRating';
import { ReviewsList } from './ReviewsList';

export function OverviewLayout(props: ComponentProps<typeof ReviewsList>) {
  const isWide = useDesktopMediaQuery();

  return (
    <View style={styles.row}>
      {isWide && <OverallRating onRequestReviewPress={props.onRequestReviewPress} />}
      <ReviewsList {...props} />
    </View>
  );
}

const styles = createTessalStyles(() => ({ row: { flex: 1, flexDirection: 'row' } }));
